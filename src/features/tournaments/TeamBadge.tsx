/*
 * Draws one or two players as overlapping faces with shortened names, and gives the full names as
 * one spoken label. The look picks a row of sizes together with the function that shortens the
 * names. Names pass through namesOf first, so the written and the spoken label leave out the same
 * blanks.
 */
import { StyleSheet, View } from 'react-native';

import { firstLetters } from '../../rules/cut';
import type { MatchTeam } from '../../services/tournamentMatches';
import { Avatar } from '../../ui/Avatar';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';

type Players = Partial<MatchTeam>;

interface Props {
  team: Players;
  look?: keyof typeof looks;
}

/**
 * Trims both names and drops a missing or blank one, since flatMap flattens the empty array away:
 * ' Aarav ' and '' give ['Aarav'].
 */
const namesOf = ({ name1, name2 }: Players) => [name1, name2].flatMap(name => name?.trim() || []);

// 'Aarav Kulkarni & Kabir Singh', as a team is spoken.
export const teamName = (team: Players) => namesOf(team).join(' & ');

const cutTo = (count: number) => (names: string[]) => names.map(name => firstLetters(name, count)).join('/');
/**
 * Keeps what stands before the first space: 'Aarav Kulkarni' and 'Kabir Singh' give 'Aarav &
 * Kabir'.
 */
const firstNames = (names: string[]) => names.map(name => name.split(' ')[0]).join(' & ');
/**
 * The cut comes before the split, so firstLetters gets the whole name and not just its first word.
 */
const cutNames = (names: string[]) => firstNames(names.map(name => firstLetters(name, 6)));

const looks = {
  tile: { face: 28, overlap: 10, fontSize: 12, alignItems: 'center', label: cutTo(4) },
  seed: { face: 28, overlap: 10, fontSize: 12, alignItems: 'flex-start', label: cutTo(8) },
  row: { face: 30, overlap: 10, fontSize: 12, alignItems: 'flex-start', label: firstNames },
  cell: { face: 40, overlap: 12, fontSize: 11, alignItems: 'flex-start', label: firstNames },
  board: { face: 32, overlap: 10, fontSize: 12, alignItems: 'flex-start', label: cutNames },
  line: { face: 40, overlap: 12, fontSize: 14, alignItems: 'center', label: firstNames },
} as const;

// The faces of a player or a pair, over their short names.
export function TeamBadge({ team, look = 'tile' }: Props) {
  const { face, overlap, fontSize, alignItems, label } = looks[look];
  return (
    <View
      accessible
      role="img"
      aria-label={teamName(team) || 'No team'}
      style={[styles.badge, { alignItems }, look === 'line' && styles.line]}
    >
      <TeamFaces team={team} size={face} overlap={overlap} />
      <Text look="note" lines={1} style={[styles.names, { fontSize }]}>
        {label(namesOf(team))}
      </Text>
    </View>
  );
}

/**
 * The first face is drawn even for an empty team, the second only with a name2. The negative
 * margin pulls it over the first: two faces of 28 with an overlap of 10 take 46 across.
 */
export const TeamFaces = ({ team, size, overlap }: { team: Players; size: number; overlap: number }) => (
  <View style={styles.faces}>
    <Avatar size={size} name={team.name1} picture={team.image1} fill={Colors.cardBorder} />
    {Boolean(team.name2) && (
      <View style={{ marginLeft: -overlap }}>
        <Avatar size={size} name={team.name2} picture={team.image2} fill={Colors.cardBorder} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  badge: { gap: space.xs, maxWidth: '100%' },
  line: { flexDirection: 'row', gap: space.s }, // the names beside the faces
  faces: { flexDirection: 'row' },
  names: { maxWidth: '100%' },
});

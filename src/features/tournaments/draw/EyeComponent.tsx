import { StyleSheet, View } from 'react-native';

import { clubTime, DATE_FORMAT } from '../../../rules/clubTime';
import { eyeList, type BracketMatch, type TournamentMatch } from '../../../services/tournamentMatches';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { Avatar } from '../../../ui/Avatar';
import { Icon } from '../../../ui/Icon';
import { Line } from '../../../ui/Line';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { SportMark } from '../../../ui/SportMark';
import type { Area } from '../../../ui/surface/sight';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { playersOf } from './playersOf';

interface Props {
  slot: BracketMatch; // one of the two that play it
  area: Area;
}

// The card of a match in a bracket: when and where, who, and how it went.
export function EyeComponent({ slot, area: { height, ...at } }: Props) {
  const match = useServiceQuery(eyeList, [String(slot.id)]);
  const title = `Match ${slot.match_number ?? 0}`;
  return (
    <View role="group" aria-label={title} style={[styles.card, at, { minHeight: height }]}>
      <View style={styles.pointer} />
      <Loaded of={match} name="The match" outline={outline}>
        {loaded => (
          <View style={styles.inside}>
            <Heading match={loaded} title={title} />
            <Side match={loaded} team="team1" />
            <Line />
            <Side match={loaded} team="team2" />
          </View>
        )}
      </Loaded>
    </View>
  );
}

function Heading({ match, title }: { match: TournamentMatch; title: string }) {
  const isPublic = match.tournament_mode === 'public';
  return (
    <View style={styles.heading}>
      <View style={styles.line}>
        <Text look="note">{clubTime(match.booking_date, DATE_FORMAT)}</Text>
        <Text look="note">● {clubTime(match.start_time, 'HH:mm')}</Text>
        <Text look="note" lines={1} style={styles.words}>
          ● {[match.category_name, match.match_type].filter(Boolean).join(' ')}
        </Text>
      </View>
      <View style={styles.line}>
        <Text look="note" tone="second" lines={1} style={styles.tournament}>
          {match.tournament_name}
        </Text>
        <Text look="note" lines={1} style={styles.words}>
          ● {match.court_details}
        </Text>
        <Text look="note">{title}</Text>
        <View role="img" aria-label={isPublic ? 'Public' : 'Private'} style={styles.line}>
          <Icon name={isPublic ? 'globe' : 'lock-simple'} size={16} />
          <SportMark sport={match.sport_name} size={16} />
        </View>
      </View>
    </View>
  );
}

function Side({ match, team }: { match: TournamentMatch; team: 'team1' | 'team2' }) {
  return (
    <View style={styles.side}>
      <View style={styles.players}>
        {playersOf(match[team]).map(({ name, picture }, at) => (
          <View key={at} style={styles.player}>
            <Avatar name={name} picture={picture} size={35} />
            <Text look="note" lines={1}>
              {name}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.cup}>
        {match.winner === team && (
          <View role="img" aria-label="Has won">
            <Icon name="trophy" filled size={16} color={Colors.active} />
          </View>
        )}
      </View>
      {match.match_score?.map((set, at) => (
        <Text key={at} look="strong" center style={styles.games}>
          {team === 'team1' ? set.score1 : set.score2}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 1,
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: Colors.card,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.6)',
  },
  pointer: {
    position: 'absolute',
    top: -5,
    width: 12,
    height: 12,
    alignSelf: 'center',
    backgroundColor: Colors.card,
    transform: [{ rotate: '45deg' }],
  },
  inside: { gap: space.s, padding: space.m },
  heading: { gap: space.xs, marginBottom: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1, textTransform: 'capitalize' },
  tournament: { flex: 1, minWidth: 60 },
  side: { flexDirection: 'row', alignItems: 'center', minHeight: 55 },
  players: { flexDirection: 'row', gap: space.xs, width: '45%' },
  player: { width: 60, alignItems: 'center', gap: space.xs },
  cup: { width: 16 },
  games: { flex: 1 },
});

const outline = (
  <Outlines count={1}>
    <View style={styles.inside}>
      <Outline />
      <Outline width="70%" />
      <Outline height={55} round={radius.cell} />
      <Outline height={55} round={radius.cell} />
    </View>
  </Outlines>
);

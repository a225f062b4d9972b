/*
 * Loads one match by its slot's id and shows it as a card at a given area of the bracket. The
 * frame, its pointer and its title stand at once, built from the slot; the heading and the board
 * of teams follow when the match has loaded. Until then Loaded gets the outline, which copies the
 * shape of that content.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { clubTime, DATE_FORMAT } from '../../../rules/clubTime';
import { sportOf } from '../../../rules/sports';
import { eyeList, type BracketMatch, type TournamentMatch } from '../../../services/tournamentMatches';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { Icon } from '../../../ui/Icon';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import type { Area } from '../../../ui/surface/sight';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { scoreOf } from '../../matches';
import { teamsOf } from '../scores/teams';
import { TeamsBoard } from '../scores/TeamsBoard';

interface Props {
  slot: BracketMatch; // one of the two that play it
  area: Area;
}

/**
 * Turns the service's key for the winner into the name that TeamsBoard is given; without a winner
 * the empty value is passed on as it is.
 */
const winners = { team1: 'Team 1', team2: 'Team 2' } as const;

// The card of a match in a bracket: when and where, who, and how it went.
export function EyeComponent({ slot, area: { height, ...at } }: Props) {
  const match = useServiceQuery(eyeList, [String(slot.id)]);
  // A slot without a number is titled 'Match 0'.
  const title = `Match ${slot.match_number ?? 0}`;
  return (
    <View role="group" aria-label={title} style={[styles.card, at, { minHeight: height }]}>
      <View style={styles.pointer} />
      <Loaded of={match} name="The match" outline={outline}>
        {loaded => (
          <View style={styles.inside}>
            <Heading match={loaded} title={title} />
            <TeamsBoard
              teams={teamsOf(loaded)}
              sets={scoreOf(loaded)}
              winner={loaded.winner && winners[loaded.winner]}
            />
          </View>
        )}
      </Loaded>
    </View>
  );
}

/**
 * Date and time each bring their own dot, and an empty text drops both: without a start time the
 * line reads date, dot, category, with no dot left over.
 */
function Heading({ match, title }: { match: TournamentMatch; title: string }) {
  // Only exactly 'public' counts; any other mode, or none, shows the lock and is spoken as
  // 'Private'.
  const isPublic = match.tournament_mode === 'public';
  return (
    <View style={styles.heading}>
      <View style={styles.line}>
        {[clubTime(match.booking_date, DATE_FORMAT), clubTime(match.start_time, 'HH:mm')].map(
          (text, at) =>
            text !== '' && (
              <Fragment key={at}>
                <Text look="note">{text}</Text>
                <Dot />
              </Fragment>
            ),
        )}
        <Text look="note" lines={1} style={styles.words}>
          {[match.category_name, match.match_type].filter(Boolean).join(' ')}
        </Text>
      </View>
      <View style={styles.line}>
        <Text look="note" tone="second" lines={1} style={styles.tournament}>
          {match.tournament_name}
        </Text>
        <Dot />
        <Text look="note" lines={1} style={styles.words}>
          {match.court_details}
        </Text>
        <Text look="note" style={styles.number}>
          {title}
        </Text>
        <View accessible role="img" aria-label={isPublic ? 'Public' : 'Private'} style={styles.line}>
          <Icon name={isPublic ? 'globe' : 'lock-simple'} size={16} />
          <Icon name={sportOf(match.sport_name).icon} size={16} />
        </View>
      </View>
    </View>
  );
}

const Dot = () => <View style={styles.dot} />;

/**
 * The zIndex lifts the card over the Fork that Bracket draws after it. The pointer is a square
 * turned by 45 degrees: its top and left borders become the two upper sides of the tip, and its
 * fill covers the card's border beneath. In the heading, the tournament's name has a shrink of 3
 * against 1 for the other words, so it gives way first, and the number does not shrink.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 1,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.cardBorder,
    borderRadius: radius.card,
    backgroundColor: Colors.card,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.6)',
  },
  pointer: {
    position: 'absolute',
    top: -7,
    width: 12,
    height: 12,
    alignSelf: 'center',
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: Colors.cardBorder,
    backgroundColor: Colors.card,
    transform: [{ rotate: '45deg' }],
  },
  inside: { gap: space.s, padding: space.m },
  heading: { gap: space.xs, marginBottom: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1, textTransform: 'capitalize' },
  tournament: { flexShrink: 3 },
  number: { flexGrow: 1, flexShrink: 0, textAlign: 'right' },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.blueGrey },
});

/**
 * Built once, when the module loads, so it has to stand below styles, which it reads at that
 * moment.
 */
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

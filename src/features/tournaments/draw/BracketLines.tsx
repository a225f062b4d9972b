/*
 * Draws what connects the places of a bracket: the fork between two opponents with their games,
 * and the line that leads on from an earlier match. Both take ready positions from the Place and
 * draw nothing where it has no fork or no lead. Lead holds no state: it reports a press through
 * onOpen and is told by isOpen what to show.
 */
import { StyleSheet, View } from 'react-native';

import { setsOf } from '../../../rules/sets';
import { Icon } from '../../../ui/Icon';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';
import type { Place } from './bracketLayout';
import { isUndecided } from './rounds';
import type { Variant } from './variants';

// Joins two opponents, with their games along it. Borders, not SVG: Android would paint that into one huge bitmap.
export function Fork({ place: { slot, fork } }: { place: Place }) {
  if (!fork) return null;
  // An undecided slot shows no games, even if it carries a score.
  const sets = isUndecided(slot) ? [] : setsOf(slot.match_score);
  // The games stand 5 in from the fork's left end. For a fork with top 100 and height 80, those of
  // score1 start at 72, above it, and those of score2 at 192, below it.
  const left = fork.left + 5;
  return (
    <>
      <View style={[styles.fork, fork]} />
      <Games games={sets.map(set => set.score1)} left={left} top={fork.top - 28} />
      <Games games={sets.map(set => set.score2)} left={left} top={fork.top + fork.height + 12} />
    </>
  );
}

/**
 * The index is the key because values repeat, as in 6 and 6. An empty list draws nothing.
 */
const Games = ({ games, ...at }: { games: string[]; left: number; top: number }) =>
  games.length > 0 && (
    <View style={[styles.games, at]}>
      {games.map((won, set) => (
        <Text key={set} look="note" center style={styles.won}>
          {won}
        </Text>
      ))}
    </View>
  );

interface LeadProps {
  place: Place;
  variant: Variant;
  isOpen: boolean;
  isUnderWay: boolean; // the match that leads here
  /**
   * Gets the place's key to open its card, and undefined to close it.
   */
  onOpen: (key?: string) => void;
}

// The line from a match to its winner's place. The eye on it opens and closes the match's card.
export function Lead({ place, variant, isOpen, isUnderWay, onOpen }: LeadProps) {
  const { key, earlier, lead } = place;
  if (!lead) return null;
  // Holds the id itself when there is one, not true. The ternaries below end in null, so an empty
  // or zero id is not handed to React as a child. The touch area is centred 1 below lead.top: with
  // a touch height of 44 and a top of 100 it runs from 79 to 123.
  const hasEye = variant.hasEye(place) && earlier?.id;
  return (
    <>
      {variant.hasLead(place) && <View style={[styles.lead, lead]} />}
      {hasEye ? (
        <Pressable
          role="button"
          aria-label={earlier.match_number ? `Match details, match ${earlier.match_number}` : 'Match details'}
          aria-expanded={isOpen}
          onPress={() => onOpen(isOpen ? undefined : key)}
          style={[styles.touch, { left: lead.left, top: lead.top + 1 - height.touch / 2, width: lead.width }]}
        >
          <View style={[styles.eye, isOpen && styles.open]}>
            <Icon name="eye" size={16} />
          </View>
        </Pressable>
      ) : null}
      {hasEye && isUnderWay ? (
        <Text
          center
          tone={Colors.active}
          style={[styles.progress, { left: lead.left, top: lead.top - 42, width: lead.width }]}
        >
          Match in progress
        </Text>
      ) : null}
    </>
  );
}

/**
 * Without its left border the fork is a bracket open towards the opponents. The progress text
 * ignores pointers, so it takes no press from what lies under it.
 */
const styles = StyleSheet.create({
  fork: { position: 'absolute', borderWidth: 2, borderLeftWidth: 0, borderColor: Colors.white },
  games: { position: 'absolute', flexDirection: 'row', gap: space.s },
  won: { minWidth: 15, fontFamily: Fonts.medium, fontVariant: ['tabular-nums'] },
  lead: { position: 'absolute', backgroundColor: Colors.white },
  touch: { position: 'absolute', height: height.touch, alignItems: 'center', justifyContent: 'center' },
  eye: {
    padding: 4,
    borderWidth: 1,
    borderColor: Colors.white,
    borderRadius: radius.round,
    backgroundColor: Colors.card,
  },
  open: { borderColor: Colors.active, backgroundColor: Colors.active },
  progress: { position: 'absolute', pointerEvents: 'none', fontSize: 10, lineHeight: 12 },
});

/*
 * Draws one place of a round: a label, a card with the players or the variant's word for a bye,
 * and the result under it. Whether the slot waits, has won or is out is worked out once from the
 * slot and its opponent, and sets the tones. The area comes from the layout, and the parts fit
 * themselves into it.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../../ui/Avatar';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import type { Place } from './bracketLayout';
import { playersOf } from '../scores/teams';
import { isUndecided, isWaiting, isWinner } from './rounds';
import type { Variant } from './variants';

interface Props {
  place: Place;
  variant: Variant;
}

// Who stands in one place of a round, and how it went for them.
export function BracketSlot({ place, variant }: Props) {
  const { slot, opponent, area } = place;
  const hasWon = isWinner(slot);
  // Out needs a winning opponent; while neither has won, both keep the first tone.
  const isOut = isWinner(opponent) && !hasWon;
  // Waiting is asked first, so a slot still waiting for its player stays in the third tone
  // whatever its opponent did.
  const tone = isWaiting(slot) ? 'third' : isOut ? 'second' : 'first';
  return (
    <View style={[styles.slot, area]}>
      <Text look="note" tone="second" style={styles.label}>
        {variant.label(place)}
      </Text>
      <View style={styles.card}>
        {!slot.name1 && <Text tone="third">{variant.bye}</Text>}
        {playersOf(slot).map(({ name, picture }, at) => (
          <View key={at} style={styles.player}>
            {isWaiting(slot) ? (
              <Icon name="user" size={16} color={Colors.blueGrey} />
            ) : (
              <Avatar name={name} picture={picture} size={16} />
            )}
            <Text lines={1} tone={tone} style={[styles.name, hasWon && styles.winner]}>
              {name}
            </Text>
          </View>
        ))}
      </View>
      {Boolean(slot.status) && !isUndecided(slot) && (
        <View style={styles.result}>
          {hasWon && slot.visible_trophy && (
            <View accessible role="img" aria-label="Trophy">
              <Icon name="trophy" filled size={25} color={Colors.active} />
            </View>
          )}
          <Text look="note" lines={1} tone={hasWon ? Colors.beginner : 'second'}>
            {slot.status}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The label takes 16 and the card the rest: an area 76 high leaves it 60. The result hangs at top
 * 100%, outside the area, so it does not shrink the card, and the layout has to leave room below
 * each slot.
 */
const styles = StyleSheet.create({
  slot: { position: 'absolute' },
  label: { height: 16 },
  card: {
    flex: 1,
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderRadius: 8,
    backgroundColor: '#1B3850',
  },
  player: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  winner: { fontFamily: Fonts.semiBold },
  result: {
    position: 'absolute',
    top: '100%',
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
});

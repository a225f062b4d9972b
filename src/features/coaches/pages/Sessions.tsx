/*
 * Offers a programme's sessions as a group of cards of which one can be selected. The selection is
 * not kept here: a press reports the session through onSelect, and the owner passes it back as
 * selected.
 */
import { StyleSheet, View } from 'react-native';

import type { ProgramSession } from '../../../services/coaching';
import { EmptyList } from '../../../ui/EmptyList';
import { Icon } from '../../../ui/Icon';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';

interface Props {
  sessions: ProgramSession[];
  /**
   * Must be the very object from sessions, since the cards compare by identity. A copy with the
   * same id would leave every card unmarked.
   */
  selected?: ProgramSession;
  onSelect: (session: ProgramSession) => void;
}

/**
 * The group and its cards have radio roles, so a screen reader announces a single choice and which
 * card holds it. Pressing the selected card reports it again and doesn't clear it.
 */
export const Sessions = ({ sessions, selected, onSelect }: Props) =>
  sessions.length === 0 ? (
    <EmptyList message="No Session Available" />
  ) : (
    <View role="radiogroup" aria-label="Sessions" style={styles.sessions}>
      {sessions.map(session => (
        <SessionCard
          key={session._id}
          session={session}
          isSelected={session === selected}
          onPress={() => onSelect(session)}
        />
      ))}
    </View>
  );

interface CardProps {
  session: ProgramSession;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The price is compared with undefined, so a price of 0 still shows, as ₹0.
 */
const SessionCard = ({ session: { title, sub_title, price }, isSelected, onPress }: CardProps) => (
  <Pressable role="radio" aria-checked={isSelected} onPress={onPress} style={styles.card}>
    <View style={styles.words}>
      <Text look="strong">{title}</Text>
      <Text look="note" tone="second">
        {sub_title}
      </Text>
    </View>
    <View style={styles.foot}>
      <Text look="heading">{price !== undefined && `₹${price}`}</Text>
      <Icon
        name={isSelected ? 'check-circle' : 'circle'}
        filled
        color={isSelected ? Colors.active : Colors.blueGrey}
      />
    </View>
  </Pressable>
);

/**
 * Two cards of 48.3% fill 96.6% of a row, and space-between turns the other 3.4% into the gap. The
 * words grow, so that in a row of unequal cards the feet line up at the bottom.
 */
const styles = StyleSheet.create({
  sessions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.m },
  card: { width: '48.3%', overflow: 'hidden', borderRadius: radius.card, backgroundColor: Colors.card },
  words: { flexGrow: 1, gap: space.xs, padding: space.m },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space.m,
    backgroundColor: Colors.strip,
  },
});

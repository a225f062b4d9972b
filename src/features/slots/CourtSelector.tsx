import { StyleSheet, View } from 'react-native';

import { minutesDifference } from '../../rules/clubTime';
import { Section } from '../../ui/Section';
import { Pressable } from '../../ui/Pressable';
import { SportMark } from '../../ui/SportMark';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';
import type { CourtOffer } from './courtOffers';

interface Props {
  offers: CourtOffer[];
  chosen?: CourtOffer;
  onChoose?: (courtId: string) => void;
}

export const CourtSelector = ({ offers, chosen, onChoose }: Props) => (
  <Section title="Available Courts">
    {offers.length === 0 && (
      <Text tone="second">
        No courts are available for the selected slot combination. Please try a different date or slot
        combination.
      </Text>
    )}
    <View style={styles.cards}>
      {offers.map(offer => (
        <CourtCard
          key={offer.court.court_id}
          offer={offer}
          isChosen={offer === chosen}
          onPress={() => onChoose?.(offer.court.court_id)}
        />
      ))}
    </View>
  </Section>
);

interface CardProps {
  offer: CourtOffer;
  isChosen: boolean;
  onPress: () => void;
}

function CourtCard({ offer: { court, cells, price }, isChosen, onPress }: CardProps) {
  const tone = isChosen ? Colors.text : Colors.gradient[0];
  const minutes = cells.reduce((sum, cell) => sum + minutesDifference(cell.startTime, cell.endTime), 0);
  return (
    <Pressable
      role="button"
      aria-pressed={isChosen}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosen]}
    >
      <View style={styles.title}>
        <Text look="strong" lines={2} tone={tone} style={styles.name}>
          {court.name}
        </Text>
        <SportMark sport={court.court_type} size={16} color={tone} />
      </View>
      <Text lines={1} tone={tone}>
        {court.type}
      </Text>
      <Text lines={1} tone={tone}>
        <Text look="strong" tone={tone} style={styles.price}>
          ₹ {price}
        </Text>{' '}
        ({minutes} mins)
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  card: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '48.3%',
    gap: 2,
    padding: space.m,
    borderRadius: radius.card,
    backgroundColor: Colors.bookedSlot,
  },
  chosen: { backgroundColor: Colors.active },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1, textTransform: 'capitalize' },
  price: { fontFamily: Fonts.semiBold },
});

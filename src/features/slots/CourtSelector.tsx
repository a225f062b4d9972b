import { StyleSheet, View } from 'react-native';

import { minutesDifference } from '../../rules/clubTime';
import { sportOf } from '../../rules/sports';
import { Icon } from '../../ui/Icon';
import { Pressable } from '../../ui/Pressable';
import { Text } from '../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../ui/theme';
import type { CourtChoice } from './courtOffers';

interface Props {
  offers: CourtChoice[];
  chosen?: CourtChoice;
  onChoose?: (courtId: string) => void;
  isOnCard?: boolean; // the courts are quieter there: only a mark shows the choice
}

export const CourtSelector = ({ offers, chosen, onChoose, isOnCard }: Props) => (
  <>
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
          isOnCard={isOnCard}
          onPress={() => onChoose?.(offer.court.court_id)}
        />
      ))}
    </View>
  </>
);

interface CardProps extends Pick<Props, 'isOnCard'> {
  offer: CourtChoice;
  isChosen: boolean;
  onPress: () => void;
}

function CourtCard({ offer: { court, cells = [], price }, isChosen, isOnCard, onPress }: CardProps) {
  const tone = isChosen || isOnCard ? Colors.text : Colors.gradient[0];
  const small = isOnCard ? 'note' : 'body';
  const minutes = cells.reduce((sum, cell) => sum + minutesDifference(cell.startTime, cell.endTime), 0);
  return (
    <Pressable
      role="button"
      aria-pressed={isChosen}
      onPress={onPress}
      style={[styles.card, isOnCard ? styles.quiet : isChosen && styles.chosen]}
    >
      <View style={[styles.title, price === undefined && styles.alone]}>
        <Text look="strong" lines={2} tone={tone} style={styles.name}>
          {court.name}
        </Text>
        {isOnCard ? (
          <View style={[styles.ring, isChosen && styles.marked]}>
            {isChosen && <View style={styles.dot} />}
          </View>
        ) : (
          <Icon name={sportOf(court.court_type).icon} size={16} color={tone} />
        )}
      </View>
      {price !== undefined && (
        <>
          <Text look={small} lines={1} tone={tone}>
            {court.type}
          </Text>
          <Text look={small} lines={1} tone={tone}>
            <Text look="strong" tone={tone} style={styles.price}>
              ₹ {price}
            </Text>{' '}
            {isOnCard ? ` ${minutes} mins` : `(${minutes} mins)`}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  card: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '48.3%',
    minHeight: height.touch,
    gap: 2,
    padding: space.m,
    borderRadius: radius.card,
    backgroundColor: Colors.bookedSlot,
  },
  chosen: { backgroundColor: Colors.active },
  quiet: { gap: 0, paddingVertical: space.s, borderRadius: radius.button, backgroundColor: Colors.opwhite },
  ring: {
    width: 18,
    height: 18,
    padding: 2,
    borderWidth: 1.5,
    borderRadius: radius.round,
    borderColor: Colors.blueGrey,
  },
  marked: { borderColor: Colors.active },
  dot: { flex: 1, borderRadius: radius.round, backgroundColor: Colors.active },
  alone: { flexGrow: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1, minWidth: 0, textTransform: 'capitalize' }, // in a browser a long word would push the mark out
  price: { fontFamily: Fonts.semiBold },
});

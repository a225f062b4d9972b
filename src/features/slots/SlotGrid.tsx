import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Outline } from '../../ui/Outline';
import { Pressable } from '../../ui/Pressable';
import { Text } from '../../ui/Text';
import { Colors, Fonts, height, radius } from '../../ui/theme';
import { rowState, type AnyRow } from './slotRules';

interface Props<Row> {
  rows: readonly Row[];
  times: string[]; // the picked ones
  isOnCard?: boolean; // has less room
  onPress: (row: Row) => void;
}

// The times of a day.
export const SlotGrid = <Row extends AnyRow>({ rows, times, isOnCard, onPress }: Props<Row>) => (
  <View style={styles.grid}>
    {rows.map(row => (
      <Slot
        key={row.display_time}
        isOnCard={isOnCard}
        row={row}
        isPicked={times.includes(row.display_time)}
        onPress={() => onPress(row)}
      />
    ))}
  </View>
);

// Seven stand in a line, or six where seven would touch each other.
const usePlace = () => [styles.place, useWindowDimensions().width < 360 && styles.sixth];

export function SlotOutlines() {
  const place = usePlace();
  return (
    <View role="progressbar" aria-label="Loading" style={styles.grid}>
      {Array.from({ length: 35 }, (_, index) => (
        <View key={index} style={place}>
          <Outline height={height.touch} round={radius.cell} />
        </View>
      ))}
    </View>
  );
}

interface SlotProps extends Pick<Props<AnyRow>, 'isOnCard'> {
  row: AnyRow;
  isPicked: boolean;
  onPress: () => void;
}

// The gaps around it take the finger too: on a card of a narrow phone it is drawn only 38 wide.
function Slot({ row, isPicked, isOnCard, onPress }: SlotProps) {
  const { fill, tone, said, disabled } = looks[isPicked ? 'picked' : rowState(row)];
  const isNarrow = useWindowDimensions().width < 380;
  return (
    <Pressable
      role="button"
      aria-label={[row.display_time, said].filter(Boolean).join(', ')}
      aria-pressed={isPicked}
      disabled={disabled}
      onPress={onPress}
      style={usePlace()}
    >
      <View style={[styles.slot, { backgroundColor: fill }]}>
        <Text
          tone={tone}
          style={[styles.time, (isNarrow || isOnCard) && styles.small, isNarrow && isOnCard && styles.least]}
        >
          {row.display_time}
        </Text>
      </View>
    </Pressable>
  );
}

interface Look {
  fill: string;
  tone: string;
  said?: string;
  disabled?: true;
}

const looks: Record<'picked' | ReturnType<typeof rowState>, Look> = {
  picked: { fill: Colors.active, tone: Colors.white },
  free: { fill: Colors.availableSlots, tone: Colors.black },
  booked: { fill: Colors.blockedSlots, tone: Colors.white, said: 'booked' },
  break: { fill: Colors.breakSlots, tone: Colors.white, said: 'break', disabled: true },
  closed: { fill: Colors.breakSlots, tone: Colors.white, said: 'closed', disabled: true },
  over: { fill: Colors.breakSlots, tone: Colors.white, said: 'over', disabled: true },
};

const gap = 5;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -gap / 2 },
  place: { width: `${100 / 7}%`, padding: gap / 2 },
  sixth: { width: `${100 / 6}%` },
  slot: {
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.card,
    borderRadius: radius.cell,
  },
  time: { fontFamily: Fonts.medium },
  small: { fontSize: 13, letterSpacing: -0.2 },
  least: { fontSize: 12 },
});

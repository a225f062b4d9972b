/*
 * Shows the month of the chosen day above a sideways strip of day cells. The caller owns the
 * choice: a press reports the entry and its index, and the new selectedIndex then moves the
 * highlight, the month and the scroll position. Each entry's date is turned into its spoken name
 * and its two written lines before the cell is drawn.
 */
import dayjs from 'dayjs';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Strip } from './Strip';
import { Text } from './Text';
import { Colors, Fonts, radius, space } from './theme';

interface Day {
  /**
   * Also the React key of its cell, as a string, so a date may stand in the list once.
   */
  date: Date | string;
}

interface Props<Entry extends Day> {
  dateList: readonly Entry[];
  selectedIndex: number;
  onDateSelection?: (entry: Entry, index: number) => void; // without it the strip only shows the day
  today?: string; // 'YYYY-MM-DD': that day says so in the place of its weekday
}

// The date of the entry that stands for every day.
export const allDays = 'All';

/**
 * Cell and gap serve the layout and the scroll offset alike: index 3 lies at 3 * (50 + 10) = 180.
 * A cell of another width would make the jumps miss.
 */
const cell = 50;
const gap = 10;

export function DateStrip<Entry extends Day>({
  dateList,
  selectedIndex,
  onDateSelection,
  today,
}: Props<Entry>) {
  const strip = useRef<ScrollView>(null);
  // Undefined when the index is outside the list. dayjs(undefined) is the present moment, so the
  // month of today is written then.
  const selected = dateList[selectedIndex];
  // The dates as one string, which the effect can compare by content: a new array with the same
  // days causes no jump, though the array itself would.
  const days = dateList.map(({ date }) => dayjs(date).format('YYYY-MM-DD')).join();

  // The chosen day comes to the start when the choice or the list changes: a sideways scroll outlives other redraws.
  useLayoutEffect(() => {
    // An index outside the list finds undefined here, and an empty list gives [''], so neither
    // scrolls. The entry for all days does count: it formats as 'Invalid Date', which isn't empty.
    if (days.split(',')[selectedIndex])
      strip.current?.scrollTo({ x: selectedIndex * (cell + gap), animated: false });
  }, [days, selectedIndex]);

  return (
    <View style={styles.dates}>
      <View style={styles.month}>
        <Icon name="calendar-blank" size={15} />
        <Text style={styles.words}>
          {selected?.date === allDays ? 'All Days' : dayjs(selected?.date).format('MMMM YYYY')}
        </Text>
      </View>
      <Strip ref={strip} gap={gap}>
        {dateList.map((entry, index) => (
          <DateCell
            key={String(entry.date)}
            {...wordsFor(entry, today)}
            isSelected={index === selectedIndex}
            onPress={() => onDateSelection?.(entry, index)}
          />
        ))}
      </Strip>
    </View>
  );
}

/**
 * '2025-03-31' gives the name 'Mon 31 March', with 'MON' above '31'. 'TODAY' has more than three
 * letters and so gets the smaller type in the cell.
 */
function wordsFor({ date }: Day, today?: string) {
  if (date === allDays) return { name: 'All Days', above: 'All', below: 'Days' };
  const day = dayjs(date);
  // Compares text with text: an entry whose date is a Date object keeps its weekday even when it
  // is today.
  const weekday = date === today ? 'Today' : day.format('ddd');
  return {
    name: `${weekday} ${day.format('DD MMMM')}`,
    above: weekday.toUpperCase(),
    below: day.format('DD'),
  };
}

interface CellProps extends ReturnType<typeof wordsFor> {
  isSelected: boolean;
  onPress: () => void;
}

function DateCell({ name, above, below, isSelected, onPress }: CellProps) {
  const tone = isSelected ? Colors.text : Colors.bluebg;
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.cell, isSelected && styles.selected]}
    >
      <Text look="note" tone={tone} center style={styles.words}>
        <Text tone={tone} style={[styles.weekday, above.length > 3 && styles.long]}>
          {above}
        </Text>
        {' \n'}
        {below}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dates: { gap: space.m },
  month: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: 30,
    paddingHorizontal: space.l,
    borderRadius: 30,
    backgroundColor: Colors.opwhite,
  },
  words: { fontFamily: Fonts.medium },
  cell: {
    width: cell,
    height: cell,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.cell,
    backgroundColor: Colors.availableSlots,
  },
  selected: { backgroundColor: Colors.active },
  weekday: { fontFamily: Fonts.medium, fontSize: 15, lineHeight: 19 },
  long: { fontSize: 12 },
});

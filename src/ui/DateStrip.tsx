import dayjs from 'dayjs';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Strip } from './Strip';
import { Text } from './Text';
import { Colors, Fonts, radius, space } from './theme';

interface Day {
  date: Date | string;
}

interface Props<Entry extends Day> {
  dateList: readonly Entry[];
  selectedIndex: number;
  onDateSelection?: (entry: Entry, index: number) => void; // without it the strip only shows the day
}

const cell = 50;
const gap = 10;

export function DateStrip<Entry extends Day>({ dateList, selectedIndex, onDateSelection }: Props<Entry>) {
  const strip = useRef<ScrollView>(null);
  const selected = dateList[selectedIndex];
  const days = dateList.map(({ date }) => dayjs(date).format('YYYY-MM-DD')).join();

  // The chosen day comes to the start when the choice or the list changes: a sideways scroll outlives other redraws.
  useLayoutEffect(() => {
    if (days.split(',')[selectedIndex])
      strip.current?.scrollTo({ x: selectedIndex * (cell + gap), animated: false });
  }, [days, selectedIndex]);

  return (
    <View style={styles.dates}>
      <View style={styles.month}>
        <Icon name="calendar-blank" size={15} />
        <Text style={styles.words}>{dayjs(selected?.date).format('MMMM YYYY')}</Text>
      </View>
      <Strip ref={strip} gap={gap}>
        {dateList.map((entry, index) => (
          <DateCell
            key={String(entry.date)}
            date={entry.date}
            isSelected={index === selectedIndex}
            onPress={() => onDateSelection?.(entry, index)}
          />
        ))}
      </Strip>
    </View>
  );
}

function DateCell({ date, isSelected, onPress }: Day & { isSelected: boolean; onPress: () => void }) {
  const day = dayjs(date);
  const tone = isSelected ? Colors.text : Colors.bluebg;
  return (
    <Pressable
      role="radio"
      aria-label={day.format('ddd DD MMMM')}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.cell, isSelected && styles.selected]}
    >
      <Text look="note" tone={tone} center style={styles.words}>
        <Text tone={tone} style={styles.weekday}>
          {day.format('ddd').toUpperCase()}
        </Text>
        {' \n'}
        {day.format('DD')}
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
});

/*
 * Lets the user pick a day from a month's grid, or jump to another year from a list that takes the
 * grid's place. One string, the chosen day, drives it all: the month shown, the marked day and the
 * state of the arrows are derived from it at each drawing. Arrows, years and days all change it
 * through the same clamping step, so it stays within the bounds. The caller hears of it only when
 * Confirm is pressed.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { GridChoice } from './GridChoice';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { Text } from './Text';
import { height, space } from './theme';
import { Touch } from './Touch';

interface Props {
  date?: string; // 'YYYY-MM-DD', chosen at first
  earliest?: string; // none before it can be chosen
  latest?: string; // none after it can be chosen
  onConfirm: (date: string) => void;
}

/**
 * Year first and padded with zeros, texts of this form sort as their dates do, so the bounds are
 * compared as plain strings.
 */
const form = 'YYYY-MM-DD';
/**
 * Sunday comes first because day() counts from Sunday = 0: its value for the first of the month is
 * also the number of gaps before it.
 */
const weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
const yearsBack = 100;

// The month around the chosen day, and a short way to other years. What is chosen is always in sight.
export function Calendar({ date, earliest = '0000', latest = '9999', onConfirm }: Props) {
  // With earliest '2024-02-25', '2024-02-20' becomes '2024-02-25'. The defaults '0000' and '9999'
  // work as open ends in the same comparison.
  const within = (text: string) => (text > latest ? latest : text < earliest ? earliest : text);
  // Without a date it opens on the latest day allowed, or on today when no latest is given; a date
  // out of bounds is moved to the nearer one.
  const [chosen, setChosen] = useState(() =>
    within(date || (latest < '9999' ? latest : dayjs().format(form))),
  );
  const [isOnYears, setOnYears] = useState(false);

  const day = dayjs(chosen);
  const first = day.startOf('month');
  // The list of years begins ten years from now, or at the year of latest if that comes sooner.
  const lastYear = Math.min(dayjs().year() + 10, Number(latest.slice(0, 4)));
  // From 2030 down to an earliest in 2020 makes 2030 - 2020 + 1 = 11 years; without an earliest
  // the cap of 100 applies.
  const years = Math.min(yearsBack, lastYear - Number(earliest.slice(0, 4)) + 1);
  // Only 'YYYY-MM' is compared: an arrow stays usable while its month has a single day within the
  // bounds, and the clamp then picks that day.
  const isFirstMonth = chosen.slice(0, 7) <= earliest.slice(0, 7);
  const isLastMonth = chosen.slice(0, 7) >= latest.slice(0, 7);

  // Day.js shortens a day that the new month lacks, so a month before 31 March is the last day of
  // February; the clamp comes after that.
  const choose = (wanted: dayjs.Dayjs) => setChosen(within(wanted.format(form)));

  return (
    <>
      <View style={styles.head}>
        <Touch aria-expanded={isOnYears} onPress={() => setOnYears(!isOnYears)} style={styles.month}>
          <Text look="heading">{day.format('MMMM YYYY')}</Text>
          <Icon name={isOnYears ? 'caret-up' : 'caret-down'} size={16} />
        </Touch>
        <IconButton
          icon="caret-left"
          label="Month before"
          disabled={isFirstMonth}
          onPress={() => choose(day.subtract(1, 'month'))}
        />
        <IconButton
          icon="caret-right"
          label="Month after"
          disabled={isLastMonth}
          onPress={() => choose(day.add(1, 'month'))}
        />
      </View>
      <ScrollView style={styles.page} contentContainerStyle={styles.grid}>
        {isOnYears
          ? Array.from({ length: years }, (_, back) => lastYear - back).map(year => (
              <GridChoice
                key={year}
                title={String(year)}
                columns={4}
                isChosen={year === day.year()}
                onPress={() => {
                  // Month and day are kept, as far as the bounds and a 29 February allow.
                  choose(day.year(year));
                  setOnYears(false);
                }}
              />
            ))
          : [
              ...weekdays.map(name => (
                <Text key={name} look="note" tone="third" center style={styles.weekday}>
                  {name}
                </Text>
              )),
              ...Array.from({ length: first.day() }, (_, at) => (
                <View key={`before ${at}`} style={styles.gap} />
              )),
              ...Array.from({ length: day.daysInMonth() }, (_, at) => first.add(at, 'day')).map(one => (
                <GridChoice
                  columns={7}
                  key={one.date()}
                  title={String(one.date())}
                  label={one.format('D MMMM YYYY')}
                  isChosen={one.isSame(day, 'day')}
                  disabled={within(one.format(form)) !== one.format(form)}
                  onPress={() => choose(one)}
                />
              )),
            ]}
      </ScrollView>
      <Button title="Confirm" onPress={() => onConfirm(chosen)} />
    </>
  );
}

/**
 * The page has room for the weekday names, 24 high, and six rows: 31 days from a Saturday on fill
 * 6 + 31 = 37 cells, more than five rows of seven.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xl },
  month: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  page: { flexGrow: 0, height: 6 * height.touch + 24 }, // the longest month
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, height: 24 },
  gap: { width: `${100 / 7}%` },
});

import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';
import { Touch } from './Touch';

interface Props {
  date?: string; // 'YYYY-MM-DD', chosen at first
  latest?: string; // none after it can be chosen
  onConfirm: (date: string) => void;
}

const form = 'YYYY-MM-DD';
const weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
const yearsBack = 100;

// The month around the chosen day, and a short way to other years. What is chosen is always in sight.
export function Calendar({ date, latest = '9999', onConfirm }: Props) {
  const [chosen, setChosen] = useState(() => date ?? (latest < '9999' ? latest : dayjs().format(form)));
  const [isOnYears, setOnYears] = useState(false);

  const day = dayjs(chosen);
  const first = day.startOf('month');
  const lastYear = Math.min(dayjs().year() + 10, Number(latest.slice(0, 4)));
  const isLastMonth = chosen.slice(0, 7) >= latest.slice(0, 7);

  function choose(wanted: dayjs.Dayjs) {
    const text = wanted.format(form);
    setChosen(text > latest ? latest : text);
  }

  return (
    <>
      <View style={styles.head}>
        <Touch aria-expanded={isOnYears} onPress={() => setOnYears(!isOnYears)} style={styles.month}>
          <Text look="heading">{day.format('MMMM YYYY')}</Text>
          <Icon name={isOnYears ? 'caret-up' : 'caret-down'} size={16} />
        </Touch>
        <IconButton icon="caret-left" label="Month before" onPress={() => choose(day.subtract(1, 'month'))} />
        <IconButton
          icon="caret-right"
          label="Month after"
          disabled={isLastMonth}
          onPress={() => choose(day.add(1, 'month'))}
        />
      </View>
      <ScrollView style={styles.page} contentContainerStyle={styles.grid}>
        {isOnYears
          ? Array.from({ length: yearsBack }, (_, back) => lastYear - back).map(year => (
              <Choice
                key={year}
                title={String(year)}
                isYear
                isChosen={year === day.year()}
                onPress={() => {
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
                <View key={`before ${at}`} style={styles.day} />
              )),
              ...Array.from({ length: day.daysInMonth() }, (_, at) => first.add(at, 'day')).map(one => (
                <Choice
                  key={one.date()}
                  title={String(one.date())}
                  label={one.format('D MMMM YYYY')}
                  isChosen={one.isSame(day, 'day')}
                  disabled={one.format(form) > latest}
                  onPress={() => choose(one)}
                />
              )),
            ]}
      </ScrollView>
      <Button title="Confirm" onPress={() => onConfirm(chosen)} />
    </>
  );
}

interface ChoiceProps {
  title: string;
  label?: string;
  isYear?: boolean;
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

const Choice = ({ title, label, isYear, isChosen, disabled, onPress }: ChoiceProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-pressed={isChosen}
    disabled={disabled}
    onPress={onPress}
    style={isYear ? styles.year : styles.day}
  >
    <View style={[styles.place, isYear && styles.wide, isChosen && styles.chosen]}>
      <Text look="strong" tone={disabled ? Colors.blueGrey2 : 'first'}>
        {title}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xl },
  month: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  page: { flexGrow: 0, height: 6 * height.touch + 24 }, // the longest month
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, height: 24 },
  day: { width: `${100 / 7}%`, height: height.touch, alignItems: 'center', justifyContent: 'center' },
  year: { width: '25%', height: height.touch, alignItems: 'center', justifyContent: 'center' },
  place: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  wide: { width: 68 },
  chosen: { backgroundColor: Colors.active },
});

import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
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

// One day of one month, and a short way to other years.
export function Calendar({ date, latest, onConfirm }: Props) {
  const [chosen, choose] = useState(() => date ?? latest ?? dayjs().format(form));
  const [month, show] = useState(() => dayjs(chosen).startOf('month'));
  const [isOnYears, setOnYears] = useState(false);

  const lastYear = latest ? dayjs(latest).year() : dayjs().year() + 10;
  const isLast = latest !== undefined && !month.add(1, 'month').isBefore(dayjs(latest).add(1, 'day'));

  return (
    <>
      <View style={styles.head}>
        <Touch aria-expanded={isOnYears} onPress={() => setOnYears(!isOnYears)} style={styles.month}>
          <Text look="heading">{month.format('MMMM YYYY')}</Text>
          <Icon name={isOnYears ? 'caret-up' : 'caret-down'} size={16} />
        </Touch>
        <IconButton icon="caret-left" label="Month before" onPress={() => show(month.subtract(1, 'month'))} />
        <IconButton
          icon="caret-right"
          label="Month after"
          disabled={isLast}
          onPress={() => show(month.add(1, 'month'))}
        />
      </View>
      <View style={styles.grid}>
        {isOnYears
          ? Array.from({ length: yearsBack }, (_, back) => lastYear - back).map(year => (
              <Choice
                key={year}
                title={String(year)}
                isYear
                isChosen={year === month.year()}
                onPress={() => {
                  const same = month.year(year);
                  show(latest && same.isAfter(latest) ? dayjs(latest).startOf('month') : same);
                  setOnYears(false);
                }}
              />
            ))
          : [
              ...weekdays.map(day => (
                <Text key={day} look="note" tone="third" center style={styles.weekday}>
                  {day}
                </Text>
              )),
              ...Array.from({ length: month.day() }, (_, at) => (
                <View key={`before ${at}`} style={styles.day} />
              )),
              ...Array.from({ length: month.daysInMonth() }, (_, at) =>
                month.add(at, 'day').format(form),
              ).map(day => (
                <Choice
                  key={day}
                  title={String(Number(day.slice(-2)))}
                  label={dayjs(day).format('D MMMM YYYY')}
                  isChosen={day === chosen}
                  disabled={latest !== undefined && day > latest}
                  onPress={() => choose(day)}
                />
              )),
            ]}
      </View>
      {!isOnYears && <Button title="Confirm" onPress={() => onConfirm(chosen)} />}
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
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    minHeight: 6 * height.touch + 24,
  },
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

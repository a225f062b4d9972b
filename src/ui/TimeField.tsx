/*
 * A field that shows a time and opens a sheet with a clock to change it. The clock keeps its own
 * draft, which the steps and the two grids alter; the caller hears of it only through Confirm.
 * Closing the sheet in another way reports nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { GridChoice } from './GridChoice';
import { IconButton } from './IconButton';
import { Sheet } from './layers/Sheet';
import { useLayer } from './layers/useLayer';
import { PressedField, type PressedFieldProps } from './PressedField';
import { Text } from './Text';
import { Colors, space } from './theme';
import { unstarred } from './unstarred';

interface Props extends PressedFieldProps {
  value?: string; // 'HH:mm'
  onChange: (time: string) => void;
}

export function TimeField({ value, onChange, ...field }: Props) {
  const sheet = useLayer();
  return (
    <>
      <PressedField {...field} text={value} icon="clock" isOpen={sheet.isOpen} onPress={sheet.open} />
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title={unstarred(field.label)}>
        <Clock
          time={value || '09:00'}
          onConfirm={time => {
            // The sheet is told to close before the caller hears the time, so whatever onChange
            // sets off comes after that.
            sheet.close();
            onChange(time);
          }}
        />
      </Sheet>
    </>
  );
}

/**
 * The draft is counted in minutes of the day, so steps wrap at midnight: (0 + 1440 - 1) % 1440 is
 * 1439, or 23:59. Adding the day first matters, since the remainder of a negative number stays
 * negative in JavaScript.
 */
const day = 24 * 60;
const hours = Array.from({ length: 24 }, (_, hour) => hour);
/**
 * From 0 to 55. A minute between these, such as 32, is reached by steps and marks no cell in the
 * grid.
 */
const minutes = Array.from({ length: 12 }, (_, step) => step * 5);
const twoDigits = (count: number) => String(count).padStart(2, '0');

// Two presses find a usual time; the minutes between are a step away.
function Clock({ time, onConfirm }: { time: string; onConfirm: (time: string) => void }) {
  // '09:30' becomes 9 * 60 + 30 = 570. The slices need two digits on both sides of the colon, and
  // the prop is read only when the clock mounts.
  const [chosen, choose] = useState(Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5)));
  // Each grid replaces one part and keeps the other: at 570, hour 14 gives 14 * 60 + 30 = 870, or
  // 14:30.
  const [hour, minute] = [Math.floor(chosen / 60), chosen % 60];
  const text = `${twoDigits(hour)}:${twoDigits(minute)}`;
  return (
    <>
      <View style={styles.head}>
        <IconButton icon="minus" label="A minute earlier" onPress={() => choose((chosen + day - 1) % day)} />
        <Text look="title" center aria-live="polite" style={styles.time}>
          {text}
        </Text>
        <IconButton icon="plus" label="A minute later" onPress={() => choose((chosen + 1) % day)} />
      </View>
      <Numbers name="Hour" all={hours} chosen={hour} onChoose={one => choose(one * 60 + minute)} />
      <Numbers name="Minute" all={minutes} chosen={minute} onChoose={one => choose(hour * 60 + one)} />
      <Button title="Confirm" onPress={() => onConfirm(text)} />
    </>
  );
}

interface NumbersProps {
  name: string;
  all: number[];
  chosen: number;
  onChoose: (one: number) => void;
}

/**
 * The label joins name and number because "05" alone could be an hour or a minute to one who only
 * hears it.
 */
const Numbers = ({ name, all, chosen, onChoose }: NumbersProps) => (
  <View>
    <View style={styles.caption}>
      <Text aria-hidden look="note" tone="second">
        {name}
      </Text>
      <View style={styles.line} />
    </View>
    <View style={styles.grid}>
      {all.map(one => (
        <GridChoice
          key={one}
          title={twoDigits(one)}
          label={`${name} ${twoDigits(one)}`}
          columns={6}
          isChosen={one === chosen}
          onPress={() => onChoose(one)}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xl },
  time: { width: 80, fontVariant: ['tabular-nums'] },
  caption: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  line: { flex: 1, height: 1, backgroundColor: Colors.line },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});

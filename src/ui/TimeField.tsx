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

interface Props extends PressedFieldProps {
  value?: string; // 'HH:mm'
  onChange: (time: string) => void;
}

export function TimeField({ value, onChange, ...field }: Props) {
  const sheet = useLayer();
  return (
    <>
      <PressedField {...field} text={value} icon="clock" isOpen={sheet.isOpen} onPress={sheet.open} />
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title={field.label}>
        <Clock
          time={value || '09:00'}
          onConfirm={time => {
            sheet.close();
            onChange(time);
          }}
        />
      </Sheet>
    </>
  );
}

const day = 24 * 60;
const twoDigits = (count: number) => String(count).padStart(2, '0');

// Two presses find a usual time; the minutes between are a step away.
function Clock({ time, onConfirm }: { time: string; onConfirm: (time: string) => void }) {
  const [chosen, choose] = useState(Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5)));
  const [hour, minute] = [Math.floor(chosen / 60), chosen % 60];
  const text = `${twoDigits(hour)}:${twoDigits(minute)}`;
  return (
    <>
      <View style={styles.head}>
        <IconButton
          icon="caret-left"
          label="A minute earlier"
          onPress={() => choose((chosen + day - 1) % day)}
        />
        <Text look="title" center aria-live="polite" style={styles.time}>
          {text}
        </Text>
        <IconButton icon="caret-right" label="A minute later" onPress={() => choose((chosen + 1) % day)} />
      </View>
      <View style={styles.grid}>
        {Array.from({ length: 24 }, (_, one) => (
          <GridChoice
            key={one}
            title={twoDigits(one)}
            label={`Hour ${twoDigits(one)}`}
            columns={6}
            isChosen={one === hour}
            onPress={() => choose(one * 60 + minute)}
          />
        ))}
      </View>
      <View style={styles.grid}>
        {Array.from({ length: 12 }, (_, step) => step * 5).map(one => (
          <GridChoice
            key={one}
            title={twoDigits(one)}
            label={`Minute ${twoDigits(one)}`}
            columns={6}
            isChosen={one === minute}
            onPress={() => choose(hour * 60 + one)}
          />
        ))}
      </View>
      <Button title="Confirm" onPress={() => onConfirm(text)} />
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xl },
  time: { width: 80, fontVariant: ['tabular-nums'] },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: Colors.line,
  },
});

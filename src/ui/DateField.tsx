import dayjs from 'dayjs';
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { Calendar } from './Calendar';
import { FieldFrame, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { Icon } from './Icon';

import { Sheet } from './layers/Sheet';
import { useLayer } from './layers/useLayer';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { height, space } from './theme';

interface Props extends FieldFrameProps {
  value?: string; // 'YYYY-MM-DD'
  text?: string; // how the value is written, when not as 'DD MMM YYYY'
  placeholder?: string;
  latest?: string;
  onChange: (date: string) => void;
}

export function DateField({
  value,
  text: written,
  placeholder = 'Select',
  latest,
  onChange,
  ...frame
}: Props) {
  const text = written ?? (value && dayjs(value).format('DD MMM YYYY'));
  const sheet = useLayer();
  const waits = use(FieldsWait);
  return (
    <>
      <FieldFrame {...frame} isFocused={sheet.isOpen}>
        <Pressable
          role="button"
          aria-label={`${frame.label}: ${text || placeholder}`}
          aria-expanded={sheet.isOpen}
          disabled={waits}
          onPress={sheet.open}
          style={styles.value}
        >
          <Text look="entry" tone={text ? 'first' : 'third'} lines={1} style={styles.words}>
            {text || placeholder}
          </Text>
          <Icon name="calendar-blank" size={20} />
        </Pressable>
      </FieldFrame>
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title={frame.label} scroll={false}>
        <Calendar
          date={value}
          latest={latest}
          onConfirm={date => {
            sheet.close();
            onChange(date);
          }}
        />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.touch - 2 },
  words: { flex: 1 },
});

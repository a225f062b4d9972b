/*
 * Shows a date in a field that is pressed, not typed in, and changes it through a calendar in a
 * sheet. The words come from the props, so a confirmed date appears once the caller has passed it
 * back as the value.
 */
import dayjs from 'dayjs';

import { Calendar } from './Calendar';
import { Sheet } from './layers/Sheet';
import { useLayer } from './layers/useLayer';
import { PressedField, type PressedFieldProps } from './PressedField';
import { unstarred } from './unstarred';

interface Props extends PressedFieldProps {
  value?: string; // 'YYYY-MM-DD'
  text?: string; // how the value is written, when not as 'DD MMM YYYY'
  earliest?: string;
  latest?: string;
  onChange: (date: string) => void;
}

/**
 * '2025-03-31' without a text reads '31 Mar 2025'. A text wins whenever it is given, even an empty
 * one, because ?? passes over just null and undefined.
 */
export function DateField({ value, text, earliest, latest, onChange, ...field }: Props) {
  const sheet = useLayer();
  return (
    <>
      <PressedField
        {...field}
        text={text ?? (value && dayjs(value).format('DD MMM YYYY'))}
        icon="calendar-blank"
        isOpen={sheet.isOpen}
        onPress={sheet.open}
      />
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title={unstarred(field.label)} scroll={false}>
        <Calendar
          date={value}
          earliest={earliest}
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

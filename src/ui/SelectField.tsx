import { use, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { EmptyList } from './EmptyList';
import { FieldFrame, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { Icon } from './Icon';
import { Sheet } from './layers/Sheet';
import { useLayer } from './layers/useLayer';
import { List } from './List';
import { Outline } from './Outline';
import { Outlines } from './Outlines';
import { Pressable } from './Pressable';
import { SearchField } from './SearchField';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

interface Choice<Value> {
  title: string;
  note?: string; // under it
  value: Value;
}

interface Props<Value> extends FieldFrameProps {
  choices: readonly Choice<Value>[];
  value?: Value;
  onChange: (value: Value) => void;
  placeholder?: string;
  disabled?: boolean;
  isSearchable?: boolean; // for many choices
  isLoading?: boolean; // the choices that are searched
}

// Its choices lie on a sheet.
export function SelectField<Value extends string | number>({
  choices,
  value,
  onChange,
  placeholder = 'Select',
  disabled,
  isSearchable,
  isLoading,
  ...frame
}: Props<Value>) {
  const sheet = useLayer();
  const waits = use(FieldsWait);
  const chosen = choices.find(choice => choice.value === value);

  const draw = (choice: Choice<Value>) => (
    <Pressable
      key={choice.value}
      role="radio"
      aria-checked={choice === chosen}
      onPress={() => {
        sheet.close();
        onChange(choice.value);
      }}
      style={[styles.choice, !isSearchable && styles.wide, choice === chosen && styles.chosen]}
    >
      <Text look="strong" style={styles.words}>
        {choice.title}
        <Note note={choice.note} />
      </Text>
      {choice === chosen && <Icon name="check" size={20} color={Colors.active} />}
    </Pressable>
  );

  return (
    <>
      <FieldFrame {...frame} isFocused={sheet.isOpen}>
        <Pressable
          role="button"
          aria-label={`${frame.label}: ${chosen?.title ?? placeholder}${chosen?.note ? ` ${chosen.note}` : ''}`}
          aria-expanded={sheet.isOpen}
          disabled={disabled || waits}
          onPress={sheet.open}
          style={styles.value}
        >
          <Text
            look="entry"
            tone={chosen ? 'first' : 'third'}
            lines={chosen?.note ? 2 : 1}
            style={styles.words}
          >
            {chosen?.title ?? placeholder}
            <Note note={chosen?.note} />
          </Text>
          <Icon name="caret-down" size={16} color={disabled ? Colors.blueGrey2 : Colors.white} />
        </Pressable>
      </FieldFrame>
      <Sheet
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        title={frame.label}
        {...(isSearchable && { height: 0.7, scroll: false })}
      >
        {isSearchable ? <Searched choices={choices} isLoading={isLoading} draw={draw} /> : choices.map(draw)}
      </Sheet>
    </>
  );
}

const Note = ({ note }: { note?: string }) =>
  note !== undefined && (
    <>
      {' \n'}
      <Text look="note" tone="second">
        {note}
      </Text>
    </>
  );

interface SearchedProps<Value> extends Pick<Props<Value>, 'choices' | 'isLoading'> {
  draw: (choice: Choice<Value>) => ReactNode;
}

// The search goes with the sheet: the next opening shows all choices.
function Searched<Value>({ choices, isLoading, draw }: SearchedProps<Value>) {
  const [text, setText] = useState('');
  const wanted = text.trim().toLowerCase();
  return (
    <>
      <SearchField value={text} onChange={setText} />
      <List
        bare
        gap={space.xs}
        rows={choices.filter(({ title }) => title?.toLowerCase().includes(wanted))}
        idOf={({ value }) => String(value)}
        draw={draw}
        empty={isLoading ? outlines : <EmptyList />}
      />
    </>
  );
}

const outlines = (
  <Outlines count={5}>
    <Outline height={height.touch} round={radius.field} />
  </Outlines>
);

const styles = StyleSheet.create({
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    marginVertical: -1,
  },
  words: { flex: 1, marginVertical: space.s },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.touch,
    paddingHorizontal: space.m,
    borderRadius: radius.field,
  },
  wide: { marginHorizontal: -space.m },
  chosen: { backgroundColor: Colors.opwhite },
});

import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { EmptyList } from './EmptyList';
import { Icon } from './Icon';
import { Sheet } from './layers/Sheet';
import { List } from './List';
import { Outline } from './Outline';
import { Outlines } from './Outlines';
import { Pressable } from './Pressable';
import { SecondLine } from './PressedField';
import { SearchField } from './SearchField';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

export interface Choice<Value> {
  title: string;
  note?: string; // under it
  value: Value;
}

export interface ChoiceSheetProps<Value> {
  choices: readonly Choice<Value>[];
  sheetTitle?: string; // when it isn't the field's label
  isSearchable?: boolean | 'byStart'; // for many choices; what is typed may stand anywhere in a title unless told
  isLoading?: boolean; // the choices
  failure?: ReactNode; // why they didn't come
  onOpen?: () => void;
}

/**
 * onOpen is left out because the sheet doesn't open itself: whoever sets isOpen has to call it.
 */
interface Props<Value> extends Omit<ChoiceSheetProps<Value>, 'onOpen'> {
  sheetTitle: string;
  isOpen: boolean;
  onClose: () => void;
  /**
   * May hold undefined, so a field with nothing chosen can pass its value as it is.
   */
  chosen: readonly (Value | undefined)[];
  areSeveral?: boolean;
  /**
   * A press changes nothing here, nor does it call onClose: the caller updates chosen and closes
   * the sheet where one choice is enough.
   */
  onPress: (choice: Choice<Value>) => void;
  foot?: ReactNode;
}

// The choices of a field.
export function ChoiceSheet<Value extends string | number>(props: Props<Value>) {
  const { choices, chosen, areSeveral, isSearchable, isLoading, failure, onPress } = props;
  // Loading goes before failure, and failure counts only when there are no choices at all. A
  // search that matches none of the loaded choices therefore shows the EmptyList, even if a
  // failure is set.
  const empty = isLoading ? outlines : (choices.length === 0 && failure) || <EmptyList />;

  // Values are the keys, so each may occur only once. The role follows areSeveral: checkboxes for
  // several choices, radio buttons for one.
  const draw = (choice: Choice<Value>) => {
    const isChosen = chosen.includes(choice.value);
    return (
      <Pressable
        key={choice.value}
        role={areSeveral ? 'checkbox' : 'radio'}
        aria-checked={isChosen}
        onPress={() => onPress(choice)}
        style={[styles.choice, !isSearchable && styles.wide, isChosen && styles.chosen]}
      >
        <Text look="strong" style={styles.words}>
          {choice.title}
          <SecondLine note={choice.note} />
        </Text>
        {isChosen && <Icon name="check" size={20} color={Colors.active} />}
      </Pressable>
    );
  };

  // With a search the sheet gets a set height, whatever number of rows matches, and its own
  // scrolling is turned off, as the rows are in a List.
  return (
    <Sheet
      isOpen={props.isOpen}
      onClose={props.onClose}
      title={props.sheetTitle}
      hasCloseIcon={areSeveral || Boolean(isSearchable)}
      foot={props.foot}
      {...(isSearchable && { height: 0.7, scroll: false })}
    >
      {isSearchable ? (
        <Searched choices={choices} byStart={isSearchable === 'byStart'} empty={empty} draw={draw} />
      ) : choices.length > 0 ? (
        choices.map(draw)
      ) : (
        empty
      )}
    </Sheet>
  );
}

/**
 * The rows are drawn by the parent's function, so this part needs to know nothing of what is
 * chosen.
 */
interface SearchedProps<Value> {
  choices: readonly Choice<Value>[];
  byStart: boolean;
  empty: ReactNode;
  draw: (choice: Choice<Value>) => ReactNode;
}

// The search goes with the sheet: the next opening shows all choices.
function Searched<Value>({ choices, byStart, empty, draw }: SearchedProps<Value>) {
  const [text, setText] = useState('');
  // Case and outer spaces don't count: "AN " finds "Japan", though not with byStart. Mere spaces
  // match every title, but a choice that has no title is dropped even then.
  const wanted = text.trim().toLowerCase();
  return (
    <>
      <SearchField value={text} onChange={setText} />
      <List
        bare
        gap={space.xs}
        rows={choices.filter(({ title }) =>
          title?.toLowerCase()[byStart ? 'startsWith' : 'includes'](wanted),
        )}
        idOf={({ value }) => String(value)}
        draw={draw}
        empty={<>{empty}</>}
      />
    </>
  );
}

/**
 * Depends on no props, so one element made at load time serves all sheets.
 */
const outlines = (
  <Outlines count={5}>
    <Outline height={height.touch} round={radius.field} />
  </Outlines>
);

/**
 * In wide, the negative margin equals the row's own padding: the background of a chosen row
 * reaches further out on both sides while its words stay in line with the sheet's content.
 */
const styles = StyleSheet.create({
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

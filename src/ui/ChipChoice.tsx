/*
 * Offers a few choices as chips under a label, with room for an error below. It holds no choice
 * itself: a press goes to the caller, and the value passed back decides which chip is marked. The
 * surrounding form can switch off all chips at once through a context.
 */
import { use, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Chip } from './Chip';
import type { Choice } from './ChoiceSheet';
import { FieldError, FieldLabel, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { useFocusable, type Focusable } from './focusable';
import type { IconName } from './Icon';
import { height, space } from './theme';

/**
 * Titles serve as keys, so no two choices may share one. Values are compared with ===: an object
 * must be the very same one to show as chosen.
 */
interface Props<Value> extends FieldFrameProps {
  choices: readonly (Choice<Value> & { icon?: IconName })[];
  value?: Value | null;
  onChange: (value: Value) => void;
  onClear?: () => void; // the chosen one is pressed again
  ref?: Ref<Focusable>;
}

// A field of a form: a few chips, of which one is chosen.
export function ChipChoice<Value>({
  label,
  isLabelHidden,
  tip,
  error,
  choices,
  value,
  onChange,
  onClear,
  ref,
}: Props<Value>) {
  const waits = use(FieldsWait);
  // The form's ref leads to the group rather than to a chip; tabIndex -1 lets code focus it while
  // the tab key passes it by.
  const group = useFocusable(ref);
  return (
    <View style={styles.field}>
      {!isLabelHidden && <FieldLabel label={label} tip={tip} />}
      <View
        ref={group}
        collapsable={false}
        role="radiogroup"
        aria-label={label}
        tabIndex={-1}
        style={styles.chips}
      >
        {choices.map(({ title, value: own, icon }) => (
          <Chip
            key={title}
            title={title}
            icon={icon}
            isChosen={own === value}
            disabled={waits}
            onPress={() => (own === value ? onClear?.() : onChange(own))}
          />
        ))}
      </View>
      <FieldError error={error} />
    </View>
  );
}

/**
 * The cast gets outlineStyle 'none' past the style types; it keeps browsers from drawing a ring
 * round the focused group.
 */
const styles = StyleSheet.create({
  field: { gap: space.xs + 2 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.s,
    rowGap: space.m,
    minHeight: height.button,
    paddingVertical: 6, // a chip is pressed beyond its edge
    outlineStyle: 'none',
  } as object,
});

/*
 * Lays out a sheet with a description, a location and two stacked buttons, for whichever screen
 * supplies the words and the actions. It holds no state: a change is reported as the one field
 * that was touched, and the caller merges it and passes the words back. Props not taken out by
 * name go on to the `Sheet`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { Field } from '../../../ui/Field';
import { Sheet } from '../../../ui/layers/Sheet';
import { space } from '../../../ui/theme';

export interface Words {
  caption: string;
  location: string;
}

interface Props {
  title: string;
  isOpen?: boolean;
  words: Words;
  /**
   * Typing in the description sends `{ caption }` alone, so the location must be kept by the
   * caller.
   */
  onChange: (words: Partial<Words>) => void;
  height?: number;
  media?: ReactNode; // above the fields
  sources?: ReactNode; // below them
  action: string;
  isBusy: boolean;
  onSubmit: () => void;
  onCancel: () => void;
  /**
   * The sheet gets this one, the Cancel button `onCancel`, so a caller can keep the words in one
   * case and drop them in the other.
   */
  onClose: () => void;
}

// Of a new post, and of one that is edited.
export function PostForm({
  words,
  onChange,
  media,
  sources,
  action,
  isBusy,
  onSubmit,
  onCancel,
  ...sheet
}: Props) {
  const buttons = (
    <View style={styles.buttons}>
      <Button title={action} busy={isBusy} onPress={onSubmit} />
      <Button title="Cancel" look="outline" onPress={onCancel} />
    </View>
  );
  return (
    <Sheet {...sheet} foot={buttons}>
      {media}
      <Field
        label="Description"
        placeholder="Description"
        isLabelHidden
        multiline
        maxLength={500}
        readOnly={isBusy}
        value={words.caption}
        onChange={caption => onChange({ caption })}
        style={styles.description}
      />
      <Field
        label="Location"
        placeholder="Location"
        isLabelHidden
        readOnly={isBusy}
        value={words.location}
        onChange={location => onChange({ location })}
      />
      {sources}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  description: { minHeight: 216 },
  buttons: { gap: space.m },
});

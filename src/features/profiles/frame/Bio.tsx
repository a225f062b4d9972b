/*
 * Shows a bio as text or, while its owner edits it, as a field. The editor's draft decides between
 * the two: the pencil sets it, the field changes it and the check mark saves it.
 */
import { StyleSheet, View } from 'react-native';

import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import type { BioEditor } from './useBioEditor';

interface Props {
  text: string;
  editor?: BioEditor; // for its owner
}

export function Bio({ text, editor }: Props) {
  // Compared with undefined because an empty draft is still being edited: clearing the text must
  // not close the field.
  if (editor?.draft !== undefined) {
    // While saving, the field is read-only and a spinner takes the button's place, so the same
    // draft can't be sent twice.
    return (
      <Field
        label="Bio"
        isLabelHidden
        placeholder="Enter Bio"
        multiline
        autoFocus
        maxLength={200}
        readOnly={editor.isSaving}
        value={editor.draft}
        onChange={editor.setDraft}
        right={
          editor.isSaving ? (
            <Spinner />
          ) : (
            <IconButton icon="check" label="Save bio" color={Colors.active} onPress={editor.save} />
          )
        }
      />
    );
  }
  // The pencil starts the draft from the text as given; the capitals come from the style alone and
  // don't get into it.
  return (
    <View style={styles.bio}>
      <Text tone="second" style={styles.words}>
        {text}
      </Text>
      {editor && (
        <IconButton icon="pencil-simple" label="Edit bio" size={18} onPress={() => editor.setDraft(text)} />
      )}
    </View>
  );
}

/**
 * The minimum height keeps the line's place when the bio is empty.
 */
const styles = StyleSheet.create({
  bio: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 20 },
  words: { flexShrink: 1, minWidth: 0, textTransform: 'capitalize' }, // in a browser a long link would push the pencil out
});

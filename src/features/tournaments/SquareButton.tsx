/*
 * Draws a bordered square icon button, and on top of it a button that switches between editing and
 * saving. EditButton keeps no state: the session it is given picks the icon, the spoken label, the
 * fill and the handler together, so the check mark goes with onSave and the pencil with onEdit.
 */
import { StyleSheet } from 'react-native';

import { Icon, type IconName } from '../../ui/Icon';
import { Pressable } from '../../ui/Pressable';
import { Spinner } from '../../ui/Spinner';
import { Colors, height, radius } from '../../ui/theme';

interface Props {
  icon: IconName;
  label: string; // spoken
  isFilled?: boolean;
  /**
   * Also disables the press, so a second one cannot start while the spinner shows.
   */
  busy?: boolean;
  onPress: () => void;
}

// Beside the category's field, and as high.
export const SquareButton = ({ icon, label, isFilled, busy, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-busy={busy}
    disabled={busy}
    onPress={onPress}
    style={[styles.square, isFilled && styles.filled]}
  >
    {busy ? <Spinner color={Colors.white} /> : <Icon name={icon} size={22} />}
  </Pressable>
);

interface EditProps {
  of: string; // "fixtures", as in "Edit fixtures"
  /**
   * With of as 'fixtures', isEditing turns 'Edit fixtures' into 'Save fixtures'; isSaving becomes
   * the button's busy.
   */
  session: { isEditing: boolean; isSaving: boolean };
  onEdit: () => void;
  onSave: () => void;
}

// The pencil, which is the check mark while editing.
export const EditButton = ({ of, session: { isEditing, isSaving }, onEdit, onSave }: EditProps) => (
  <SquareButton
    icon={isEditing ? 'check' : 'pencil-simple'}
    label={`${isEditing ? 'Save' : 'Edit'} ${of}`}
    isFilled={isEditing}
    busy={isSaving}
    onPress={isEditing ? onSave : onEdit}
  />
);

const styles = StyleSheet.create({
  square: {
    width: height.button,
    height: height.button,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.field,
    borderColor: Colors.line,
    backgroundColor: Colors.background,
  },
  filled: { borderColor: Colors.active, backgroundColor: Colors.active },
});

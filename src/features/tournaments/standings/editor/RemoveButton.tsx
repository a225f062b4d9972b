/*
 * Draws a small cross that names what it removes, and that is disabled for as long as the
 * surrounding FieldsWait holds true.
 */
import { use } from 'react';

import { FieldsWait } from '../../../../ui/FieldFrame';
import { IconButton } from '../../../../ui/IconButton';
import { Colors } from '../../../../ui/theme';

export const RemoveButton = ({ of, onPress }: { of: string; onPress: () => void }) => (
  <IconButton
    icon="x-circle"
    filled
    label={`Remove ${of}`}
    size={20}
    color={Colors.deactivate}
    disabled={use(FieldsWait)}
    onPress={onPress}
  />
);

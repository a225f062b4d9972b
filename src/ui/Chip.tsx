/*
 * Draws a short title in a pill that can just tell something, be chosen, or be removed by a cross.
 * Whether it is chosen is up to the caller, who gets the presses and passes the new state back.
 */
import { StyleSheet } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Pill } from './Pill';
import { Text } from './Text';
import { Colors } from './theme';
import { Touch } from './Touch';

interface Props {
  title: string;
  icon?: IconName;
  isChosen?: boolean;
  isOneOfMany?: boolean; // others can be chosen beside it
  disabled?: boolean;
  onPress?: () => void; // without it the chip only tells
  onRemove?: () => void;
}

export function Chip({ title, icon, isChosen = false, isOneOfMany, disabled, onPress, onRemove }: Props) {
  // The same pill serves both returns below, so a chip looks alike whether or not it can be
  // pressed.
  const chip = (
    <Pill height={32} fill={isChosen ? Colors.active : undefined}>
      {icon && <Icon name={icon} size={16} />}
      <Text lines={1} style={styles.title}>
        {title}
      </Text>
      {onRemove && (
        <Touch label={`Remove ${title}`} width={16} height={16} onPress={onRemove}>
          <Icon name="x" size={16} />
        </Touch>
      )}
    </Pill>
  );
  // Such a chip has no role and speaks no checked state; its cross still works, and disabled has
  // no effect on it.
  if (!onPress) return chip;
  return (
    <Touch
      role={isOneOfMany ? 'checkbox' : 'radio'}
      height={32}
      aria-checked={isChosen}
      disabled={disabled}
      onPress={onPress}
      style={styles.touch}
    >
      {chip}
    </Touch>
  );
}

const styles = StyleSheet.create({
  touch: { alignSelf: 'flex-start', maxWidth: '100%' },
  title: { flexShrink: 1, marginHorizontal: 2 },
});

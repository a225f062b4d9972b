import { StyleSheet } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Pressable } from './Pressable';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { Colors, Fonts, height, radius, space } from './theme';

interface Props {
  title: string;
  of?: string; // spoken after the title, where a page has several that read the same
  icon?: IconName; // before the title
  onPress?: () => void;
  look?: keyof typeof looks;
  size?: keyof typeof sizes; // small takes only the width that the title needs, the others what they get
  disabled?: boolean;
  busy?: boolean; // its request runs: further presses wait
}

export function Button({
  title,
  of,
  icon,
  onPress,
  look = 'primary',
  size = 'full',
  disabled = false,
  busy = false,
}: Props) {
  const { fill, border, label } = looks[look];
  const isFilled = fill !== undefined;
  const isOff = disabled && look !== 'booked';
  const off = isFilled ? Colors.disableTxt : '#8C8B99';
  return (
    <Pressable
      role="button"
      aria-label={of ? `${title}: ${of}` : title}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[
        styles.button,
        icon && styles.withIcon,
        sizes[size],
        { backgroundColor: isOff && isFilled ? Colors.disabled : fill },
        border !== undefined && { borderWidth: 1, borderColor: isOff ? off : border },
      ]}
    >
      {icon && !busy && <Icon name={icon} size={size === 'snug' ? 16 : 20} color={disabled ? off : label} />}
      {busy ? (
        <Spinner color={label} />
      ) : (
        <Text
          look="strong"
          lines={1}
          tone={disabled ? off : label}
          style={size !== 'small' && size !== 'snug' && styles.title}
        >
          {title}
        </Text>
      )}
    </Pressable>
  );
}

const looks: Record<
  | 'primary'
  | 'outline'
  | 'accent'
  | 'quiet'
  | 'accept'
  | 'reject'
  | 'danger'
  | 'delete'
  | 'booked'
  | 'extend',
  { fill?: string; border?: string; label: string }
> = {
  primary: { fill: Colors.active, label: Colors.buttonText },
  outline: { border: Colors.white, label: Colors.white },
  accent: { border: Colors.active, label: Colors.active }, // what each card of a list can do
  quiet: { border: Colors.grey2, label: Colors.white },
  accept: { border: Colors.beginner, label: Colors.beginner },
  reject: { border: Colors.light_orange, label: Colors.light_orange },
  danger: { border: Colors.deactivate, label: Colors.deactivate },
  delete: { fill: Colors.deepRed, label: Colors.buttonText }, // the step that can't be undone, in a dialog
  booked: { fill: Colors.deepRed, label: Colors.buttonText }, // what can't be had any more
  extend: { fill: Colors.deepGreen, label: Colors.buttonText },
};

const styles = StyleSheet.create({
  button: {
    minHeight: height.button,
    paddingHorizontal: space.m,
    borderRadius: radius.button,
    alignItems: 'center',
    justifyContent: 'center',
  },
  withIcon: { flexDirection: 'row', gap: space.s },
  title: { fontFamily: Fonts.medium, fontSize: 18, lineHeight: 24 },
});

const sizes = StyleSheet.create({
  full: {},
  tall: { minHeight: 52 },
  tight: { paddingHorizontal: space.xs }, // three in a row
  snug: { gap: space.xs, paddingHorizontal: 10 }, // in a strip
  small: { alignSelf: 'center', paddingHorizontal: space.xl },
});

import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Colors } from './theme';
import { Touch } from './Touch';

interface Props {
  icon: IconName;
  label: string; // spoken
  onPress?: () => void;
  look?: keyof typeof looks;
  size?: number;
  color?: string;
  filled?: boolean;
  hasNews?: boolean; // an orange dot
  disabled?: boolean;
}

export function IconButton({
  icon,
  label,
  onPress,
  look = 'plain',
  size = looks[look].size,
  color,
  filled,
  hasNews,
  disabled,
}: Props) {
  const { fill, share } = looks[look];
  return (
    <Touch label={label} width={size} height={size} dim={0.5} disabled={disabled} onPress={onPress}>
      <View
        style={[
          styles.round,
          { width: size, height: size, backgroundColor: fill },
          disabled && styles.disabled,
        ]}
      >
        <Icon name={icon} size={Math.round(size * share)} color={color} filled={filled} />
        {hasNews && <View style={styles.news} />}
      </View>
    </Touch>
  );
}

// How big each is, and how much of that its icon takes.
const looks = {
  plain: { size: 24, share: 1, fill: undefined },
  round: { size: 38, share: 0.53, fill: Colors.opwhite },
  overPicture: { size: 38, share: 0.53, fill: 'rgba(255, 255, 255, 0.22)' },
  accent: { size: 24, share: 0.66, fill: Colors.active },
} as const;

const styles = StyleSheet.create({
  round: { borderRadius: 999, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  news: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 9,
    height: 9,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: Colors.bluebg,
    backgroundColor: Colors.active,
  },
});

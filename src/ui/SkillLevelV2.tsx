import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { Colors, Fonts } from './theme';

interface Props {
  skill?: { label: string; value?: number | string; color?: string; text_color?: string };
}

// A level's name on a pill that is filled as far as the level is up the scale.
export function SkillLevelV2({ skill }: Props) {
  if (!skill) return null;
  const { label, value = 100, color = Colors.amateur, text_color = Colors.black } = skill;
  return (
    <View style={[styles.pill, { borderColor: color }]}>
      <View style={[styles.fill, { width: `${Number(value)}%`, backgroundColor: color }]} />
      <Text look="note" lines={1} tone={text_color} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    width: 130,
    height: 20,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  label: { textAlign: 'center', fontFamily: Fonts.medium },
});

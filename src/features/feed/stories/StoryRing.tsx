import { StyleSheet, View } from 'react-native';

import type { Story } from '../../../services/feed';
import { Avatar } from '../../../ui/Avatar';
import { Colors, radius } from '../../../ui/theme';
import { ringOf } from './order';
import { useSeen } from './seen';

interface Props {
  stories?: Story[]; // the oldest first
  name?: string;
  picture?: string | null;
  look?: keyof typeof looks;
}

const looks = {
  row: { size: 60, line: 4, none: Colors.black },
  profile: { size: 96, line: 1.5, none: 'transparent' },
};

// A face in a ring that tells whether there are stories, and whether the newest was seen. The ring always has its room.
export function StoryRing({ stories = [], name, picture, look = 'profile' }: Props) {
  const { size, line, none } = looks[look];
  const ring = ringOf(stories, useSeen());
  const borderColor = { none, seen: '#4A5F6F', new: Colors.active }[ring];
  return (
    <View style={styles.frame}>
      <View style={[styles.ring, { borderColor, borderWidth: ring === 'none' ? 2 : line }]} />
      <Avatar name={name} picture={picture} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 6 },
  ring: { ...StyleSheet.absoluteFill, borderRadius: radius.round },
});

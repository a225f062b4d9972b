/*
 * Holds the two pieces for emoji on a message: the bar for choosing one and the badge that sums up
 * those given. Both are placed absolutely and keep to the side of the bubble they belong to, so
 * neither moves the message. They only report presses; the row decides what follows.
 */
import { StyleSheet, View } from 'react-native';

import type { ChatReaction } from '../../../services/chat';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { summaryOf } from './rows';

/**
 * Each emoji serves as the React key and as the value given to `onChoose`, so the list must not
 * contain one twice.
 */
const choices = ['❤️', '😂', '👍', '🎉', '😢', '😮'];

// Lies over the message, within its row: a phone takes no press beyond that.
export const EmojiBar = ({ isOwn, onChoose }: { isOwn: boolean; onChoose: (emoji: string) => void }) => (
  <View style={[styles.bar, isOwn ? styles.right : styles.left]}>
    {choices.map(emoji => (
      <Pressable key={emoji} role="button" onPress={() => onChoose(emoji)} style={styles.choice}>
        <Text style={styles.emoji}>{emoji}</Text>
      </Pressable>
    ))}
  </View>
);

interface Props {
  reactions: ChatReaction[];
  of: string; // the message, spoken
  isOwn: boolean;
  onPress: () => void;
}

// Hangs at the lower edge of a bubble.
export const ReactionBadge = ({ reactions, of, isOwn, onPress }: Props) => (
  <View style={[styles.hanging, isOwn ? styles.right : styles.left]}>
    <Touch label={`${summaryOf(reactions)} on: ${of}`} height={26} onPress={onPress}>
      <Text lines={1} style={styles.badge}>
        {summaryOf(reactions)}
      </Text>
    </Touch>
  </View>
);

/**
 * The badge is 26 high, a line of 22 plus two borders of 2, which matches the Touch height, and
 * its radius of 13 makes the ends round. Hanging 19 below the bubble, it overlaps it by 7. If that
 * offset changes, the 20 that MessageRow keeps free under a message with reactions must change
 * with it.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    flexDirection: 'row',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: Colors.cardBorder,
    borderRadius: radius.round,
    backgroundColor: Colors.bluebg,
  },
  left: { left: 6 },
  right: { right: 6 },
  choice: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 24, lineHeight: 32 },
  hanging: { position: 'absolute', bottom: -19 },
  badge: {
    minWidth: height.touch,
    paddingHorizontal: space.s,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: Colors.bluebg,
    borderRadius: 13,
    backgroundColor: '#1D4361',
    textAlign: 'center',
    fontFamily: Fonts.medium,
    lineHeight: 22,
  },
});

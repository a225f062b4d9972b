import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { storyReactions, type Story } from '../../../services/feed';
import { useAction } from '../../../shell/act';
import { useUser } from '../../../store/store';
import { Gradient } from '../../../ui/Gradient';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { sayDone, sayFailed } from '../say';

interface Props {
  story: Story;
  isReplying: boolean; // the story waits meanwhile
  onReplying: (isReplying: boolean) => void;
}

const emojis = ['😀', '👍', '👏', '🔥', '🎉', '🤩'];

// An emoji or some words for a story's author. What is not sent stays in the field, and the story waits for another try.
export function StoryReply({ story, isReplying, onReplying }: Props) {
  const [texts, setTexts] = useState<Record<string, string>>({}); // by author: words reach whom they were meant for
  const field = useRef<TextInput>(null);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const insets = useSafeAreaInsets();
  const userId = useUser()?._id ?? '';
  const text = texts[story.userId] ?? '';
  const type = (typed: string) => setTexts(all => ({ ...all, [story.userId]: typed }));

  function stay() {
    clearTimeout(leaving.current);
    onReplying(true);
  }

  function leave() {
    field.current?.blur();
    clearTimeout(leaving.current);
    onReplying(false);
  }

  // In a browser the field loses the focus to the emoji that is being pressed.
  function leaveSoon() {
    leaving.current = setTimeout(() => onReplying(false), 250);
  }

  // Android's back key takes the keyboard and leaves the focus.
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, []);

  const reply = useAction(
    async (words: string) => {
      stay();
      const answer = await storyReactions(words, userId, story);
      if (answer.ok) setTexts(all => (all[story.userId] === words ? { ...all, [story.userId]: '' } : all));
      return answer;
    },
    {
      done() {
        leave();
        sayDone('Reaction send', 200);
      },
      failed: sayFailed,
    },
  );

  const isEmpty = text.trim() === '';
  const send = () => isEmpty || reply.run(text);
  const holding = { onFocus: stay, onPressIn: stay };

  return (
    <View pointerEvents="box-none" style={styles.place}>
      {isReplying && (
        <Pressable role="button" aria-label="Back to the story" dim={1} onPress={leave} style={styles.mask} />
      )}
      <View pointerEvents="none" style={styles.shade}>
        <Gradient down colors={['#00000000', '#000000CC']} />
      </View>
      {isReplying && (
        <View pointerEvents="box-none" style={styles.emojis}>
          {emojis.map(emoji => (
            <Pressable
              key={emoji}
              role="button"
              onPress={() => reply.run(emoji)}
              style={styles.emoji}
              {...holding}
            >
              <Text style={styles.sign}>{emoji}</Text>
            </Pressable>
          ))}
        </View>
      )}
      <View style={[styles.bar, { paddingBottom: insets.bottom + space.m }]}>
        <TextInput
          ref={field}
          aria-label="Type a message..."
          placeholder="Type a message..."
          placeholderTextColor={Colors.white}
          selectionColor={Colors.active}
          allowFontScaling={false}
          returnKeyType="send"
          submitBehavior="submit"
          blurOnSubmit={false}
          value={text}
          onChangeText={type}
          onFocus={stay}
          onBlur={leaveSoon}
          onSubmitEditing={send}
          style={styles.field}
        />
        <Touch height={22} disabled={isEmpty} aria-busy={reply.isRunning} onPress={send} {...holding}>
          <Text
            look="strong"
            tone={Colors.active}
            style={[styles.send, (isEmpty || reply.isRunning) && styles.off]}
          >
            Send
          </Text>
        </Touch>
      </View>
    </View>
  );
}

const glass = 'rgba(255, 255, 255, 0.22)';

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end', gap: space.xl },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: Colors.mask },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 140 },
  emojis: {
    alignSelf: 'center',
    width: 3 * 64 + 2 * space.xxl,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.xxl,
    rowGap: space.m,
  },
  emoji: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: glass,
  },
  sign: { fontSize: 36, lineHeight: 46 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: 10 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: glass,
    fontFamily: Fonts.regular,
    fontSize: 16,
    color: Colors.text,
    outlineStyle: 'none',
  } as object,
  send: { paddingHorizontal: space.m, fontFamily: Fonts.semiBold },
  off: { opacity: 0.6 },
});

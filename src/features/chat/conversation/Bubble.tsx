/*
 * Draws one message as a rounded box: an optional head, then its picture, its video, a player for
 * a video link found in the text, the words, and the caller's children at the bottom. Bubble reads
 * all of this from `said` at each render and keeps no state. Pictures and videos go through Shown,
 * which becomes a button once the caller passes `onView`, and hands the pressed medium back
 * through it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { firstLetters } from '../../../rules/cut';
import { videoIn } from '../../../rules/links';
import type { ChatMessage } from '../../../services/chat';
import { videoPlayer } from '../../../services/settings';
import { LinkedText } from '../../../shell/LinkedText';
import { goTo } from '../../../shell/navigate';
import { Gradient } from '../../../ui/Gradient';
import { Icon } from '../../../ui/Icon';
import type { Medium } from '../../../ui/layers/MediaViewer';
import { Photo } from '../../../ui/Photo';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import { VideoStill } from '../../../ui/VideoStill';
import { VideoFrame } from '../../../ui/VideoFrame';
import { deletedText, placeholderText } from '../thread/message';

interface Props {
  /**
   * Just these three fields are needed, so something that is not a full ChatMessage can be drawn
   * as well.
   */
  said: Pick<ChatMessage, 'text' | 'image' | 'video'>;
  isOwn: boolean;
  /**
   * Turns off the links in the words and the embedded player, so that a touch there counts for the
   * selection.
   */
  isSelecting?: boolean;
  head?: ReactNode;
  /**
   * Without it a picture or video is drawn but cannot be pressed or held.
   */
  onView?: (medium: Medium) => void;
  onHold?: () => void;
  children: ReactNode; // its last line
}

export function Bubble({ said, isOwn, isSelecting, head, onView, onHold, children }: Props) {
  const { text, image, video } = said;
  // Empty or absent text is never searched, and a falsy result simply means no embedded player.
  const linked = text && videoIn(text);
  // Media fill their frame and bring no width of their own, so a bubble with any gets a fixed one.
  // `wide` asks for 270, but `others` caps at 250, so a wide bubble measures 270 for the user and
  // 250 for someone else.
  const isWide = Boolean(image ?? video ?? linked);
  // The text has three outcomes: `deletedText` appears in italics beside an icon,
  // `placeholderText` is not drawn at all, and anything else becomes LinkedText. The comparison is
  // exact, so a stored text that differs by one letter from either constant shows up as ordinary
  // words.
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.others, isWide && styles.wide]}>
      {head}
      {image && <Shown kind="image" uri={image} text={text} onView={onView} onHold={onHold} />}
      {video && <Shown kind="video" uri={video} text={text} onView={onView} onHold={onHold} />}
      {linked && (
        <View pointerEvents={isSelecting ? 'none' : 'auto'} style={[styles.frame, styles.embedded]}>
          <VideoFrame address={videoPlayer + linked} onLink={address => goTo({ address })} onEnd={() => {}} />
        </View>
      )}
      {text === deletedText ? (
        <View style={styles.deleted}>
          <Icon name="prohibit" size={16} color={Colors.light_blueGrey} />
          <Text tone="second" style={[styles.words, styles.gone]}>
            {text}
          </Text>
        </View>
      ) : (
        text &&
        text !== placeholderText && (
          <LinkedText areLinksOff={isSelecting} style={styles.words}>
            {text}
          </LinkedText>
        )
      )}
      {children}
    </View>
  );
}

function Shown({
  kind,
  uri,
  text,
  onView,
  onHold,
}: Medium & Pick<Props, 'onView' | 'onHold'> & { text?: string }) {
  const medium =
    kind === 'image' ? (
      <Photo source={uri} fit="contain" style={StyleSheet.absoluteFill} />
    ) : (
      <>
        <VideoStill address={uri} fit="cover" />
        <Gradient down colors={['#00000000', '#0000004D', '#000000B3']} />
        <View style={styles.play}>
          <Icon name="play" filled />
        </View>
      </>
    );
  // The plain frame ignores `onHold` too, since nothing here listens for touches.
  if (!onView) return <View style={[styles.frame, styles.medium]}>{medium}</View>;
  // The label joins the kind with at most 40 letters of the text, as in "Picture: Hello". With no
  // text the empty part is filtered out, leaving "Picture" without a dangling colon. The long
  // press is passed on because this inner button takes the touch, and the row around it would not
  // notice the hold.
  return (
    <Pressable
      role="button"
      aria-label={[kind === 'image' ? 'Picture' : 'Video', firstLetters(text ?? '', 40)]
        .filter(Boolean)
        .join(': ')}
      onPress={() => onView({ kind, uri })}
      onLongPress={onHold}
      style={[styles.frame, styles.medium]}
    >
      {medium}
    </Pressable>
  );
}

/**
 * The negative margin of `frame` lets media reach further towards the bubble's edge than the words
 * do.
 */
const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    minHeight: 63,
    gap: space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: 15,
  },
  own: { maxWidth: 270, borderBottomRightRadius: 4, backgroundColor: '#FFFFFF40' },
  others: { maxWidth: 250, borderBottomLeftRadius: 4, backgroundColor: Colors.opwhite1 },
  wide: { width: 270 },
  words: { fontSize: 16, lineHeight: 22 },
  deleted: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  gone: { flexShrink: 1, fontFamily: Fonts.light, fontStyle: 'italic' },
  frame: {
    marginHorizontal: -space.xs,
    overflow: 'hidden',
    borderRadius: radius.field,
    backgroundColor: Colors.mask,
  },
  medium: { height: 350, alignItems: 'center', justifyContent: 'center' },
  embedded: { height: 180 },
  play: { padding: space.l, borderRadius: radius.round, backgroundColor: Colors.opwhite3 },
});

/*
 * Draws one stored message as a row: checkbox while selecting, author's face in groups, bubble
 * with time and reactions, and the button for reacting. The row holds no state; it reports
 * presses, holds and choices to the list, which passes back the new props. Nearly every touch goes
 * through `press` or `hold`, so that selecting mode overrides what a part would otherwise do.
 * System messages leave early as a Notice.
 */
import { StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../services/chat';
import { opensProfile } from '../../../shell/opens';
import { Checkbox } from '../../../ui/Checkbox';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import type { Medium } from '../../../ui/layers/MediaViewer';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { Face } from '../Face';
import { isDeleted, shortName } from '../thread/message';
import { Bubble } from './Bubble';
import { EmojiBar, ReactionBadge } from './Reactions';
import { gistOf, timeOf } from './rows';

interface Props {
  message: ChatMessage;
  isOwn: boolean;
  isGroup: boolean;
  /**
   * Three values count here: undefined means no selecting is going on, while false means it is and
   * this message is not ticked.
   */
  isSelected?: boolean; // told while messages are being selected
  isReacting: boolean;
  onSelect: (id: string) => void;
  onToggle: (id: string) => void;
  onReactTo: (id?: string) => void;
  onReact: (message: ChatMessage, emoji: string) => void;
  onReactions: (id: string) => void;
  onView: (medium: Medium) => void;
}

export function MessageRow(props: Props) {
  const { message, isOwn, isGroup, isSelected, isReacting, onToggle, onReactTo } = props;
  // A message without reactions may lack the field, so an empty list lets the length checks below
  // work.
  const { _id, text, user, reaction = [] } = message;
  if (message.system) return <Notice words={text ?? ''} />;

  const isSelecting = isSelected !== undefined;
  // In a chat of two the other side is already named at the top, and one's own messages need no
  // name.
  const showsAuthor = isGroup && !isOwn;
  // A short form of the message for spoken labels, so that "React" buttons of different rows can
  // be told apart.
  const gist = gistOf(message);

  // While selecting, a press on any part of it means the whole.
  function press(then?: () => void) {
    // Drops `then` altogether: a press on a picture ticks the message instead of opening the
    // viewer. Outside selecting, the open emoji bar closes first, whichever message it belongs to.
    if (isSelecting) return onToggle(_id);
    onReactTo(undefined);
    then?.();
  }

  // Adds rather than toggles, so holding a message that is already ticked leaves it ticked.
  function hold() {
    onReactTo(undefined);
    props.onSelect(_id);
  }

  // The row is not one accessible element, since that would hide the buttons inside it from a
  // screen reader. Pressing the smiley of the message whose bar is open passes undefined and
  // closes it; any other smiley moves the bar there. Smiley and bar are absent while selecting and
  // on deleted messages, and a deleted message also loses its check mark.
  return (
    <Pressable
      accessible={false}
      dim={1}
      onPress={() => press()}
      onLongPress={hold}
      style={[styles.row, reaction.length > 0 && styles.reacted]}
    >
      {isSelecting && (
        <Checkbox label={gist} isTicked={isSelected} onChange={() => onToggle(_id)}>
          {null}
        </Checkbox>
      )}
      <View style={[styles.line, isOwn && styles.ownLine]}>
        {showsAuthor && (
          <View style={styles.face}>
            <Face name={user.name} picture={user.avatar} size={40} />
          </View>
        )}
        <Bubble
          said={message}
          isOwn={isOwn}
          isSelecting={isSelecting}
          head={showsAuthor && <Author user={user} isSelecting={isSelecting} />}
          onView={medium => press(() => props.onView(medium))}
          onHold={hold}
        >
          <View style={styles.time}>
            <Text look="note" tone={isOwn ? 'first' : 'second'}>
              {timeOf(message.createdAt)}
            </Text>
            {isOwn && !isDeleted(message) && <Icon name="check" size={14} />}
          </View>
          {reaction.length > 0 && (
            <ReactionBadge
              reactions={reaction}
              of={gist}
              isOwn={isOwn}
              onPress={() => press(() => props.onReactions(_id))}
            />
          )}
        </Bubble>
        {!isSelecting && !isDeleted(message) && (
          <View style={styles.smiley}>
            <IconButton
              icon={rare.smiley}
              label={`React: ${gist}`}
              size={20}
              color={Colors.blueGrey}
              onPress={() => onReactTo(isReacting ? undefined : _id)}
            />
          </View>
        )}
      </View>
      {isReacting && !isSelecting && !isDeleted(message) && (
        <EmojiBar isOwn={isOwn} onChoose={emoji => props.onReact(message, emoji)} />
      )}
    </Pressable>
  );
}

/**
 * The small face and name at the head of a bubble, a link to the author's profile when there is
 * one.
 */
function Author({ user, isSelecting }: { user: ChatMessage['user']; isSelecting: boolean }) {
  // Without a handler while selecting, the name is no touch target of its own and the press
  // reaches the row.
  const open = isSelecting ? undefined : opensProfile(user._id);
  const name = (
    <View style={styles.author}>
      <Face name={user.name} picture={user.avatar} size={18} />
      <Text look="note" tone="second" lines={1}>
        {shortName(user.name)}
      </Text>
    </View>
  );
  return open ? (
    <Touch height={18} onPress={open}>
      {name}
    </Touch>
  ) : (
    name
  );
}

// A line that nobody wrote: a new day, who came, who left.
export const Notice = ({ words }: { words: string }) => (
  <Text look="note" tone="second" center style={styles.notice}>
    {words}
  </Text>
);

/**
 * `reacted` leaves 20 below the row for the badge, which hangs 19 below the bubble; less would let
 * it run into the next message. `ownLine` reverses the order, which puts the user's bubble on the
 * opposite side and its smiley on the inner one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, cursor: 'auto', userSelect: 'none' },
  reacted: { paddingBottom: 20 },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  ownLine: { flexDirection: 'row-reverse' },
  face: { alignSelf: 'flex-end' },
  smiley: { paddingHorizontal: space.xs },
  author: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: space.xs,
    marginTop: 'auto',
  },
  notice: {
    alignSelf: 'center',
    maxWidth: '90%',
    marginTop: space.s,
    marginBottom: space.m,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: Colors.opwhite,
  },
});

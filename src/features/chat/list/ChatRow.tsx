/*
 * Draws one conversation in the chat list, and the placeholder rows that can stand in its place.
 * What a row shows comes from the chat as the given user sees it: a face, a title, and one line of
 * preview words or an icon for a picture or video. The right end depends on two things, whether
 * chats are being selected and whether the user is a member. It holds a checkbox, the coach and
 * unread signs, a join button, or nothing. The row keeps no state of its own; presses go to the
 * caller's handlers, to a profile or to the joining hook.
 */
import { StyleSheet, View } from 'react-native';

import type { Conversation } from '../../../services/chat';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { opensProfile } from '../../../shell/opens';
import { Checkbox } from '../../../ui/Checkbox';
import { Icon } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, edge, Fonts, space } from '../../../ui/theme';
import { ViewAllButton } from '../../../ui/ViewAllButton';
import { isPublicGroup, partnerIn, pictureOf, previewOf, standingIn, titleOf } from '../chats';
import { Face } from '../Face';
import { useJoining } from '../useJoining';

interface Props {
  chat: Conversation;
  userId: string;
  isSelected?: boolean; // told while chats are being selected
  /**
   * Serves the checkbox as well as the row, so a tick and a press on the words take the same path
   * and the caller needs one handler for both.
   */
  onPress: () => void;
  onHold: () => void;
  /**
   * Used for groups alone; the face of a chat with one partner leads to that partner's profile
   * instead.
   */
  onEnlarge: () => void;
}

export function ChatRow({ chat, userId, isSelected, onPress, onHold, onEnlarge }: Props) {
  const title = titleOf(chat, userId);
  const preview = previewOf(chat);
  // Undefined and false differ here: undefined means no selecting is going on, false means it is
  // and this chat is not ticked. A test for truth would hide the checkbox of each unticked row.
  const isSelecting = isSelected !== undefined;
  const isMember = standingIn(chat, userId) === 'member';
  // Can come out empty when there is no profile to open, for example when no partner is found. The
  // render below then leaves out the separate face button. Selecting has no part in this, so the
  // face keeps its own action while chats are being ticked.
  const pressFace = chat.is_group ? onEnlarge : opensProfile(partnerIn(chat, userId)?._id);
  // Made once because it has two possible places: in a button of its own beside the main one, or,
  // with nothing to open, inside the main one, where pressing the face counts as pressing the row.
  const face = <Face name={title} picture={pictureOf(chat, userId)} />;

  return (
    <View style={styles.row}>
      {pressFace && (
        <Pressable
          role="button"
          aria-label={`${chat.is_group ? 'Picture' : 'Profile'} of ${title}`}
          onPress={pressFace}
          style={styles.face}
        >
          {face}
        </Pressable>
      )}
      <Pressable role="button" onPress={onPress} onLongPress={onHold} style={styles.main}>
        {!pressFace && <View style={styles.face}>{face}</View>}
        <View style={styles.words}>
          <Text look="strong" lines={1}>
            {title}
          </Text>
          {'words' in preview ? (
            <Text tone="second" lines={1}>
              {preview.words}
            </Text>
          ) : (
            <View role="img" aria-label={preview.medium === 'image' ? 'Picture' : 'Video'}>
              <Icon
                name={preview.medium === 'image' ? 'image' : rare['video-camera']}
                size={20}
                color={Colors.light_blueGrey}
              />
            </View>
          )}
        </View>
        {isMember && !isSelecting && <Signs chat={chat} />}
      </Pressable>
      {isSelecting ? (
        <View style={styles.end}>
          <Checkbox label={title} isTicked={isSelected} onChange={onPress}>
            {null}
          </Checkbox>
        </View>
      ) : (
        !isMember && isPublicGroup(chat) && <Join chat={chat} userId={userId} />
      )}
    </View>
  );
}

/**
 * Draws nothing at all for a chat that is neither a coach's nor unread, so the words get the full
 * width. A missing count is taken as 0: a coach chat without one shows the cap alone, and an
 * unread count of 3 without a coach shows just the badge.
 */
const Signs = ({ chat: { is_coach, unread_message: unread = 0 } }: Pick<Props, 'chat'>) =>
  (is_coach || unread > 0) && (
    <View style={[styles.end, styles.signs]}>
      {is_coach && (
        <View role="img" aria-label="Coach">
          <Icon name={rare['graduation-cap']} size={20} color={Colors.light_blueGrey} />
        </View>
      )}
      {unread > 0 && (
        <View role="img" aria-label={`${unread} unread`} style={styles.unread}>
          <Text look="note" tone={Colors.bluebg} style={styles.count}>
            {unread}
          </Text>
        </View>
      )}
    </View>
  );

/**
 * Shown by the row to those who are not members of a public group, and not while selecting.
 */
function Join({ chat, userId }: Pick<Props, 'chat' | 'userId'>) {
  const joining = useJoining();
  // The title also decides what is reported: join() below compares against this very text, so a
  // new wording has to be changed in both places.
  const title = standingIn(chat, userId) === 'left' ? 'Rejoin' : 'Join';

  function join() {
    // Coming back to a group that was left is not counted as a join; the joining itself runs the
    // same way for both.
    if (title === 'Join') sendCleverTapEvent('Join Group Clicked');
    joining.run(chat, userId);
  }

  return (
    <View style={styles.end}>
      <ViewAllButton title={title} of={chat.chatname} onPress={join} />
    </View>
  );
}

/**
 * The bars take their widths from the words column, which fills what the 50 wide face leaves free,
 * so 45% and 75% are shares of that column and not of the screen.
 */
export const ChatRowOutlines = () => (
  <Outlines count={6}>
    <View style={styles.outline}>
      <Outline width={50} height={50} />
      <View style={[styles.words, styles.lines]}>
        <Outline width="45%" />
        <Outline width="75%" />
      </View>
    </View>
  </Outlines>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 72, paddingHorizontal: edge },
  face: { marginRight: space.m },
  main: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', userSelect: 'none' },
  words: { flex: 1, gap: 2 },
  end: { marginLeft: space.m },
  signs: { alignItems: 'center', gap: space.xs, pointerEvents: 'none' }, // holding the row takes them away
  unread: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.active,
  },
  count: { fontFamily: Fonts.bold },
  outline: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: 60 },
  lines: { gap: space.m },
});

/*
 * Shows face and name at the top of a conversation and makes them pressable where there is
 * somewhere to go. The title, the destination and the user's standing are worked out first; one
 * piece of content is then drawn either inside a button or in a plain row of the same style.
 */
import { StyleSheet, View } from 'react-native';

import type { Conversation } from '../../../services/chat';
import { opens, opensProfile } from '../../../shell/opens';
import { Marquee } from '../../../ui/Marquee';
import { PageTitle } from '../../../ui/PageTitle';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { height, space } from '../../../ui/theme';
import { partnerIn, pictureOf, standingIn, titleOf } from '../chats';
import { Face } from '../Face';

interface Props {
  chat: Conversation;
  userId: string;
  isSupport: boolean;
}

// Whom the conversation is with. It leads those who are or were in it to the group's info, or to the partner's profile.
export function ConversationTitle({ chat, userId, isSupport }: Props) {
  // The fixed name stands in only while no partner is found in a support chat; otherwise the usual
  // title applies.
  const title = isSupport && !partnerIn(chat, userId) ? 'Quillo Support' : titleOf(chat, userId);
  const way = chat.is_group
    ? opens('ChatGroupProfile', { id: chat._id, data: chat, isSupport })
    : opensProfile(partnerIn(chat, userId)?._id);
  // Someone who has merely asked, or is a stranger, gets a title that does nothing when pressed.
  const open = ['member', 'left'].includes(standingIn(chat, userId)) ? way : undefined;

  // The key makes a new Marquee for each new title, so no scroll state carries over from the old
  // one. The hint needs both a group and a working press.
  const content = (
    <>
      <Face name={title} picture={pictureOf(chat, userId)} size={40} />
      <View style={styles.words}>
        <Marquee key={title}>
          <PageTitle look="heading" lines={1}>
            {title}
          </PageTitle>
        </Marquee>
        {chat.is_group && open && (
          <Text look="note" tone="second">
            tap here for group info
          </Text>
        )}
      </View>
    </>
  );
  if (!open) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable role="button" onPress={open} style={styles.row}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: height.touch },
  words: { flex: 1 },
});

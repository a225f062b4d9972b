import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../../rules/nameOf';
import type { Conversation, ConversationMember } from '../../../services/chat';
import { opens, opensProfile } from '../../../shell/opens';
import { Pill } from '../../../ui/Pill';
import { Pressable } from '../../../ui/Pressable';
import { Row } from '../../../ui/Row';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { levelOf, type Picks } from '../../players';
import { Face } from '../Face';

interface Props {
  member: ConversationMember;
  group: Conversation;
  userId: string;
  isSupport: boolean; // its administrator is no player then
  ticked?: Picks<ConversationMember>; // while members are chosen for removal
}

export function MemberRow({ member, group, userId, isSupport, ticked }: Props) {
  const isAdmin = member._id === group.group_admin;
  const isOwn = member._id === userId;
  const isPlayer = !(isSupport && isAdmin);
  const openProfile = isPlayer ? opensProfile(member._id) : undefined;
  const openInfo = isPlayer && isAdmin && !isOwn ? opens('ChatUserProfile', { data: member }) : undefined;
  const face = <Face name={member.firstname} picture={member.profile} />;

  return (
    <View style={styles.row}>
      {openProfile && (
        <Pressable role="button" aria-label={`Profile of ${nameOf(member)}`} onPress={openProfile}>
          {face}
        </Pressable>
      )}
      <View style={styles.rest}>
        <Row
          title={isOwn ? 'You' : nameOf(member)}
          left={!openProfile && face}
          note={
            <View style={styles.note}>
              {isPlayer && (
                <Text look="note" tone="third">
                  {levelOf(member) ?? 'Beginner'}
                </Text>
              )}
              {isAdmin && (
                <Pill fill={Colors.active} height={18}>
                  <Text look="note" tone={Colors.bluebg} style={styles.admin}>
                    Admin
                  </Text>
                </Pill>
              )}
            </View>
          }
          isPicked={ticked?.has(member)}
          onPress={ticked ? () => ticked.toggle(member) : openInfo}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  rest: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 18 },
  admin: { fontFamily: Fonts.semiBold },
});

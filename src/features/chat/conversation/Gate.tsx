/*
 * Tells someone outside a group how they can get in, and starts the joining. Standing and
 * `is_public` together choose the button's words, or a plain sentence where there is nothing to
 * press. A press hands over to the joining hook and leaves the screen at once.
 */
import { StyleSheet, View } from 'react-native';

import type { Conversation } from '../../../services/chat';
import { goBack } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, edge, space } from '../../../ui/theme';
import { standingIn } from '../chats';
import { useJoining } from '../useJoining';

// In the composer's place, for someone who is no member. The answer to a press comes as a toast over the screen before.
export function Gate({ chat, userId }: { chat: Conversation; userId: string }) {
  const joining = useJoining();
  const standing = standingIn(chat, userId);
  const hasLeft = standing === 'left';
  // Having left is tested first: someone who left a public group reads "Rejoin Group", not "Join
  // Group".
  const way = hasLeft ? 'Rejoin Group' : chat.is_public ? 'Join Group' : 'Request to Join';

  function join() {
    // Not awaited: the request is started first, then the screen closes while the answer is still
    // on its way.
    joining.run(chat, userId);
    goBack();
  }

  // Whoever left a private group gets the sentence without a button. The large icon and the
  // filling `alone` style are for those who never joined, as no messages stand above the gate for
  // them; after leaving, it stays a strip below the list.
  return (
    <View style={[styles.place, !hasLeft && styles.alone]}>
      {!hasLeft && (
        <View style={styles.picture}>
          <Icon name="users-three" size={96} color={Colors.blueGrey} />
        </View>
      )}
      {hasLeft && !chat.is_public ? (
        <Text tone="second" center>
          {"You can't send messages to this group because you're no longer a member."}
        </Text>
      ) : (
        <Button
          title={standing === 'asked' ? 'Requested' : way}
          disabled={standing === 'asked'}
          onPress={join}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: edge, paddingVertical: space.m },
  alone: { flex: 1 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

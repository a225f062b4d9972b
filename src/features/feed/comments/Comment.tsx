import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { convertTimestamp } from '../../../rules/convertTimestamp';
import type { PostComment } from '../../../services/feed';
import { opensProfile } from '../../../shell/opens';
import { Avatar } from '../../../ui/Avatar';
import { Icon } from '../../../ui/Icon';
import { Menu, type MenuHandle } from '../../../ui/layers/Menu';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { useNow } from '../../../ui/useNow';
import { faceOf } from '../author';

interface Props {
  comment: PostComment;
  onRemove?: (commentId: string) => void; // of one's own
}

// Its menu opens when it is held, and from the dots for those who can't hold it.
export function Comment({ comment: { commentId, userId, user, text, timestamp }, onRemove }: Props) {
  const menu = useRef<MenuHandle>(null);
  const face = faceOf(user);
  return (
    <View style={styles.comment}>
      <Touch label={`Profile of ${face.name}`} width={36} height={36} onPress={opensProfile(userId)}>
        <Avatar {...face} size={36} />
      </Touch>
      <View style={styles.said}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onLongPress={() => menu.current?.open()}
          style={styles.bubble}
        >
          <Text lines={1} style={styles.name}>
            {face.name}
          </Text>
          <Text>{text}</Text>
        </Pressable>
        <Text look="note" tone="third" style={styles.age}>
          {convertTimestamp(timestamp, useNow())}
        </Text>
      </View>
      {onRemove && commentId && (
        <View style={styles.more}>
          <Menu
            ref={menu}
            label={`More: ${text}`}
            choices={[{ title: 'Remove', icon: 'trash', onPress: () => onRemove(commentId) }]}
          >
            <Icon name="dots-three" color={Colors.blueGrey} />
          </Menu>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  comment: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m },
  said: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  bubble: {
    maxWidth: '100%',
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.card,
    backgroundColor: Colors.opwhite6,
  },
  name: { fontFamily: Fonts.semiBold },
  age: { marginLeft: space.m },
  more: { padding: 10 },
});

import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { convertTimestamp } from '../../../rules/convertTimestamp';
import { useAction } from '../../../shell/act';
import { opensProfile } from '../../../shell/opens';
import { useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { Icon } from '../../../ui/Icon';
import { Menu } from '../../../ui/layers/Menu';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, edge, Fonts, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { useNow } from '../../../ui/useNow';
import { Host } from '../host';
import { removePost } from '../posts/changes';
import { titleOf, type KnownPost } from '../posts/post';
import { sayDone, sayFailed } from '../say';
import { useFollow } from '../useFollow';

export function PostHeader({ post }: { post: KnownPost }) {
  const { userId, name, picture, location } = post;
  const isOwn = useUser()?._id === userId;
  const age = convertTimestamp(post.timestamp, useNow());
  return (
    <View style={styles.header}>
      <Touch
        label={`Profile of ${name}`}
        width={40}
        height={40}
        onPress={opensProfile(userId, post.isByClub)}
      >
        <Avatar name={name} picture={picture} size={40} />
      </Touch>
      <View style={styles.words}>
        <Text look="strong" lines={1}>
          {name}
        </Text>
        <View style={styles.facts}>
          {location.trim() !== '' && (
            <>
              <Text look="note" tone="second" lines={1} style={styles.place}>
                {location}
              </Text>
              <View style={styles.dot} />
            </>
          )}
          <Text look="note" tone="second" lines={1} style={styles.age}>
            {age}
          </Text>
        </View>
      </View>
      {isOwn ? <OwnMenu post={post} /> : <Follow post={post} />}
    </View>
  );
}

function OwnMenu({ post }: { post: KnownPost }) {
  const host = use(Host);
  const removal = useAction(() => removePost(post.postId), {
    done() {
      sayDone('Post has been removed');
      host.onDeleted?.();
    },
    failed: sayFailed,
  });
  if (removal.isRunning) return <Spinner />;
  return (
    <Menu
      label={`More: ${titleOf(post)}`}
      choices={[
        { title: 'Edit', icon: 'pencil-simple', onPress: () => host.open({ editor: post }) },
        { title: 'Delete', icon: 'trash', onPress: removal.run },
      ]}
    >
      <Icon name="dots-three" />
    </Menu>
  );
}

function Follow({ post: { userId, name } }: { post: KnownPost }) {
  const { isFollowed, isRunning, toggle } = useFollow(userId);
  if (isFollowed || !userId) return null;
  return (
    <Touch label={`Follow ${name}`} height={24} aria-busy={isRunning} onPress={toggle}>
      <View style={[styles.follow, isRunning && styles.busy]}>
        <Text look="note" tone={Colors.active} style={styles.medium}>
          Follow
        </Text>
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: 64, paddingHorizontal: edge },
  words: { flex: 1 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  place: { flexShrink: 1 },
  age: { flexShrink: 0 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.blueGrey },
  follow: {
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.active,
  },
  busy: { opacity: 0.5 },
  medium: { fontFamily: Fonts.medium },
});

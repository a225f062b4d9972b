import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { share } from '../../../shell/share';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { Host } from '../host';
import { toggleLike } from '../posts/changes';
import { useWish } from '../posts/knownPosts';
import { titleOf, type KnownPost } from '../posts/post';

// Each count has its room also while it is 0: the first like moves nothing.
export function PostFooter({ post, active }: { post: KnownPost; active: number }) {
  const { postId, likes, comments, media } = post;
  const host = use(Host);
  const isLiked = useWish(postId) ?? post.likedByMe;
  const title = titleOf(post);
  const openComments = () => host.open({ comments: postId });
  return (
    <View style={styles.bar}>
      <View style={styles.action}>
        <Touch
          label={`Like ${title}`}
          width={24}
          height={24}
          dim={0.5}
          aria-pressed={isLiked}
          onPress={() => toggleLike(postId)}
        >
          <Icon name="heart" filled={isLiked} color={isLiked ? Colors.active : Colors.white} />
        </Touch>
        <Count count={likes} of="like" title={title} onPress={() => host.open({ likes: postId })} />
      </View>
      <View style={styles.action}>
        <IconButton icon={rare['chat-circle']} label={`Comment on ${title}`} onPress={openComments} />
        <Count count={comments} of="comment" title={title} onPress={openComments} />
      </View>
      <IconButton icon="share-fat" label={`Share ${title}`} onPress={() => share('post', postId)} />
      <View aria-hidden style={styles.dots}>
        {media.length > 1 &&
          media.map((_, at) => <View key={at} style={[styles.dot, at === active && styles.active]} />)}
      </View>
    </View>
  );
}

interface CountProps {
  count: number;
  of: string;
  title: string;
  onPress: () => void;
}

const Count = ({ count, of, title, onPress }: CountProps) =>
  count > 0 && (
    <Pressable
      role="button"
      aria-label={`${count} ${of}${count > 1 ? 's' : ''}: ${title}`}
      onPress={onPress}
      style={styles.count}
    >
      <Text lines={1} style={styles.number}>
        {count}
      </Text>
    </Pressable>
  );

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 48 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minWidth: 84 },
  count: { minWidth: height.touch, height: height.touch, justifyContent: 'center' },
  number: { fontFamily: Fonts.medium },
  dots: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 6,
    rowGap: 2,
    flexWrap: 'wrap',
    marginLeft: space.l,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.opwhite2 },
  active: { width: 18, backgroundColor: Colors.active },
});

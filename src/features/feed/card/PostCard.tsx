/*
 * Draws one post as a card, looked up by its id: the header, its media, a video preview if
 * `previewOf` finds one, the footer, the words and the way to the comments. `active` ties the
 * parts together: `PostMedia` changes it through `onTurn` and `PostFooter` gets the same number,
 * so both are at the same medium. What the card opens is left to the host.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Outline } from '../../../ui/Outline';
import { Text } from '../../../ui/Text';
import { Colors, edge, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { Host } from '../host';
import { usePost } from '../posts/knownPosts';
import { titleOf } from '../posts/post';
import { previewOf } from './caption';
import { PostContent } from './PostContent';
import { PostFooter } from './PostFooter';
import { PostHeader } from './PostHeader';
import { PostMedia, VideoPreview } from './PostMedia';

// One post, from edge to edge of the window, within a `PostHost`.
export function PostCard({ postId }: { postId: string }) {
  const post = usePost(postId);
  const host = use(Host);
  const [active, setActive] = useState(0);
  // Stands below the hooks, since React needs the same hooks in the same order at each render,
  // also while the post is unknown.
  if (!post) return null;

  const preview = previewOf(post);
  // Decides where the words go: under the footer when something is pictured, above it when the
  // words are all there is. A preview counts as a picture even when the post has no media.
  const hasPicture = post.media.length > 0 || preview !== undefined;
  // A caption of nothing but blanks gives `false`, which React draws as nothing in either
  // position.
  const words = post.caption.trim() !== '' && <PostContent post={post} />;
  return (
    <View role="article" aria-label={titleOf(post)} style={styles.card}>
      <PostHeader post={post} />
      {post.media.length > 0 && <PostMedia post={post} active={active} onTurn={setActive} />}
      {preview && <VideoPreview post={post} video={preview} />}
      <View style={styles.below}>
        {!hasPicture && words}
        <PostFooter post={post} active={active} />
        {hasPicture && words}
        {post.comments > 0 && (
          <Touch
            label={`View All Comments: ${titleOf(post)}`}
            height={24}
            onPress={() => host.open({ comments: postId })}
            style={styles.all}
          >
            <Text tone="third" style={styles.line}>
              View All Comments
            </Text>
          </Touch>
        )}
      </View>
    </View>
  );
}

/**
 * Has the shape of a card with a medium: an author row of 64 and a block of 292, so 356 in height.
 */
export const PostOutline = () => (
  <View role="progressbar" aria-label="Loading">
    <View style={styles.author}>
      <Outline width={40} height={40} />
      <Outline width="40%" />
    </View>
    <Outline height={292} round={0} />
  </View>
);

/**
 * The 24 in `line` equals the `height` given to the comments link, so the two have to change
 * together.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: space.m, borderBottomWidth: 1, borderBottomColor: Colors.line },
  below: { paddingHorizontal: edge },
  all: { alignSelf: 'flex-start' },
  line: { lineHeight: 24 },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: 64, paddingHorizontal: edge },
});

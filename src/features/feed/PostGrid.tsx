/*
 * Draws one line of a grid of posts, and the outline that stands there while loading. Both walk
 * the same `places`, so they share columns and height. A line carries only ids: each `Tile` looks
 * up its own post and decides from the first two media what to show, which mark to add and what to
 * do without any.
 */
import { StyleSheet, View } from 'react-native';

import { opens } from '../../shell/opens';
import { Icon } from '../../ui/Icon';
import { rare } from '../../ui/icons/rare';
import { Outline } from '../../ui/Outline';
import { Photo } from '../../ui/Photo';
import { Pressable } from '../../ui/Pressable';
import { Text } from '../../ui/Text';
import { Colors, Fonts, space } from '../../ui/theme';
import { VideoStill } from '../../ui/VideoStill';
import { usePost } from './posts/knownPosts';
import { columns } from './posts/lists';
import { titleOf } from './posts/post';

interface Props {
  line: string[]; // a row of `usePostGrid`; `line.join()` is its id
  withoutMedia?: 'letter' | 'notice'; // what the tile of a post that is only words shows
}

/**
 * Used by the places and the outline alike, so the lines don't change height when posts arrive.
 */
const tileHeight = 150;
/**
 * The indexes from 0, so three columns would give [0, 1, 2]. Walking these and not `line` leaves
 * empty places in a short line; otherwise a single tile would stretch over the full width.
 */
const places = [...Array(columns).keys()];

// One line of a grid of posts, for a list with gap={0}.
export const PostGrid = ({ line, withoutMedia = 'letter' }: Props) => (
  <View style={styles.line}>
    {places.map(at => (
      <View key={line[at] ?? at} style={styles.place}>
        {line[at] && <Tile postId={line[at]} withoutMedia={withoutMedia} />}
      </View>
    ))}
  </View>
);

export const PostGridOutline = () => (
  <View role="progressbar" aria-label="Loading" style={styles.line}>
    {places.map(at => (
      <View key={at} style={styles.place}>
        <Outline height={tileHeight} round={0} />
      </View>
    ))}
  </View>
);

function Tile({ postId, withoutMedia }: Pick<Props, 'withoutMedia'> & { postId: string }) {
  const post = usePost(postId);
  // The place around the tile has its own height, so an unknown post leaves a gap and its
  // neighbours don't move.
  if (!post) return null;
  // Only the first medium is drawn; the second just tells that there are more.
  const [first, second] = post.media;
  // Destructuring a string takes a whole code point, so an emoji at the start isn't cut in half. A
  // blank caption gives an empty letter.
  const [letter = ''] = post.caption.trim();
  // A leading video decides before the number of media does: a video and an image get the film
  // strip, two images get `images`, and one image gets no mark.
  const mark = first?.kind === 'video' ? rare['film-strip'] : second && rare.images;
  return (
    <Pressable
      role="button"
      aria-label={titleOf(post)}
      onPress={opens('postdetail', { id: postId })}
      style={styles.tile}
    >
      {first?.kind === 'video' && <VideoStill address={first.uri} fit="cover" />}
      {first?.kind === 'image' && <Photo source={first.uri} style={StyleSheet.absoluteFill} />}
      {!first && (
        <Text aria-hidden center tone="second" style={withoutMedia === 'letter' && styles.letter}>
          {withoutMedia === 'letter' ? letter.toUpperCase() : 'Image\nnot\navailable'}
        </Text>
      )}
      {mark && (
        <View style={styles.mark}>
          <Icon name={mark} size={16} filled />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 2, paddingBottom: 2 },
  place: { flex: 1, height: tileHeight },
  tile: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: Colors.card },
  letter: { fontFamily: Fonts.bold, fontSize: 64, lineHeight: 80 },
  mark: {
    position: 'absolute',
    top: space.s,
    right: space.s,
    padding: space.xs,
    borderRadius: space.s,
    backgroundColor: Colors.mask,
  },
});

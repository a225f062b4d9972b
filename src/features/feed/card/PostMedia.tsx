import { use, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { DEEPLINK_ENDPOINT, videoStills } from '../../../services/settings';
import { opens } from '../../../shell/opens';
import { Carousel } from '../../../ui/Carousel';
import { Gradient } from '../../../ui/Gradient';
import { Icon } from '../../../ui/Icon';
import { Photo } from '../../../ui/Photo';
import { Colors, radius } from '../../../ui/theme';
import { VideoStill } from '../../../ui/VideoStill';
import { Host } from '../host';
import { titleOf, type KnownPost } from '../posts/post';
import { matchIn } from './caption';
import { Likeable } from './Likeable';

interface Props {
  post: KnownPost;
  active: number;
  onTurn: (active: number) => void;
}

const [lowest, highest] = [240, 480];

// Width to height, by address: a card that comes back has its height at once.
const ratios = new Map<string, number>();
const remember = (uri: string, ratio: number) => ratios.set(uri, ratio);

// The first medium gives the height, so that turning moves nothing. Only the one in sight and its neighbours load.
export function PostMedia({ post, active, onTurn }: Props) {
  const { media } = post;
  const host = use(Host);
  const { width } = useWindowDimensions();
  const [ratio, setRatio] = useState(() => ratios.get(media[0]?.uri ?? '') ?? 1);
  const height = media[0]?.kind === 'video' ? highest : Math.min(Math.max(width / ratio, lowest), highest);
  const match = matchIn(post.caption, DEEPLINK_ENDPOINT);

  function measured(uri: string, size: { width: number; height: number }) {
    if (!(size.width > 0 && size.height > 0)) return;
    remember(uri, size.width / size.height);
    if (uri === media[0]?.uri) setRatio(size.width / size.height);
  }

  function slide(at: number, isCopy: boolean) {
    const medium = media[at];
    const away = Math.abs(at - active);
    if (!medium || Math.min(away, media.length - away) > 1) return null;
    const { kind, uri } = medium;
    const name = `${at + 1} of ${media.length}: ${titleOf(post)}`;
    const isHidden = isCopy || at !== active;
    return kind === 'video' ? (
      <Likeable
        post={post}
        label={`Play video ${name}`}
        isHidden={isHidden}
        onTap={() => host.open({ video: medium })}
        style={{ height }}
      >
        {!isCopy && <VideoStill address={uri} fit="cover" />}
        <Gradient down colors={['#00000000', '#000000B3']} />
        <PlayMark />
      </Likeable>
    ) : (
      <Likeable
        post={post}
        label={match ? `Open the match of ${titleOf(post)}` : `Picture ${name}`}
        isHidden={isHidden}
        onTap={match ? opens('MatchDetails', { id: match }) : undefined}
        style={{ height }}
      >
        <Photo
          source={uri}
          fit="contain"
          onShown={size => measured(uri, size)}
          style={StyleSheet.absoluteFill}
        />
      </Likeable>
    );
  }

  return (
    <View style={[styles.media, { height }]}>
      {media.length > 1 ? (
        <Carousel count={media.length} width={width} slide={slide} onTurn={onTurn} />
      ) : (
        slide(0, false)
      )}
    </View>
  );
}

export function VideoPreview({ post, video }: { post: KnownPost; video: string }) {
  const host = use(Host);
  return (
    <View style={[styles.media, styles.preview]}>
      <Photo source={`${videoStills}/vi/${video}/maxresdefault.jpg`} style={StyleSheet.absoluteFill} />
      <View style={styles.dark} />
      <Likeable
        post={post}
        label={`Play the video of ${titleOf(post)}`}
        onTap={() => host.open({ linkedVideo: video })}
      >
        <PlayMark />
      </Likeable>
    </View>
  );
}

const PlayMark = () => (
  <View style={styles.play}>
    <Icon name="play" filled />
  </View>
);

const styles = StyleSheet.create({
  media: { backgroundColor: Colors.opwhite },
  preview: { height: lowest, alignItems: 'center', justifyContent: 'center' },
  dark: { ...StyleSheet.absoluteFill, backgroundColor: Colors.mask },
  play: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite2,
  },
});

/*
 * Shows whose profile is open: the picture in its story ring, the name, the place, and a last row
 * that ends in the share icon. The stories are asked for by id, and their number decides what a
 * press on the picture does. Until an answer with at least one story is there, the press enlarges
 * the picture; from then on it opens the player.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getUserStories } from '../../../services/profiles';
import { useServiceQuery } from '../../../shell/load';
import { IconButton } from '../../../ui/IconButton';
import { EnlargeProfile } from '../../../ui/layers/EnlargeProfile';
import { useLayer } from '../../../ui/layers/useLayer';
import { Text } from '../../../ui/Text';
import { Fonts, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { StoryPlayer, StoryRing } from '../../feed';

interface Props {
  id: string;
  name: string;
  title?: string; // the name as it is written here; the page's title speaks it whole
  picture?: string;
  place: string;
  onShare: () => void;
  children?: ReactNode; // before the share icon
}

// Whose profile it is. The picture opens the account's stories, or else itself.
export function Portrait({ id, name, title = name, picture, place, onShare, children }: Props) {
  const { data } = useServiceQuery(getUserStories, [id]);
  // Anything but an array, such as undefined, counts as no stories, so the length below can be
  // read in any case.
  const stories = Array.isArray(data) ? data : [];
  // Two layers with separate open states. Both stay mounted, and hasStories only picks which of
  // them the press opens and what the label says.
  const player = useLayer();
  const enlarged = useLayer();
  const hasStories = stories.length > 0;
  return (
    <View style={styles.portrait}>
      <Touch
        label={`${hasStories ? 'Stories' : 'Photo'} of ${name}`}
        onPress={hasStories ? player.open : enlarged.open}
      >
        <StoryRing stories={stories} name={name} picture={picture} />
      </Touch>
      <View style={styles.words}>
        <Text aria-hidden look="title" lines={2} style={styles.name}>
          {title}
        </Text>
        <Text tone="second" lines={1} style={styles.place}>
          {place}
        </Text>
        <View style={styles.last}>
          {children}
          <IconButton icon="share-fat" label="Share this profile" size={20} onPress={onShare} />
        </View>
      </View>
      <StoryPlayer isOpen={player.isOpen} lists={[stories]} rests onClose={player.close} />
      <EnlargeProfile isOpen={enlarged.isOpen} name={name} picture={picture} onClose={enlarged.close} />
    </View>
  );
}

/**
 * The heights are held on purpose: place keeps 20 even when its text is empty, and the last row is
 * 28 high with or without children, so neither moves the rest when it fills.
 */
const styles = StyleSheet.create({
  portrait: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  name: { fontSize: 22, lineHeight: 28, textTransform: 'capitalize' },
  place: { minHeight: 20, fontFamily: Fonts.light, textTransform: 'capitalize' },
  last: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: 28, marginTop: space.s },
});

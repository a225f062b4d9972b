/*
 * Draws the picked media as a wrapping row of square tiles: a still under a play icon for a video,
 * a photo for everything else. It keeps no list of its own. A tile's remove button hands the
 * parent a copy without that medium, and the tile goes once the parent passes the shorter list
 * back.
 */
import { StyleSheet, View } from 'react-native';

import type { PickedMedium } from '../../../platform/media';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Photo } from '../../../ui/Photo';
import { Colors, space } from '../../../ui/theme';
import { VideoStill } from '../../../ui/VideoStill';

interface Props {
  media: PickedMedium[];
  onChange: (left: PickedMedium[]) => void;
}

/**
 * An empty list gives `false`, which React draws as nothing.
 */
export const PickedMedia = ({ media, onChange }: Props) =>
  media.length > 0 && (
    <View style={styles.grid}>
      {media.map(({ id, kind, uri }, at) => (
        <View key={id} style={styles.tile}>
          {kind === 'video' ? (
            <VideoStill address={uri} fit="cover" />
          ) : (
            <Photo source={uri} style={StyleSheet.absoluteFill} />
          )}
          {kind === 'video' && (
            <View>
              <Icon name="play" filled />
            </View>
          )}
          <View style={styles.remove}>
            <IconButton
              icon="x"
              label={`Remove ${kind === 'video' ? 'video' : 'picture'} ${at + 1}`}
              look="round"
              size={24}
              onPress={() => onChange(media.filter(other => other.id !== id))}
            />
          </View>
        </View>
      ))}
    </View>
  );

/**
 * The remove button's backing has a radius of 12, half the button's size of 24, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  tile: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.white,
  },
  remove: {
    position: 'absolute',
    top: space.xs,
    right: space.xs,
    borderRadius: 12,
    backgroundColor: Colors.blur,
  },
});

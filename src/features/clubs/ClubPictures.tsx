import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Facility } from '../../services/clubs';
import { Carousel } from '../../ui/Carousel';
import { Picture } from '../../ui/Picture';
import { Pressable } from '../../ui/Pressable';
import { Colors, space } from '../../ui/theme';
import { pictureOf } from './club';

interface Props {
  club: Facility;
  width: number;
  height: number;
  pace: number; // milliseconds until the next picture
  dotsUnder?: boolean; // otherwise over the picture
  onPress?: () => void; // of a picture in a gallery
}

// A club's gallery; without one, its only picture.
export function ClubPictures({ club, width, height, pace, dotsUnder, onPress }: Props) {
  const gallery = club.facility_images ?? [];
  const [shown, setShown] = useState(0);

  if (gallery.length < 2) {
    return <Picture source={gallery[0] ?? pictureOf(club)} width={width} height={height} />;
  }
  return (
    <View>
      <Carousel
        count={gallery.length}
        width={width}
        pace={pace}
        onTurn={setShown}
        slide={index => (
          <Pressable tabIndex={-1} aria-hidden disabled={!onPress} onPress={onPress}>
            <Picture source={gallery[index]} width={width} height={height} />
          </Pressable>
        )}
      />
      <View aria-hidden style={[styles.dots, !dotsUnder && styles.over]}>
        {gallery.map((_address, index) => (
          <View key={index} style={[styles.dot, index === shown && styles.shown]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.s, paddingTop: space.m },
  over: { position: 'absolute', bottom: space.m, left: 0, right: 0, pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.opwhite3 },
  shown: { width: 18, backgroundColor: Colors.active },
});

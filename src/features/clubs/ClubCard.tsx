/*
 * Draws one club as a card: its pictures with a badge and the favourite heart laid over them, and
 * below these the name, city, distance and sports. A press on the card reports the choice and then
 * hands over to the caller's onOpen, so the card itself knows nothing of navigation.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Facility } from '../../services/clubs';
import { Card, CardTitle } from '../../ui/Card';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { distanceText, isBookable } from './club';
import { clubEvent } from './clubEvent';
import { ClubPictures } from './ClubPictures';
import { FavouriteHeart } from './FavouriteHeart';
import { SportMarks } from './SportMarks';

interface Props {
  club: Facility;
  onOpen: () => void;
}

/**
 * Shared with the loading outline in BookCourt, so that the placeholder's picture is as high as
 * the real one.
 */
export const cardPictureHeight = 170;

export function ClubCard({ club, onOpen }: Props) {
  // Follows the window, so the pictures get a new width when it turns or is resized: 400 wide
  // gives 360.
  const { width } = useWindowDimensions();
  const now = new Date(useNow());
  const choose = () => {
    clubEvent('Court Selection Button', club);
    onOpen();
  };
  return (
    <Card flush hasButtons onPress={choose}>
      <ClubPictures club={club} width={width * 0.9} height={cardPictureHeight} pace={5000} onPress={onOpen} />
      <View style={styles.over}>
        <View style={styles.badge}>
          <Text look="note" style={styles.state}>
            {isBookable(club, now) ? 'Bookable ' : 'Coming Soon'}
          </Text>
        </View>
        <FavouriteHeart club={club} onPress={() => clubEvent('Court Like Button', club)} />
      </View>
      <CardTitle>
        <View style={styles.words}>
          <Text look="strong" lines={1}>
            {club.name}
          </Text>
          <View style={styles.facts}>
            <Text tone="second" lines={2} style={styles.place}>
              {club.city} ({distanceText(club)})
            </Text>
            <SportMarks club={club} />
          </View>
        </View>
      </CardTitle>
    </Card>
  );
}

/**
 * The row lies over the pictures from edge to edge. With box-none it takes no touches itself, so
 * those between badge and heart reach the pictures, while the heart can still be pressed.
 */
const styles = StyleSheet.create({
  over: {
    position: 'absolute',
    top: space.m,
    left: space.m,
    right: space.m,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  badge: {
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: Colors.DarkBlur,
  },
  state: { fontFamily: Fonts.medium },
  words: { gap: space.xs, padding: space.m },
  facts: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  place: { flex: 1 },
});

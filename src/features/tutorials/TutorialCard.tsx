/*
 * Draws one tutorial as a card that can be pressed, and an outline of the same shape for the time
 * of loading. Both use the same card style and picture size, so the rows keep their places when
 * the real ones come. A press leads to one of two screens, depending on what the tutorial's
 * address is.
 */
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import type { Tutorial } from '../../services/homeContent';
import { navigateToScreen } from '../../shell/navigate';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { Outline } from '../../ui/Outline';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { whenOnline } from '../pages';
import { articleOf } from './tutorials';

/**
 * Shared by the picture and its outline; changing it in one place only would make the list jump.
 */
const side = 80;

export function TutorialCard({ tutorial }: { tutorial: Tutorial }) {
  const { title, category, sport_type, thumbnail_image } = tutorial;

  // An article opens in the reading screen by its link, and only through whenOnline, as its page
  // comes from the web. Anything else goes to the player's screen with the whole tutorial, which
  // can be played before the list there has loaded.
  function open() {
    const link = articleOf(tutorial);
    if (link) whenOnline(() => navigateToScreen('howtoRead', { title, link }));
    else navigateToScreen('TrainingDetail', { selectedTutorial: tutorial });
  }

  return (
    <Card flush onPress={open} style={styles.card}>
      <View>
        <Picture
          source={thumbnail_image}
          art="padel-court"
          width={side}
          height={side}
          round={radius.button}
        />
        <View style={styles.veil}>
          <View style={styles.play}>
            <Icon name="play" filled size={16} />
          </View>
        </View>
      </View>
      <View style={styles.words}>
        <Text look="strong" lines={2}>
          {title}
        </Text>
        <Text look="note" tone="second" lines={1}>
          {category}
        </Text>
        <View style={styles.sport}>
          <Icon name={sportOf(sport_type).icon} size={12} color={Colors.light_blueGrey} />
          <Text look="note" tone="second" style={styles.name}>
            {sport_type}
          </Text>
        </View>
      </View>
    </Card>
  );
}

export const TutorialOutline = () => (
  <Card flush style={styles.card}>
    <Outline width={side} height={side} round={radius.button} />
    <View style={[styles.words, styles.lines]}>
      <Outline width="70%" />
      <Outline width="40%" />
      <Outline width="25%" />
    </View>
  </Card>
);

/**
 * The veil fills the inner View that holds just the picture, so it has the same rounding and
 * leaves the words clear. Its last two digits, 40, are the opacity: 64 of 255, about a quarter.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.s },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
    backgroundColor: '#051B2C40',
  },
  play: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite3,
  },
  words: { flex: 1 },
  lines: { gap: space.s },
  name: { textTransform: 'capitalize' },
  sport: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});

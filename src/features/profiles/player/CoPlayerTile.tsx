/*
 * Draws a person as a pressable card of fixed size: a photo at the top, a fade into the card's
 * colour, and the name with a line per skill at the bottom. The three overlap and later ones cover
 * earlier ones, so the words must stay last.
 */
import { StyleSheet, View } from 'react-native';

import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import { told } from '../../../rules/told';
import type { Person } from '../../../services/accounts';
import { Card } from '../../../ui/Card';
import { Gradient } from '../../../ui/Gradient';
import { Icon } from '../../../ui/Icon';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { ratingText } from '../words';
import { formatOf } from './RatingChips';

/**
 * The strip of these tiles and its outline take their measures from here too.
 */
export const coPlayerSize = { width: 120, height: 168 };

export function CoPlayerTile({ person, onPress }: { person: Person; onPress: () => void }) {
  // Without skill_level_new the tile shows the name alone.
  const { profile_url, skill_level_new: skills = [] } = person;
  // The fade starts from the card's own colour with 00 added as its alpha, which needs Colors.card
  // to be a hex colour of six digits.
  return (
    <Card flush onPress={onPress} style={[coPlayerSize, styles.tile]}>
      <Picture source={told(profile_url)} art="avatar" width="100%" height={136} style={styles.photo} />
      <View style={styles.fade}>
        <Gradient down colors={[`${Colors.card}00`, Colors.card, Colors.card]} />
      </View>
      <View style={styles.words}>
        <Text lines={1} style={styles.name}>
          {cut(nameOf(person), 16) || 'Player'}
        </Text>
        {skills.map((skill, at) => (
          <View key={at} style={styles.skill}>
            <Icon name={formatOf(skill).icon} size={14} />
            <Text look="note">[{ratingText(skill.rating)}]</Text>
            <Text look="note" tone="second" lines={1} style={styles.sport}>
              {skill.sport_type}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * The photo reaches down to 136 and the fade begins at 60, so the lower 76 of the photo are
 * covered. The words are at least 64 high at the bottom of 168, so they start near 104 or higher,
 * over the fade.
 */
const styles = StyleSheet.create({
  tile: { justifyContent: 'flex-end' },
  photo: { position: 'absolute', top: 0 },
  fade: { position: 'absolute', top: 60, left: 0, right: 0, height: 128 },
  words: { minHeight: 64, paddingHorizontal: space.s, paddingBottom: space.xs },
  name: { fontFamily: Fonts.medium, textTransform: 'capitalize' },
  skill: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  sport: { flexShrink: 1 },
});

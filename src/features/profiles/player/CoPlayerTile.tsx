import { StyleSheet, View } from 'react-native';

import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import { getUserSkillLevelRatingByGame } from '../../../rules/skills';
import { sportOf } from '../../../rules/sports';
import { told } from '../../../rules/told';
import type { Person } from '../../../services/accounts';
import { Card } from '../../../ui/Card';
import { Gradient } from '../../../ui/Gradient';
import { Icon } from '../../../ui/Icon';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, space } from '../../../ui/theme';
import { ratingText } from '../words';

export const coPlayerSize = { width: 120, height: 168 };

export function CoPlayerTile({ person, onPress }: { person: Person; onPress: () => void }) {
  const { profile_url, skill_level_new: skills = [] } = person;
  const sports = [...new Set(skills.map(({ sport_type }) => sport_type))];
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
        <View style={styles.skills}>
          {sports.map((sport, at) => (
            <View key={at}>
              <View style={styles.rating}>
                <Icon name={sportOf(sport).icon} size={14} />
                <Text look="note">[{ratingText(getUserSkillLevelRatingByGame(sport, skills)?.rating)}]</Text>
              </View>
              <Text look="note" tone="second" lines={1}>
                {sport}
              </Text>
            </View>
          ))}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: { justifyContent: 'flex-end' },
  photo: { position: 'absolute', top: 0 },
  fade: { position: 'absolute', top: 60, left: 0, right: 0, height: 128 },
  words: { gap: 2, height: 64, paddingHorizontal: space.s },
  name: { fontFamily: Fonts.medium, textTransform: 'capitalize' },
  skills: { flexDirection: 'row', gap: space.xs },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});

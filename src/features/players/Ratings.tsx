/*
 * Shows a player's rating beside the icon of each sport, or of the one sport asked for. The
 * ratings are looked up by sport in the player's skill_level_new.
 */
import { StyleSheet, View } from 'react-native';

import { getUserSkillLevelRatingByGame } from '../../rules/skills';
import { sportOf, sports } from '../../rules/sports';
import type { Player } from '../../services/players';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';

interface Props {
  player: Player;
  sport?: string; // both unless told
}

export function Ratings({ player, sport }: Props) {
  return (
    <View style={styles.ratings}>
      {(sport ? [sport] : sports.map(({ value }) => value)).map(one => {
        // A missing rating, or one that is no number, becomes 0 and shows as "0.0"; a 4 shows as
        // "4.0".
        const rating = (
          Number(getUserSkillLevelRatingByGame(one, player.skill_level_new)?.rating) || 0
        ).toFixed(1);
        // The icon alone doesn't name the sport to a screen reader, so the label joins it with the
        // number.
        return (
          <View key={one} accessible role="img" aria-label={`${one} ${rating}`} style={styles.rating}>
            <Icon name={sportOf(one).icon} size={14} />
            <Text look="note" tone="second">
              {rating}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  ratings: { flexDirection: 'row', gap: space.m },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});

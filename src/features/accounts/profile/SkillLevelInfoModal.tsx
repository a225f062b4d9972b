/*
 * Lets the user choose another level for one sport from the scale of ratings. The scale is asked
 * for without naming a sport, then narrowed and sorted by `levelsOf` and drawn as a group of radio
 * cards. A press remembers the card and runs the save, which shows the service's message and
 * closes the sheet when it succeeds. Which card is marked follows the `current` prop, not the
 * press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isSport, knownSport } from '../../../rules/sports';
import {
  getSkillLevelRatingList,
  updateUserNewSkills,
  type SkillLevelRating,
  type UserSkillLevel,
} from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { Loaded } from '../../../shell/Loaded';
import { useServiceQuery } from '../../../shell/load';
import { successToast } from '../../../shell/toast';
import type { LayerProps } from '../../../ui/layers/Layer';
import { Sheet } from '../../../ui/layers/Sheet';
import { Outlines } from '../../../ui/Outlines';
import { Pressable } from '../../../ui/Pressable';
import { RatingBadge } from '../../../ui/RatingBadge';
import { SkillLevelV2 } from '../../../ui/SkillLevelV2';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { loadLevels } from './loadLevels';

interface Props extends LayerProps {
  userId: string;
  current: UserSkillLevel; // the one that is being changed
}

// All levels of a sport. The one that is picked is the user's from then on.
export function SkillLevelInfoModal({ isOpen, onClose, userId, current }: Props) {
  // Decides which card shows the spinner. It is compared by identity with the rows of the loaded
  // scale, which works because `filter` makes a new array but keeps the same objects.
  const [picked, setPicked] = useState<SkillLevelRating>();
  const scale = useServiceQuery(getSkillLevelRatingList, []);

  // `single` is sent only for a sport that rates singles apart, and then as a strict boolean: if
  // `current.single` is undefined, false goes out. For other sports, or one that `knownSport`
  // doesn't find, the spread adds no key at all. `changes` names this user's levels, which
  // `SkillSection` reads through the same loader.
  const save = useAction(
    ({ rating, skill_level, sport_type }: SkillLevelRating) =>
      updateUserNewSkills(userId, {
        rating,
        skill_level,
        sport_type,
        ...(knownSport(sport_type)?.ratesSinglesApart && { single: current.single === true }),
      }),
    {
      changes: [keyOf(loadLevels, userId)],
      done(message) {
        successToast(message);
        // `onClose` is optional here, hence the guarded call.
        onClose?.();
      },
    },
  );

  return (
    <Sheet isOpen={isOpen} onClose={onClose} title="Skill Levels" height={0.9} hasCloseIcon>
      <Loaded of={scale} name="The levels" outline={<Outlines count={5} />}>
        {levels => (
          <View role="radiogroup" aria-label="Skill Levels" style={styles.levels}>
            {levelsOf(current.sport_type, levels).map(level => (
              <Level
                key={level.rating}
                level={level}
                isCurrent={level.rating === current.rating}
                isSaving={save.isRunning && level === picked}
                onPress={() => {
                  // While a save is running `picked` stays as it is, so the spinner keeps to the
                  // card that started it. With 3 being saved, a press on 4 leaves the spinner on
                  // 3.
                  if (!save.isRunning) setPicked(level);
                  save.run(level);
                }}
              />
            ))}
          </View>
        )}
      </Loaded>
    </Sheet>
  );
}

/**
 * `sort` works in place, but on the fresh array from `filter`, so the loaded scale keeps its
 * order. The comparison is numeric: 10, 2.5, 3 becomes 2.5, 3, 10. The rating is also the key of
 * the card, so it must be unique within a sport.
 */
const levelsOf = (sport: string, levels: SkillLevelRating[]) =>
  levels
    .filter(({ sport_type }) => isSport(sport_type, sport))
    .sort((one, other) => one.rating - other.rating);

interface LevelProps {
  level: SkillLevelRating;
  /**
   * Found by rating alone; the name of the level plays no part.
   */
  isCurrent: boolean;
  isSaving: boolean;
  onPress: () => void;
}

/**
 * While saving, the spinner takes the place of the radio mark. Both are 22 wide, so the words
 * beside them keep their width.
 */
const Level = ({ level: { rating, skill_level, description }, isCurrent, isSaving, onPress }: LevelProps) => (
  <Pressable
    role="radio"
    aria-checked={isCurrent}
    onPress={onPress}
    style={[styles.card, isCurrent && styles.current]}
  >
    <View style={styles.words}>
      <View style={styles.level}>
        <RatingBadge rating={rating} />
        <SkillLevelV2 skill={skill_level} />
      </View>
      <Text tone="second">{description}</Text>
    </View>
    {isSaving ? (
      <Spinner size={22} />
    ) : (
      <View style={[styles.radio, isCurrent && styles.chosen]}>
        {isCurrent && <View style={styles.dot} />}
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  levels: { gap: space.m },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.card,
    backgroundColor: Colors.opwhite,
  },
  current: { backgroundColor: Colors.opwhite1 },
  words: { flex: 1, gap: space.s },
  level: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  radio: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 11,
    borderColor: Colors.white,
  },
  chosen: { borderColor: Colors.active },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.active },
});

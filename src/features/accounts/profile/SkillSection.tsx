/*
 * Lists the user's skill levels as cards and opens the chooser for the one whose button is
 * pressed. The levels come from `loadLevels`, with those in the user's record standing in as long
 * as it has no data. A press stores the skill and opens `SkillLevelInfoModal`, which gets it as
 * the level to change.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../../rules/sports';
import { type User, type UserSkillLevel } from '../../../services/accounts';
import { Loaded } from '../../../shell/Loaded';
import { useServiceQuery } from '../../../shell/load';
import { Card } from '../../../ui/Card';
import { IconButton } from '../../../ui/IconButton';
import { Outlines } from '../../../ui/Outlines';
import { RatingBadge } from '../../../ui/RatingBadge';
import { Section } from '../../../ui/Section';
import { SkillLevelV2 } from '../../../ui/SkillLevelV2';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { loadLevels } from './loadLevels';
import { SkillLevelInfoModal } from './SkillLevelInfoModal';

interface Props {
  user: User;
  /**
   * Called by the pencil only. The info button opens the same chooser without it.
   */
  onEdit?: (skill: UserSkillLevel) => void; // besides opening the chooser
}

export function SkillSection({ user, onEdit }: Props) {
  // Stays set after the chooser has closed, so the modal remains mounted and is closed through
  // `isOpen` with its content still there. Before the first press there is no skill to hand over,
  // and the modal isn't rendered.
  const [changed, setChanged] = useState<UserSkillLevel>();
  const [isChoosing, setChoosing] = useState(false);

  // `loadLevels` also writes a successful answer to the user's record, so the fallback used below
  // catches up with it.
  const levels = useServiceQuery(loadLevels, [user._id]);

  function choose(skill: UserSkillLevel) {
    setChanged(skill);
    setChoosing(true);
  }

  // Loaded levels win over the record even when the list is empty, since `??` falls back only on
  // null or undefined. The rest of the query's state is passed on unchanged.
  return (
    <Section title="Skill Level">
      <Loaded
        of={{ ...levels, data: levels.data ?? user.skill_level_new }}
        name="Your levels"
        outline={<Outlines />}
      >
        {skills =>
          skills.map(skill => {
            // Serves as the card's key too, so no two entries may share a title. That is why a
            // sport with two ratings needs the suffix from `titleOf`.
            const title = titleOf(skill);
            return (
              <Card key={title} style={styles.card}>
                <View style={styles.row}>
                  <Text look="strong">{title}</Text>
                  <IconButton icon="info" label={`${title} levels`} size={20} onPress={() => choose(skill)} />
                </View>
                <View style={styles.row}>
                  <RatingBadge rating={skill.rating} />
                  <SkillLevelV2 skill={skill.skill_level} />
                  <View style={styles.edit}>
                    <IconButton
                      icon="pencil-simple"
                      label={`Change ${title} level`}
                      size={20}
                      onPress={() => {
                        onEdit?.(skill);
                        choose(skill);
                      }}
                    />
                  </View>
                </View>
              </Card>
            );
          })
        }
      </Loaded>
      {changed && (
        <SkillLevelInfoModal
          isOpen={isChoosing}
          onClose={() => setChoosing(false)}
          userId={user._id}
          current={changed}
        />
      )}
    </Section>
  );
}

/**
 * If a sport titled 'Tennis' rates singles apart, the result is 'Tennis Single' when `single` is
 * true and 'Tennis Double' when it is false or missing. For other sports `single` is ignored.
 */
export function titleOf({ sport_type, single }: UserSkillLevel) {
  const { title, ratesSinglesApart } = sportOf(sport_type);
  return ratesSinglesApart ? `${title} ${single ? 'Single' : 'Double'}` : title;
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  edit: { marginLeft: 'auto' },
});

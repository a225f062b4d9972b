import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../../rules/clubTime';
import type { ClubEvent } from '../../../services/events';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { listed } from '../eventView';

export function AboutEvent({ event }: { event: ClubEvent }) {
  const { tournament_description: description = '', tournament_level, last_day_for_registration } = event;
  const [isOpen, setOpen] = useState(false);
  const isLong = description.length > 120;
  const levels = listed(tournament_level, 'label');
  return (
    <>
      {description !== '' && (
        <Section title="About Event">
          <Text tone="second" lines={isLong && !isOpen ? 5 : undefined}>
            {description}
          </Text>
          {isLong && (
            <Touch height={20} style={styles.more} onPress={() => setOpen(!isOpen)}>
              <Text tone={Colors.active}>{isOpen ? 'Show less' : 'Show more'}</Text>
            </Touch>
          )}
        </Section>
      )}
      {levels.length > 0 && (
        <Section title="Tournaments Levels">
          <Text tone="second">{levels.join(', ')}</Text>
        </Section>
      )}
      {last_day_for_registration !== undefined && (
        <View style={styles.lastDay}>
          <Text tone="second" style={styles.words}>
            Last Date for Registration
          </Text>
          <Text look="strong">{clubTime(last_day_for_registration, 'DD MMM hh:mma')}</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start' },
  lastDay: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 48,
    marginTop: space.m,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: radius.card,
    borderColor: Colors.opwhite2,
  },
  words: { flex: 1 },
});

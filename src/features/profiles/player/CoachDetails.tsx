/*
 * Shows what a profile tells of its player as a coach: counts of sessions, metrics that the
 * configuration can leave out, clubs and programs. The figures and lists come from the facts
 * passed in, and this component starts no request of its own. That is why it needs no loading
 * state, and why refreshing the profile is enough to renew it.
 */
import { StyleSheet, View } from 'react-native';

import { isOn } from '../../../rules/configuration';
import { useStore } from '../../../store/store';
import { Buttons } from '../../../ui/Buttons';
import { Card } from '../../../ui/Card';
import { CardStrip } from '../../../ui/CardStrip';
import { Icon, type IconName } from '../../../ui/Icon';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { clubSize, ClubTile } from '../../clubs';
import { CoachingPrograms } from '../../coaches';
import { Figure } from '../frame/Counters';
import type { PlayerFacts } from '../sport';
import { countOf } from '../words';
import { FiguresCard } from './FiguresCard';

/**
 * Profile draws this only once the player has loaded, so coach is there from the first render.
 */
export function CoachDetails({ coach }: { coach: PlayerFacts }) {
  const hasMetrics = useStore(state => isOn(state.UserInfo.socialConfig.coach_analytics_disabled));
  // The empty object is needed because taking past and upcoming out of undefined would throw;
  // without sessions both counts are undefined. The facilities come as lists within a list, which
  // are flattened and then gathered by _id: [a, b] and [b, c] give a, b, c. A club that comes
  // twice keeps its first place but takes the data of its last entry.
  const { sessions: { past, upcoming } = {}, coaching_facilities = [], programs = [] } = coach;
  // One club may stand in several of the lists.
  const clubs = new Map(coaching_facilities.flat().map(club => [club._id, club]));
  // Clubs and programs get null as instead: no words are given for an empty list, unlike in the
  // player's details.
  return (
    <>
      <Section title="Sessions">
        <Buttons>
          <Sessions title="Completed" count={past} icon="check-circle" />
          <Sessions title="Upcoming" count={upcoming} icon="calendar-blank" />
        </Buttons>
      </Section>
      {hasMetrics && (
        <Section title="Metrics">
          <FiguresCard
            picture={<Icon name="chart-line-up" size={72} color={Colors.active} />}
            caption="Analytics"
            rows={[
              <Buttons key="sessions">
                <Figure label={'Total\nSessions'} count={countOf(past, upcoming)} />
                <Figure label={'Completed\nSessions'} count={past} />
              </Buttons>,
              <Buttons key="income">
                <Figure label={'Total\nStudents'} count="---" />
                <Figure label={'Total\nEarnings'} count="---" />
              </Buttons>,
            ]}
          />
        </Section>
      )}
      <CardStrip
        title="Coaching Facilities"
        items={[...clubs.values()]}
        idOf={({ _id }) => _id}
        card={club => <ClubTile club={club} hasHeart={false} />}
        width={clubSize.width}
        instead={null}
      />
      <CoachingPrograms
        title="Coaching Program"
        programs={programs}
        wording="programOfCoach"
        instead={null}
      />
    </>
  );
}

/**
 * A missing count goes on to Figure as it is and is not turned into 0 here. The small icon is the
 * same on both cards; the large one tells them apart.
 */
const Sessions = ({ title, count, icon }: { title: string; count?: number; icon: IconName }) => (
  <Card style={styles.sessions}>
    <View style={styles.line}>
      <Text look="strong">{title}</Text>
      <Icon name="sport-padel" size={16} color={Colors.blueGrey} />
    </View>
    <View style={styles.line}>
      <Figure label="Sessions" count={count} />
      <Icon name={icon} size={36} color={Colors.light_blueGrey} />
    </View>
  </Card>
);

/**
 * Both lines of a card hold two children, so space-between puts the words or the figure at the
 * left and the icon at the right.
 */
const styles = StyleSheet.create({
  sessions: { gap: space.m },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

import { StyleSheet, View } from 'react-native';

import { rounded } from '../../../rules/rounded';
import { sportOf } from '../../../rules/sports';
import type { ClubEvent } from '../../../services/events';
import { share } from '../../../shell/share';
import { Chip } from '../../../ui/Chip';
import { Chips } from '../../../ui/Chips';
import { Emphasis } from '../../../ui/Emphasis';
import { Icon, type IconName } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { IconLine } from '../../../ui/IconLine';
import { PageTitle } from '../../../ui/PageTitle';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { eventSports, eventTimes, listed } from '../eventView';
import { hasCategories } from '../standing';
import { dayLines } from './dayLines';

export function EventFacts({ event }: { event: ClubEvent }) {
  const { tournament_name = '', sponsor_by, venue, tournament_court, total, rewards } = event;
  const isPlain = !hasCategories(event);
  const sports = listed(event.tournament_type, 'label');
  const facts: [IconName, string | false | undefined][] = [
    ...dayLines(event).map((line): [IconName, string] => ['calendar-blank', line]),
    ['clock', eventTimes(event)],
    ['map-pin', [venue?.name, tournament_court && `(${tournament_court})`].filter(Boolean).join(' ')],
    ['user', isPlain && total !== undefined && `${rounded(total)} INR / Person`],
    ['trophy', rewards],
  ];
  return (
    <View style={styles.facts}>
      <View>
        <PageTitle>{tournament_name}</PageTitle>
        <Text tone="second">Powered by {sponsor_by || 'Quillo'}</Text>
      </View>
      <View style={styles.row}>
        <View style={styles.fill}>
          <Chips>
            {eventSports(event).map((sport, at) => (
              <Chip key={sport} title={sports[at] ?? sport} icon={sportOf(sport).icon} />
            ))}
            {isPlain && <Places event={event} />}
          </Chips>
        </View>
        <IconButton
          icon="share-fat"
          label={`Share ${tournament_name}`}
          onPress={() => share('event', event)}
        />
      </View>
      <View style={styles.lines}>
        {facts.map(([icon, words]) =>
          words ? (
            <IconLine key={words} large icon={icon} lines={3}>
              {words}
            </IconLine>
          ) : null,
        )}
      </View>
    </View>
  );
}

const Places = ({
  event: { registered_players = 0, total_number_of_registration: most },
}: {
  event: ClubEvent;
}) => (
  <View style={[styles.row, styles.places]}>
    <Icon name="users" size={16} color={Colors.light_blueGrey} />
    <Text tone="second">
      <Emphasis color={Colors.active}>
        {registered_players}
        {most !== undefined && `/${most}`}
      </Emphasis>
      {'  Registered Players'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: space.m, marginTop: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  fill: { flex: 1 },
  places: { height: 32, gap: space.xs },
  lines: { gap: space.s },
});

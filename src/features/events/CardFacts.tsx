/*
 * Lays out an event's facts in two columns: the caller's children above the date and time, and
 * beside them the sports above a share button. The dates are worked out here from the event, while
 * times and sports arrive ready, because EventCard and EventsCardV3 derive them in different ways.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import type { ClubEvent, Tournament } from '../../services/events';
import { share } from '../../shell/share';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { IconLine } from '../../ui/IconLine';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { eventDates } from './eventView';

interface Props {
  /**
   * The whole record is handed on to share, and its V3 field decides whether it is shared as a
   * 'tournament' or an 'event'.
   */
  event: ClubEvent | Tournament;
  times: string;
  /**
   * Each name is also the React key of its row, so a name must not come twice.
   */
  sports: string[];
  children: ReactNode; // above the dates
}

// The lower part of both kinds of card: when, which sports, and the button that shares it.
export const CardFacts = ({ event, times, sports, children }: Props) => (
  <View style={styles.facts}>
    <View style={styles.words}>
      {children}
      <IconLine small icon="calendar-blank">
        {eventDates(event)}
      </IconLine>
      <IconLine small icon="clock">
        {times}
      </IconLine>
    </View>
    <View style={styles.side}>
      {sports.map(sport => (
        <View key={sport} style={styles.sport}>
          <Icon name={sportOf(sport).icon} size={14} />
          <Text look="note" style={styles.name}>
            {sport}
          </Text>
        </View>
      ))}
      <IconButton
        icon="share-fat"
        label={`Share ${event.tournament_name ?? 'this event'}`}
        size={20}
        onPress={() => share(event.V3 ? 'tournament' : 'event', event)}
      />
    </View>
  </View>
);

/**
 * The words take the width that the side column leaves. Sport names are capitalised by style only,
 * so sportOf still gets them as they were given.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: space.s, padding: space.m },
  words: { flex: 1, gap: space.xs },
  side: {
    alignItems: 'center',
    justifyContent: 'space-around',
    gap: space.s,
    padding: space.s,
    borderRadius: radius.button,
    backgroundColor: Colors.opwhite,
  },
  sport: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { textTransform: 'capitalize' },
});

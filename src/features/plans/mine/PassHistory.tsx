/*
 * Lists what was added to and taken from a pass, under a row with its total, used and available
 * hours. The row is worked out from the pass that is handed in, so it stands there while the
 * entries still load or if they fail. The entries are asked for by user and purchase and drawn one
 * by one.
 */
import { StyleSheet, View } from 'react-native';

import { copy } from '../../../platform/clipboard';
import { clubTime } from '../../../rules/clubTime';
import { inHours } from '../../../rules/rounded';
import { shortId } from '../../../rules/shortId';
import { getUserPackageHistory, type HourlyPassUsage } from '../../../services/plans';
import { useServiceQuery } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { Emphasis } from '../../../ui/Emphasis';
import { EmptyList } from '../../../ui/EmptyList';
import { EntryOutlines, EntryRow } from '../../../ui/EntryRow';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import type { BoughtPlan } from '../planPeriod';
import { passUsage } from './usage';

export function PassHistory({ userId, pass }: { userId: string; pass: BoughtPlan }) {
  // The id of the user's own purchase, not that of the package the club sells.
  const history = useServiceQuery(getUserPackageHistory, [userId, pass._id]);
  const { total, used, left } = passUsage(pass);
  return (
    <View style={styles.history}>
      <View style={styles.totals}>
        {Object.entries({ Total: total, Used: used, Available: left }).map(([label, hours]) => (
          <Text key={label} tone="second">
            {label}: <Emphasis>{hours}</Emphasis>
          </Text>
        ))}
      </View>
      <LoadedList
        of={history}
        name="The history"
        bare
        gap={0}
        idOf={({ _id }) => _id}
        draw={entry => <Entry {...entry} />}
        outline={<EntryOutlines />}
        empty={<EmptyList message="No history found" />}
        contentContainerStyle={history.data ? undefined : styles.apart}
      />
    </View>
  );
}

/**
 * An entry with a booking shows the short id but copies the full one. Without a booking it shows
 * the pass's name and has nothing to copy.
 */
function Entry({ booking_id, used_type, total_hours_used, package_id, createdAt }: HourlyPassUsage) {
  // Any other type counts as hours gained: 2 hours read "- 2 hrs" for a booking and "+ 2 hrs"
  // otherwise.
  const isSpent = used_type === 'booking';
  return (
    <EntryRow
      title={booking_id ? 'Booking ID' : 'Pass'}
      about={booking_id ? `#${shortId(booking_id)}` : package_id?.name}
      onCopy={booking_id ? () => copy(booking_id, 'Copied!') : undefined}
      amount={`${isSpent ? '-' : '+'} ${inHours(total_hours_used)}`}
      color={isSpent ? Colors.spent : Colors.beginner}
      note={clubTime(createdAt, 'DD/MM/YYYY')}
    />
  );
}

/**
 * The list fills what the row of totals leaves of the sheet. The extra padding applies while there
 * are no data, to set the outline or a message apart from the line above.
 */
const styles = StyleSheet.create({
  history: { flex: 1, marginTop: -space.s },
  totals: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: space.m,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  apart: { paddingTop: space.m },
});

/*
 * Sums up the event of a registration in a card of facts, from its ID to the state of the payment,
 * and adds a note while the payment is still awaited. It copes with a registration that comes
 * without its tournament: the ID then falls back to `tournament_id`, and the facts taken from the
 * event have no value.
 */
import { StyleSheet, View } from 'react-native';

import { copy } from '../../../platform/clipboard';
import { sportOf } from '../../../rules/sports';
import type { Registration } from '../../../services/events';
import { Card } from '../../../ui/Card';
import { Facts } from '../../../ui/Facts';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { PaymentInfo } from '../../payments';
import { eventDay, eventSports, eventTimes, isOneDay } from '../eventView';
import { isUnpaid } from '../standing';
import { capitalised } from '../tournamentView';

export function EventBlock({ registration }: { registration: Registration }) {
  const { tournament: event, tournament_id, payment_status } = registration;
  const id = event?._id ?? tournament_id;
  const isWaiting = isUnpaid(registration);
  // Being unpaid is ruled out first, so a 'Pending' payment reads 'Success' only when `isUnpaid`
  // does not claim the registration. A missing status counts as an empty one and reads 'Success'
  // too; a status outside the list is shown word for word.
  const isPaid = !isWaiting && ['Completed', 'Pending', ''].includes(payment_status ?? '');
  const sports = event ? eventSports(event) : [];
  // Facts that do not apply get an undefined value, such as the end of a one-day event. Sports
  // passes an empty string instead when there are some, since its icons and names are drawn by the
  // action.
  return (
    <>
      <Card>
        <Facts
          facts={[
            {
              label: 'Event ID #',
              value: id,
              action: (
                <IconButton
                  icon="copy"
                  label="Copy the event's ID"
                  size={16}
                  onPress={() => copy(id, 'copied successfully!')}
                />
              ),
            },
            { label: 'Name:', value: event?.tournament_name },
            {
              label: 'Sports:',
              value: sports.length > 0 ? '' : undefined,
              action: <Sports sports={sports} />,
            },
            { label: 'Court Type:', value: event?.tournament_court },
            { label: 'Start:', value: event && eventDay(event.start_date) },
            { label: 'End:', value: event && !isOneDay(event) ? eventDay(event.end_date) : undefined },
            { label: 'Time:', value: (event && eventTimes(event)) || undefined },
            {
              label: 'Payment Status:',
              value: isPaid ? 'Success' : payment_status,
              isStatus: true,
            },
          ]}
        />
      </Card>
      {isWaiting && (
        <PaymentInfo message="Please wait for 5 minutes. Status will change to ‘success’ after payment is completed." />
      )}
    </>
  );
}

/**
 * Returns the rows without a wrapper, so an empty list draws nothing. The sport is the key, so it
 * must not occur twice in one event.
 */
const Sports = ({ sports }: { sports: string[] }) =>
  sports.map(sport => (
    <View key={sport} style={styles.sport}>
      <Icon name={sportOf(sport).icon} size={16} />
      <Text>{capitalised(sport)}</Text>
    </View>
  ));

const styles = StyleSheet.create({ sport: { flexDirection: 'row', alignItems: 'center', gap: space.xs } });

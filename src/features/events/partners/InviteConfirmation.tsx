import { StyleSheet, View } from 'react-native';

import type { InvitedPartner } from '../../../services/events';
import { Elsewhere } from '../../../shell/Elsewhere';
import { goBack, navigateToScreen, replaceScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Screen } from '../../../ui/Screen';
import { Successfull } from '../../../ui/Successfull';
import type { Invitation } from './InvitePartner';
import { useRegistrationChange } from './useRegistrationChange';

export interface CheckedInvitation extends Invitation {
  data?: InvitedPartner; // gone after a reload
}

// The checkout lies below as it was left, and gets the partner.
export default function InviteConfirmation({ id, from, data, event }: CheckedInvitation) {
  const checkout = from === 2 ? 'EventCheckout' : 'EventBooking';
  return (
    <Confirmation
      data={data}
      event={event}
      next={() => navigateToScreen(checkout, { id, invited: data })}
      back={() => replaceScreen('EventDetails', { id })}
    />
  );
}

export const InviteConfirmationPlayer = ({ id, data, event }: CheckedInvitation) => (
  <Confirmation
    data={data}
    event={event}
    next={() => navigateToScreen('KnockOutHome', { id })}
    back={() => replaceScreen('KnockOutHome', { id })}
  />
);

interface Props extends Pick<CheckedInvitation, 'data' | 'event'> {
  next: () => void;
  back: () => void; // after a reload
}

function Confirmation({ data, event, next, back }: Props) {
  const change = useRegistrationChange();
  if (!data) return <Elsewhere go={back} />;
  return (
    <Screen
      title="Invite Confirmation"
      onBack={goBack}
      foot={
        <Button
          title="Continue"
          busy={change.isRunning}
          onPress={event ? () => change.run(event, { is: 'invite', partner: data }) : next}
        />
      }
    >
      <View style={styles.place}>
        <Successfull title="Your partner will be notified after the payment is completed." line={false} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ place: { flex: 1, justifyContent: 'center' } });

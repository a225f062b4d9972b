import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../../rules/nameOf';
import { getNotificationByUserId, type Notification } from '../../../services/notifications';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { goBack } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { useIsHere } from '../../../ui/layers/navigation';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { answerPartner } from '../partners/answerPartner';

export function InvitationFoot({ notice }: { notice: Notification }) {
  const isHere = useIsHere();
  const { run, isRunning } = useAction(answerPartner, {
    changes: [keyOf(getNotificationByUserId)],
    done: () => isHere() && goBack(),
  });
  const host = notice.utr?.user ? nameOf(notice.utr.user) : notice.host_name;
  return (
    <View style={styles.foot}>
      <Text center>You are invited by {host || 'a player'} to play</Text>
      <Buttons>
        <Button title="Accept" look="accept" disabled={isRunning} onPress={() => run(notice, 'Accepted')} />
        <Button title="Reject" look="reject" disabled={isRunning} onPress={() => run(notice, 'Rejected')} />
      </Buttons>
    </View>
  );
}

const styles = StyleSheet.create({ foot: { gap: space.m } });

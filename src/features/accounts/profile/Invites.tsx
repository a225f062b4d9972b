import { StyleSheet, View } from 'react-native';

import { shareAnywhere } from '../../../platform/sharing';
import { ownFault } from '../../../services/apiResult';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Picture } from '../../../ui/Picture';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { radius, space } from '../../../ui/theme';

const invitation = 'Hi! I want to invite you to Quillo. Enjoy the game of padel...';

export default function Invites() {
  const invite = () =>
    shareAnywhere({ message: invitation }).catch(error => errorToast(ownFault(error).message));
  return (
    <Screen title="Invites" onBack={goBack}>
      <View style={styles.card}>
        <Picture art="padel-court" width="100%" height={160} round={radius.card} />
        <Text role="heading" look="heading" center>
          Invite friends to join and play with you
        </Text>
        <Button title="Invite Friends" onPress={invite} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'center', gap: space.xl },
});

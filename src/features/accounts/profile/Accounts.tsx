import { StyleSheet, View } from 'react-native';

import { sendCleverTapEvent } from '../../../shell/analytics';
import { navigateToScreen } from '../../../shell/navigate';
import { opens } from '../../../shell/opens';
import { useStore, useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { IconButton } from '../../../ui/IconButton';
import { PageTitle } from '../../../ui/PageTitle';
import { Screen } from '../../../ui/Screen';
import { space } from '../../../ui/theme';
import { SkillSection } from './SkillSection';

export default function Accounts() {
  const user = useUser();
  const hasMenu = useStore(state => state.Chat.editProfile);
  const openReferral = opens('referral');
  if (!user) return null;
  return (
    <Screen
      header={
        hasMenu && <IconButton icon="list" label="Menu" onPress={() => navigateToScreen('AccountPanel')} />
      }
      actions={
        hasMenu &&
        openReferral && (
          <IconButton
            icon="gift"
            label="Refer a friend"
            onPress={() => {
              sendCleverTapEvent('Refer Friend Clicked');
              openReferral();
            }}
          />
        )
      }
    >
      <View style={styles.person}>
        <Avatar name={user.firstname} picture={user.profile_url} size={96} />
        <PageTitle center lines={2} style={styles.name}>{`${user.firstname} ${user.lastname}`}</PageTitle>
      </View>
      <SkillSection user={user} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: space.m, paddingTop: space.m },
  name: { textTransform: 'capitalize' },
});

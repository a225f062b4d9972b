import { StyleSheet, View } from 'react-native';

import { appVersion } from '../../../platform/device';
import { nameOf } from '../../../rules/nameOf';
import { told } from '../../../rules/told';
import { useHelp } from '../../../shell/help';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { Icon, type IconName } from '../../../ui/Icon';
import { Row } from '../../../ui/Row';
import { Rows } from '../../../ui/Rows';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { ViewAllButton } from '../../../ui/ViewAllButton';
import { operatorPages, whenOnline } from '../../pages';
import { PersonalData } from './PersonalData';
import { SkillSection } from './SkillSection';
import { useLeaving } from './useLeaving';

export default function AccountPanel() {
  const user = useUser();
  const leaving = useLeaving();
  const help = useHelp();
  if (!user) return null;
  return (
    <Screen name="Account" onBack={goBack}>
      <View style={styles.person}>
        <Avatar name={user.firstname} picture={user.profile_url} size={84} />
        <View style={styles.words}>
          <Text role="heading" look="heading" lines={1} style={styles.name}>
            {nameOf(user)}
          </Text>
          <Text tone="second" lines={1} style={styles.name}>
            {told(user.current_city)}
          </Text>
          <ViewAllButton title="Edit Profile" onPress={() => navigateToScreen('editProfile')} />
        </View>
      </View>

      <PersonalData user={user} />
      <SkillSection user={user} />

      <Section title="Support">
        <Rows>
          <Link
            icon="question"
            title="Frequently Asked Questions"
            onPress={() => whenOnline(() => navigateToScreen('Faqs'))}
          />
          <Link icon="envelope-simple" title="Contact Us" onPress={() => navigateToScreen('contactUs')} />
          <Link icon="headset" title="Help" onPress={help} />
        </Rows>
      </Section>
      <Section title="Legal Terms">
        <Rows>
          <Link
            icon="file-text"
            title={operatorPages.terms.title}
            onPress={() => whenOnline(() => navigateToScreen('terms'))}
          />
          <Link
            icon="file-text"
            title={operatorPages.policy.title}
            onPress={() => whenOnline(() => navigateToScreen('policy'))}
          />
        </Rows>
      </Section>

      <View style={styles.end}>
        <Button title="Logout" look="quiet" busy={leaving.isLoggingOut} onPress={leaving.logOut} />
        <Button
          title="Delete Account"
          look="danger"
          busy={leaving.isDeleting}
          onPress={leaving.deleteAccount}
        />
        <Text look="note" tone="third" center>
          Powered by Tessaro Private Limited{'\n'}VERSION {appVersion}
        </Text>
      </View>
    </Screen>
  );
}

interface LinkProps {
  icon: IconName;
  title: string;
  onPress: () => void;
}

const Link = ({ icon, ...row }: LinkProps) => <Row {...row} left={<Icon name={icon} size={20} />} />;

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  words: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  name: { textTransform: 'capitalize' },
  end: { gap: space.m, marginTop: space.xl },
});

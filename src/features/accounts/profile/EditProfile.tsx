import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { User, UserSkillLevel } from '../../../services/accounts';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { Text } from '../../../ui/Text';
import { edge, space } from '../../../ui/theme';
import { ProfileDetails } from './ProfileDetails';
import { ProfilePhoto } from './ProfilePhoto';
import { SkillSection, titleOf } from './SkillSection';
import { useProfileForm } from './useProfileForm';

interface Props {
  tab?: '2' | '3'; // the form or the levels
}

export default function EditProfile({ tab }: Props) {
  const user = useUser();
  return user && <Editor user={user} tab={tab} />;
}

const tabs = ['Account Details', 'Skill Ratings'] as const;

function Editor({ user, tab }: Props & { user: User }) {
  const [chosen, choose] = useState<(typeof tabs)[number]>(tab === '3' ? 'Skill Ratings' : 'Account Details');
  const isForm = chosen === 'Account Details';
  const profile = useProfileForm(user);

  useEffect(() => void sendCleverTapEvent('Edit Profile Displayed'), []);

  return (
    <Screen
      name="Edit Profile"
      onBack={goBack}
      top={
        <>
          <View style={styles.person}>
            <ProfilePhoto user={user} canUpload={isForm} />
            <Name user={user} />
          </View>
          <Tabs titles={tabs} chosen={chosen} onChoose={choose} />
        </>
      }
      foot={
        isForm && (
          <Button
            title="Save"
            disabled={!profile.canSave}
            busy={profile.save.isRunning}
            onPress={profile.save.run}
          />
        )
      }
    >
      {isForm ? (
        <ProfileDetails user={user} {...profile} />
      ) : (
        <SkillSection user={user} onEdit={reportEdit} />
      )}
    </Screen>
  );
}

// A line ends between the two names, never inside one.
function Name({ user: { firstname, lastname } }: { user: User }) {
  const names = [firstname, lastname].filter(name => name !== undefined);
  const look = names.some(name => name.length > 14) ? 'heading' : 'title';
  return (
    <View accessible style={styles.names}>
      {names.map((name, at) => (
        <Text key={at} look={look} lines={1} style={styles.name}>
          {name}
        </Text>
      ))}
    </View>
  );
}

const reportEdit = (skill: UserSkillLevel) => sendCleverTapEvent(`${titleOf(skill)} Skill Clicked`);

const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingVertical: space.m,
    paddingHorizontal: edge,
  },
  names: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  name: { textTransform: 'capitalize' },
});

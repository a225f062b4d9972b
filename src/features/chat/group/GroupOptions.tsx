import { StyleSheet, View } from 'react-native';

import type { User } from '../../../services/accounts';
import { clearChat_Everyone, clearChatById, type Conversation } from '../../../services/chat';
import { useAction } from '../../../shell/act';
import { ask, confirm } from '../../../shell/ask';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { Icon, type IconName } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';
import { useIsHere } from '../../../ui/layers/navigation';
import { Pressable } from '../../../ui/Pressable';
import { Row } from '../../../ui/Row';
import { Rows } from '../../../ui/Rows';
import { Section } from '../../../ui/Section';
import { Spinner } from '../../../ui/Spinner';
import { Switch } from '../../../ui/Switch';
import { Text } from '../../../ui/Text';
import { Colors, height, space } from '../../../ui/theme';
import { administers, standingIn } from '../chats';
import { threadOf } from '../thread/threadOf';
import { chatLists } from '../useChats';
import { useMemberChange } from './useMembers';
import { useMute } from './useMute';

interface Props {
  group: Conversation;
  user: User;
  isSupport: boolean;
}

export function GroupOptions({ group, user, isSupport }: Props) {
  const isHere = useIsHere();
  const mute = useMute(group, user._id);
  const leaving = useMemberChange('leave', group, user);

  async function clear(whom: 'me' | 'everyone') {
    const answer = await (whom === 'me'
      ? clearChatById({ chatId: [group._id], userId: user._id })
      : clearChat_Everyone(group._id));
    return answer.ok ? { ...answer, data: whom } : answer;
  }

  const clearing = useAction(clear, {
    changes: chatLists,
    done(whom) {
      threadOf(group._id, user).cleared(whom);
      successToast(whom === 'me' ? 'Chat has been cleared' : 'Chat cleared for Everyone');
      if (isHere()) navigateToScreen(isSupport ? 'help' : 'MessageBox', { id: group._id, data: group });
    },
  });

  async function askToClear() {
    const forEveryone = { title: 'Clear Chat for Everyone', answer: 'everyone', look: 'danger' } as const;
    const whom = await ask<'me' | 'everyone' | undefined>({
      description: 'You are about to clear the chat. Are you sure you want to continue?',
      choices: [
        { title: 'Clear Chat for Me', answer: 'me', look: 'danger' },
        ...(administers(group, user._id) ? [forEveryone] : []),
        { title: 'Cancel', answer: undefined, look: 'outline' },
      ],
    });
    if (whom) clearing.run(whom);
  }

  async function askToLeave() {
    const description = 'You are about to Exit the Group. Are you sure you want to continue?';
    if (await confirm({ description, yes: 'Exit Group', look: 'danger' })) leaving.run([user]);
  }

  return (
    <View style={styles.sections}>
      {standingIn(group, user._id) === 'member' && (
        <Section title="Other Options">
          <Rows>
            <Warning icon={rare.broom} title="Clear Chat" busy={clearing.isRunning} onPress={askToClear} />
            <Warning
              icon={rare['sign-out']}
              title="Exit Group"
              busy={leaving.isRunning}
              onPress={askToLeave}
            />
          </Rows>
        </Section>
      )}
      <Section title="Notification">
        <Rows>
          <Row
            title="Mute Notification"
            left={<Icon name="bell" />}
            right={
              <Switch
                label="Mute Notification"
                isOn={mute.isMuted}
                disabled={mute.isRunning}
                onChange={mute.run}
              />
            }
          />
        </Rows>
      </Section>
    </View>
  );
}

interface WarningProps {
  icon: IconName;
  title: string;
  busy: boolean;
  onPress: () => void;
}

const Warning = ({ icon, title, busy, onPress }: WarningProps) => (
  <Pressable role="button" aria-busy={busy} disabled={busy} onPress={onPress} style={styles.warning}>
    {busy ? <Spinner color={Colors.toastError} /> : <Icon name={icon} color={Colors.toastError} />}
    <Text look="strong" tone={Colors.toastError}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  sections: { gap: space.m },
  warning: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: height.row },
});

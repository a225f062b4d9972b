/*
 * Puts together the screen of one loaded conversation: title, messages, and below them either the
 * composer or the gate. The user's standing decides which parts appear. The thread is shared by
 * the list and the composer, while selection and the open emoji bar are held here because several
 * parts change them.
 */
import { useRef, useState } from 'react';

import type { User } from '../../../services/accounts';
import type { Conversation } from '../../../services/chat';
import { goBack } from '../../../shell/navigate';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { IconButton } from '../../../ui/IconButton';
import type { ListHandle } from '../../../ui/List';
import { Screen } from '../../../ui/Screen';
import { standingIn, titleOf } from '../chats';
import { messagesOf } from '../thread/history';
import { useSelection } from '../useSelection';
import { Composer } from './Composer';
import { ConversationTitle } from './ConversationTitle';
import { Gate } from './Gate';
import { Messages } from './Messages';
import { useDeletion } from './useDeletion';
import { useThread } from './useThread';

interface Props {
  chat: Conversation;
  user: User;
  isSupport: boolean;
}

export function ConversationView({ chat, user, isSupport }: Props) {
  const standing = standingIn(chat, user._id);
  // In a support chat everything but "left" counts as membership, so a user with no listed place
  // can still write.
  const isMember = standing === 'member' || (isSupport && standing !== 'left'); // it may not list who asks
  const { thread, reading, unsent } = useThread(chat, user, { isMember, isSupport });
  // Lets the composer move the list after a sending. The list is inverted, so its top is where the
  // newest message stands.
  const list = useRef<ListHandle>(null);

  // A message's push names its conversation by the title alone.
  const title = titleOf(chat, user._id);
  useWithoutNotice((push, about) => push.notificationFor === 'CHAT' && about === title);
  // The id of the one message whose emoji bar is open. It is kept above the list so that using the
  // composer can close the bar as well.
  const [reactingTo, setReactingTo] = useState<string>();

  const stored = messagesOf(reading.history);
  // Unsent messages are not in `stored` and fail this test, as does every message once the user is
  // no member.
  const selection = useSelection(id => isMember && stored.some(({ _id }) => _id === id));
  // Receives the selection's `end`, so that the deletion can leave selecting mode.
  const askToDelete = useDeletion(chat, user._id, thread, selection.end);

  // While selecting, Back ends the selection instead of leaving, and the count and the trash
  // button replace the title. Members and those who left get the list, others the gate alone.
  // Someone who left gets no `reading`, except in a support chat whose history is known, and then
  // sees just their unsent messages.
  return (
    <Screen
      onBack={selection.isOn ? selection.end : goBack}
      title={selection.isOn ? `${selection.ids.length} selected` : undefined}
      header={
        selection.isOn ? undefined : <ConversationTitle chat={chat} userId={user._id} isSupport={isSupport} />
      }
      actions={
        selection.isOn ? (
          <IconButton
            icon="trash"
            label="Delete"
            onPress={() => askToDelete(stored.filter(({ _id }) => selection.ids.includes(_id)))}
          />
        ) : undefined
      }
      scroll={false}
    >
      {(isMember || standing === 'left') && (
        <Messages
          ref={list}
          thread={thread}
          reading={isMember || (isSupport && reading.isKnown) ? reading : undefined}
          unsent={unsent}
          userId={user._id}
          isGroup={chat.is_group === true}
          selection={selection}
          reactingTo={reactingTo}
          onReactTo={setReactingTo}
        />
      )}
      {isMember ? (
        <Composer
          thread={thread}
          previewed={unsent.find(({ isPreviewed }) => isPreviewed)}
          isSupport={isSupport}
          onUse={() => setReactingTo(undefined)}
          onSend={() => list.current?.scrollToTop()}
        />
      ) : (
        <Gate chat={chat} userId={user._id} />
      )}
    </Screen>
  );
}

import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import type { User } from '../../../services/accounts';
import type { Conversation } from '../../../services/chat';
import { askAgain } from '../../../shell/keys';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { threadOf } from '../thread/threadOf';
import { chatLists } from '../useChats';

function followApp(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription?.remove();
}

// A conversation is live while a member has it in front. Behind another screen or app, pushes take over.
export function useThread(
  chat: Conversation,
  user: User,
  { isMember, isSupport }: Record<'isMember' | 'isSupport', boolean>,
) {
  const thread = threadOf(chat._id, user);
  const reading = useSyncExternalStore(thread.reading.subscribe, thread.reading.get);
  const unsent = useSyncExternalStore(thread.outbox.state.subscribe, thread.outbox.state.get);
  const isAppInFront = useSyncExternalStore(followApp, () => AppState.currentState !== 'background');
  const isLive = useScreenFocus() && isAppInFront && isMember;

  useEffect(() => (isLive ? thread.enter({ isSupport }) : undefined), [thread, isLive, isSupport]);
  useEffect(() => thread.close, [thread]);

  // A push has brought news that the room did not.
  useEffect(() => {
    if (chat.unread_message) thread.catchUp();
  }, [thread, chat]);

  // The user may be no member any more.
  const isRefused = reading.failure?.status === 403;
  useEffect(() => {
    if (isRefused) chatLists.forEach(askAgain);
  }, [isRefused]);

  return { thread, reading, unsent };
}

import type { User } from '../../../services/accounts';
import { answers } from '../../../store/answers';
import { store } from '../../../store/store';
import { newThread, type Thread } from './thread';

// A conversation's thread is kept with the session's answers, and ends with them.
export function threadOf(chatId: string, user: User): Thread {
  const key = ['thread', user._id, chatId];
  const kept = () => answers.getQueryData<Thread>(key);
  if (kept()) return kept()!;
  const thread: Thread = newThread(chatId, {
    user: () => store.getState().UserInfo.user ?? user,
    isOver: () => kept() !== thread,
  });
  answers.setQueryData(key, thread);
  return thread;
}

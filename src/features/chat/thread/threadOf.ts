import type { User } from '../../../services/accounts';
import { askAgain } from '../../../shell/keys';
import { answers } from '../../../store/answers';
import { store } from '../../../store/store';
import { chatLists } from '../useChats';
import { newThread, type Thread } from './thread';

// A conversation's thread is kept with the session's answers, and ends with them.
export function threadOf(chatId: string, user: User): Thread {
  const key = ['thread', user._id, chatId];
  const kept = () => answers.getQueryData<Thread>(key);
  if (kept()) return kept()!;
  const thread: Thread = newThread(chatId, {
    user: () => store.getState().UserInfo.user ?? user,
    isOver: () => kept() !== thread,
    sentUnseen: () => chatLists.forEach(askAgain), // nobody pushes an author their own message
  });
  answers.setQueryData(key, thread);
  return thread;
}

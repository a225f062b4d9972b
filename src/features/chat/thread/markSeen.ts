import { getChatList, getUserUnreadedChatCount, type Conversation } from '../../../services/chat';
import { askAgain, keyOf } from '../../../shell/keys';
import { answers } from '../../../store/answers';

// After page 1, which is what tells the service that all has been read. The row loses its number before the list loads.
export function markSeen(chatId: string, userId: string, { hasNews }: { hasNews: boolean }) {
  const key = keyOf(getChatList, userId);
  const kept = answers.getQueryData<Conversation[]>(key);
  const all = Array.isArray(kept) ? kept : [];
  const row = all.find(chat => chat?._id === chatId);
  if (row?.unread_message)
    answers.setQueryData(
      key,
      all.map(chat => (chat === row ? { ...row, unread_message: 0 } : chat)),
    );
  else if (!hasNews) return; // the count is as it was
  void askAgain(keyOf(getUserUnreadedChatCount));
}

import { getChatList, getUserUnreadedChatCount, type Conversation } from '../../../services/chat';
import { askAgain, keyOf } from '../../../shell/keys';
import { answers } from '../../../store/answers';

// After page 1, which is what tells the service that all has been read. The row loses its number before the list loads.
export function markSeen(chatId: string, userId: string) {
  void askAgain(keyOf(getUserUnreadedChatCount));
  answers.setQueryData<Conversation[]>(keyOf(getChatList, userId), all =>
    Array.isArray(all)
      ? all.map(chat => (chat?._id === chatId ? { ...chat, unread_message: 0 } : chat))
      : undefined,
  );
}

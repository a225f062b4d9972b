import { getChatList, getUserUnreadedChatCount } from '../services/chat';
import { getNotificationByUserId } from '../services/notifications';
import { keyOf } from '../shell/keys';

// What a push brings something new to.
export const notices = keyOf(getNotificationByUserId);
export const chats = [keyOf(getChatList), keyOf(getUserUnreadedChatCount)];

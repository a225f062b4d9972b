import { getShareChatFilter } from '../../services/chat';
import { useServiceQuery } from '../../shell/load';

// The conversations that a share can go to, the latest first.
export const useShareChats = (userId: string) =>
  useServiceQuery(['chats', 'share'], () => getShareChatFilter(' ', userId));

import { getShareChatFilter } from '../../services/chat';
import { useServiceQuery } from '../../shell/load';
import { kinds } from './chats';

// The conversations of a kind that a share can go to, the latest first.
export function useShareChats(kind: keyof typeof kinds, userId: string) {
  const chats = useServiceQuery(getShareChatFilter, [' ', userId]);
  return { ...chats, data: chats.data?.filter(kinds[kind].isMine) };
}

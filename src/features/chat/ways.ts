// The ways into the chats and out of them.
import type { ApiResult } from '../../services/apiResult';
import type { Conversation } from '../../services/chat';
import { useAction } from '../../shell/act';
import { to } from '../../shell/destinations';
import { endIn, endWith, goTo, navigateToScreen, replaceScreen } from '../../shell/navigate';
import { useIsHere } from '../../ui/layers/navigation';
import { isPublicGroup } from './chats';
import { chatLists } from './useChats';

// To the tab of the list that holds the conversation.
export const toChats = (chat?: Conversation) =>
  endIn('Chat', 'ChatList', { id: chat && isPublicGroup(chat) ? 1 : 0 });

const places = {
  chatTab: (params: { id: string }) => goTo(to('Chat', 'MessageBox', params)),
  here: (params: { id: string }) => navigateToScreen('MessageBox', params),
  instead: (params: { id: string }) => replaceScreen('MessageBox', params),
  afterAll: (params: { id: string }) => endWith('MessageBox', params), // nobody goes back into the form
};

// Has the service create or find a conversation, and opens it.
export function useOpenChat<Args extends unknown[]>(
  open: (...args: Args) => Promise<ApiResult<Conversation>>,
  place: keyof typeof places = 'chatTab',
) {
  const isHere = useIsHere();
  return useAction(open, {
    changes: chatLists,
    done(data) {
      const params = { id: data._id, data };
      if (isHere()) places[place](params);
    },
  });
}

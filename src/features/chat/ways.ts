// The ways into the chats and out of them.
import { hasTab } from '../../rules/configuration';
import type { ApiResult } from '../../services/apiResult';
import type { Conversation } from '../../services/chat';
import { useAction } from '../../shell/act';
import { to } from '../../shell/destinations';
import { endWith, goTo, navigateToScreen, replaceScreen } from '../../shell/navigate';
import { store } from '../../store/store';
import { useIsHere } from '../../ui/layers/navigation';
import { isPublicGroup } from './chats';
import { chatLists } from './useChats';

const hasChatTab = () => hasTab(store.getState().UserInfo.socialConfig, 'chat');

// To the tab of the list that holds the conversation.
export function toChats(chat?: Conversation) {
  const params = { id: chat && isPublicGroup(chat) ? 1 : 0 };
  if (hasChatTab()) goTo(to('Chat', 'ChatList', params));
  else endWith('ChatList', params);
}

const places = {
  chatTab: (params: { id: string }) =>
    hasChatTab() ? goTo(to('Chat', 'MessageBox', params)) : navigateToScreen('MessageBox', params),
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

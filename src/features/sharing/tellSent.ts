import { hasTab } from '../../rules/configuration';
import { opensIn } from '../../shell/opens';
import { successToast } from '../../shell/toast';
import { store } from '../../store/store';

// What was sent stands in the chats. Where those are switched off, a word has to do.
export function tellSent() {
  const isChatOn = hasTab(store.getState().UserInfo.socialConfig, 'chat');
  const openChats = isChatOn ? opensIn('Chat', 'ChatList', { id: 0 }) : undefined;
  if (openChats) openChats();
  else successToast('Shared successfully');
}

import { hasTab } from '../../rules/configuration';
import { to } from '../../shell/destinations';
import { goTo } from '../../shell/navigate';
import { successToast } from '../../shell/toast';
import { store } from '../../store/store';

// What was sent stands in the chats. Where those are switched off, and for who has closed the sheet, a word has
// to do.
export function tellSent(isWaiting: boolean) {
  const isChatOn = hasTab(store.getState().UserInfo.socialConfig, 'chat');
  if (isChatOn && isWaiting) goTo(to('Chat', 'ChatList', { id: 0 }));
  else successToast('Shared successfully');
}

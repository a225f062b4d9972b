import { hasTab } from '../../rules/configuration';
import { to } from '../../shell/destinations';
import { goTo } from '../../shell/navigate';
import { successToast } from '../../shell/toast';
import { store } from '../../store/store';

// What was sent stands in the chats. Who has them switched off, or has closed the sheet, reads a word instead.
export function tellSent(isWaiting: boolean) {
  const isChatOn = hasTab(store.getState().UserInfo.socialConfig, 'chat');
  if (isChatOn && isWaiting) goTo(to('Chat', 'ChatList', { id: 0 }));
  else successToast('Shared successfully');
}

import type { Session } from '../../../services/accounts';
import { startSession } from '../../../services/session';
import { navigateToScreen } from '../../../shell/navigate';
import { store } from '../../../store/store';

// The tabs take the place of the way in by themselves, but on a new phone the tour comes first.
export function enter(session: Session) {
  startSession(session);
  if (store.getState().UserInfo.showCoverFlow) navigateToScreen('TabIntro');
}

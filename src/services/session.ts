import { forgetPdfs } from '../platform/print/ownPdfs';
import { forgetPushToken } from '../platform/push';
import { storage } from '../platform/storage';
import { answers } from '../store/answers';
import { forgetDrafts } from '../store/drafts';
import { store } from '../store/store';
import { showToast } from '../ui/toasts';
import type { User } from './accounts';
import { closeLive } from './live';

// Where the device keeps the messages that a user has written and the service has not taken.
export const unsentOf = (userId?: string) => `unsent ${userId}`;

// The only two places that sign in or out.
export function startSession({ access_token, user }: { access_token: string; user: User }) {
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: `Bearer ${access_token}`, user } });
}

// A reason is given when it isn't the user who ends it. What they could not send then waits for their return.
export function endSession(reason?: string) {
  const userId = store.getState().UserInfo.user?._id;
  if (!reason && userId) {
    storage.remove(unsentOf(userId));
    forgetDrafts(userId);
  }
  store.dispatch({ type: 'SESSION_ENDED' });
  answers.clear();
  closeLive();
  forgetPushToken();
  forgetPdfs();
  storage.remove('seenStories');
  if (reason) showToast({ type: 'error', text1: 'Quillo', text2: reason, time: 3500 });
}

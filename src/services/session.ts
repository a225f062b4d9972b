import { forgetPdfs } from '../platform/print/ownPdfs';
import { forgetPushToken } from '../platform/push';
import { storage } from '../platform/storage';
import { answers } from '../store/answers';
import { forgetSaved } from '../store/saved';
import { store } from '../store/store';
import { showToast } from '../ui/toasts';
import type { User } from './accounts';
import { closeLive } from './live';

// Forms that are not sent and messages that did not get through are for their player's eyes alone.
export const forgetTyped = (stays?: string) =>
  forgetSaved(name => /^(drafts|unsent) /.test(name) && !name.endsWith(` ${stays}`));

// The only two places that sign in or out.
export function startSession({ access_token, user }: { access_token: string; user: User }) {
  forgetTyped(user._id);
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: `Bearer ${access_token}`, user } });
}

// A reason is given when it isn't the user who ends it. What they could not send then waits for their return.
export function endSession(reason?: string) {
  if (!reason) forgetTyped();
  store.dispatch({ type: 'SESSION_ENDED' });
  answers.clear();
  closeLive();
  forgetPushToken();
  forgetPdfs();
  storage.remove('seenStories');
  if (reason) showToast({ type: 'error', text1: 'Quillo', text2: reason, time: 3500 });
}

import { forgetPushToken } from '../platform/push';
import { storage } from '../platform/storage';
import { answers } from '../store/answers';
import { store } from '../store/store';
import { showToast } from '../ui/toasts';
import type { User } from './accounts';

// The only two places that sign in or out.
export function startSession({ access_token, user }: { access_token: string; user: User }) {
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: `Bearer ${access_token}`, user } });
}

// A reason is given when it isn't the user who ends it.
export function endSession(reason?: string) {
  store.dispatch({ type: 'SESSION_ENDED' });
  answers.clear();
  forgetPushToken();
  storage.remove('seenStories');
  if (reason) showToast({ type: 'error', text1: 'Quillo', text2: reason, time: 3500 });
}

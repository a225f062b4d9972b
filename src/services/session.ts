import { forgetPushToken } from '../platform/push';
import { answers } from '../store/answers';
import { store } from '../store/store';
import type { User } from './accounts';

// The only two places that sign in or out.
export function startSession({ access_token, user }: { access_token: string; user: User }) {
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: `Bearer ${access_token}`, user } });
}

export function endSession() {
  store.dispatch({ type: 'SESSION_ENDED' });
  answers.clear();
  forgetPushToken();
}

import type { User } from '../../../services/accounts';
import { store } from '../../../store/store';

// Lays what a service has saved over the user's record here, unless someone else has signed in since.
export function changeUser(userId: string, saved: Partial<User>) {
  const { user } = store.getState().UserInfo;
  if (user?._id === userId) store.dispatch({ type: 'SET_USER_INFO', payload: { ...user, ...saved } });
}

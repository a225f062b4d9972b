import { useSelector } from 'react-redux';
import { legacy_createStore as createStore, type Store } from 'redux';

import { hearOtherWindows, startOver } from '../platform/host';
import { storage } from '../platform/storage';
import type { Change } from './changes';
import { reduce, type State } from './slices';

const savedUnder = 'root';

// The device's store answers at once, so the first screen already sees the saved session.
export const store: Store<State, Change> = createStore(reduce, restored());

let savedToken = store.getState().AuthReducer.accessToken;

store.subscribe(save);
hearOtherWindows(() => hasSessionChanged() && startOver());

function saved(): Partial<State> {
  try {
    return JSON.parse(storage.read(savedUnder) ?? '{}') ?? {};
  } catch {
    return {};
  }
}

function restored(): State {
  const first = reduce(undefined, { type: 'SERVER_UP' });
  const { AuthReducer, UserInfo } = saved();
  return {
    ...first,
    AuthReducer: { ...first.AuthReducer, ...AuthReducer },
    // only a failed request of this run can tell that the services are down
    UserInfo: { ...first.UserInfo, ...UserInfo, isServerDown: false },
  };
}

let last: Pick<State, 'AuthReducer' | 'UserInfo'> | undefined;

function save() {
  const { AuthReducer, UserInfo } = store.getState();
  if (AuthReducer === last?.AuthReducer && UserInfo === last?.UserInfo) return;
  if (hasSessionChanged()) return startOver();
  last = { AuthReducer, UserInfo };
  storage.write(savedUnder, JSON.stringify(last));
  if (AuthReducer.accessToken !== savedToken) savedToken = readToken();
}

// Another window has signed in or out: this one must not write its old session over that.
const hasSessionChanged = () => readToken() !== savedToken;

const readToken = () => saved().AuthReducer?.accessToken ?? '';

export const useStore = useSelector.withTypes<State>();
export const useUser = () => useStore(state => state.UserInfo.user);

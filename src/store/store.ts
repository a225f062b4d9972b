import { useSelector } from 'react-redux';
import { legacy_createStore as createStore, type Store } from 'redux';

import { storage } from '../platform/storage';
import type { Change } from './changes';
import { reduce, type State } from './slices';

const savedUnder = 'root';

// The device's store answers at once, so the first screen already sees the saved session.
export const store: Store<State, Change> = createStore(reduce, restored());

store.subscribe(save);

function restored(): State | undefined {
  const first = reduce(undefined, { type: 'SERVER_UP' });
  try {
    const saved = JSON.parse(storage.read(savedUnder) ?? '{}') as Partial<State>;
    return {
      ...first,
      AuthReducer: { ...first.AuthReducer, ...saved.AuthReducer },
      // only a failed request of this run can tell that the services are down
      UserInfo: { ...first.UserInfo, ...saved.UserInfo, isServerDown: false },
    };
  } catch {
    return first;
  }
}

let last: Pick<State, 'AuthReducer' | 'UserInfo'> | undefined;

function save() {
  const { AuthReducer, UserInfo } = store.getState();
  if (AuthReducer === last?.AuthReducer && UserInfo === last?.UserInfo) return;
  last = { AuthReducer, UserInfo };
  storage.write(savedUnder, JSON.stringify(last));
}

export const useStore = useSelector.withTypes<State>();
export const useUser = () => useStore(state => state.UserInfo.user);

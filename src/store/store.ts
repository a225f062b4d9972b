import { useSelector } from 'react-redux';
import { legacy_createStore as createStore, type Store } from 'redux';

import { hearOtherWindows, keepInWindow, keptInWindow, startOver } from '../platform/host';
import type { Change } from './changes';
import { lastingOf, readLasting } from './lasting';
import { saved } from './saved';
import { reduce, withLasting, type State } from './slices';

const lasting = saved('root', readLasting);

// The device's store answers at once, so the first screen already sees the saved session.
export const store: Store<State, Change> = createStore(
  reduce,
  reduce(undefined, { type: 'RESTORED', payload: lasting.now() }),
);

// Two windows may look at two categories of one tournament.
const categories = 'categories';
store.dispatch({ type: 'SET_CATEGORY_ID', payload: JSON.parse(keptInWindow(categories) ?? '{}') });
store.subscribe(() =>
  keepInWindow(categories, JSON.stringify(store.getState().tournamentReducer.categoryIds)),
);

let last = store.getState();

store.subscribe(save);
hearOtherWindows(catchUp);

function catchUp() {
  if (hasSessionChanged()) return startOver();
  last = withLasting(last, lasting.now());
  store.dispatch({ type: 'RESTORED', payload: lasting.now() });
}

// Only what this window has changed.
function save() {
  const [before, now] = [lastingOf(last), lastingOf(store.getState())];
  const changes = {
    AuthReducer: changed(before.AuthReducer, now.AuthReducer),
    UserInfo: changed(before.UserInfo, now.UserInfo),
  };
  if (!changes.AuthReducer && !changes.UserInfo) return;
  if (hasSessionChanged()) return startOver();
  last = store.getState();
  lasting.change(there => withLasting(there, changes));
}

function changed<Slice extends object>(before: Slice, now: Slice) {
  const fields = Object.entries(now).filter(([name, value]) => value !== before[name as keyof Slice]);
  return fields[0] && (Object.fromEntries(fields) as Partial<Slice>);
}

// Another window has signed in or out: this one must not write its old session over that.
const hasSessionChanged = () => lasting.now().AuthReducer.accessToken !== last.AuthReducer.accessToken;

export const useStore = useSelector.withTypes<State>();
export const useUser = () => useStore(state => state.UserInfo.user);

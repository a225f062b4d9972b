import { store } from '../../store/store';

// What the feed remembers is personal: the next session starts with a new one, and late answers fill the old.
export function perSession<Memory>(make: () => Memory) {
  let kept: { token: string; memory: Memory } | undefined;
  return () => {
    const token = store.getState().AuthReducer.accessToken;
    if (kept?.token !== token) kept = { token, memory: make() };
    return kept.memory;
  };
}

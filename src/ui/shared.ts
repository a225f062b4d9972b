import { useSyncExternalStore } from 'react';

// A value that lives outside the components and that they can follow.
export function shared<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const get = () => value;
  const subscribe = (changed: () => void) => {
    listeners.add(changed);
    return () => void listeners.delete(changed);
  };
  return {
    get,
    subscribe,
    set(next: Value) {
      value = next;
      listeners.forEach(changed => changed());
    },
    useValue: () => useSyncExternalStore(subscribe, get, get),
  };
}

import { KeyValueStorage, storage } from '../platform/storage';
import { store } from './store';

// What was entered in a form and is not accepted yet.
export interface Entries<Values> {
  now: () => Partial<Values>;
  put: (entries: Partial<Values>) => void;
  subscribe: (changed: () => void) => () => void;
}

function entries<Values>(first: Partial<Values>, keep?: (next: Partial<Values>) => void): Entries<Values> {
  let current = first;
  const readers = new Set<() => void>();
  return {
    now: () => current,
    put(next) {
      current = next;
      keep?.(next);
      readers.forEach(changed => changed());
    },
    subscribe(changed) {
      readers.add(changed);
      return () => void readers.delete(changed);
    },
  };
}

const place = (userId: string) => `drafts ${userId}`;
const draftsOf = (userId: string) =>
  (KeyValueStorage.getItem(place(userId)) ?? {}) as Record<string, object | undefined>;

const inUse = new Map<string, unknown>();

// A draft lies on the device, under its user. All who ask for it share it: two pages of one form, and an upload that ends
// after its page was left. Without a name, the entries go with the page.
export function draft<Values>(name?: string): Entries<Values> {
  const userId = store.getState().UserInfo.user?._id;
  if (!name || !userId) return entries<Values>({});
  const key = `${userId} ${name}`;
  const known = inUse.get(key) as Entries<Values> | undefined;
  if (known) return known;
  const opened: Entries<Values> = entries((draftsOf(userId)[name] ?? {}) as Partial<Values>, next => {
    if (inUse.get(key) !== opened) return; // its user has signed out
    const isEmpty = Object.keys(next).length === 0;
    KeyValueStorage.setItem(place(userId), { ...draftsOf(userId), [name]: isEmpty ? undefined : next });
  });
  inUse.set(key, opened);
  return opened;
}

export function forgetDrafts(userId: string) {
  inUse.clear();
  storage.remove(place(userId));
}

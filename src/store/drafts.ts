import { fitting, type Like } from '../rules/fitting';
import { shared } from '../ui/shared';
import { saved } from './saved';
import { store } from './store';

// What was entered in a form and is not accepted yet.
export interface Entries<Values> {
  now: () => Partial<Values>;
  put: (entries: Partial<Values>) => void;
  subscribe: (changed: () => void) => () => void;
}

type Drafts = Partial<Record<string, object>>;

const none = {};

// All that a user has entered, by the names of the drafts.
export const draftsOf = (userId: string) =>
  saved<Drafts>(`drafts ${userId}`, kept => fitting<Drafts>(kept, {}) ?? {});

// A draft lies on the device, under its user. All who ask for it share it: two pages of one form, and an upload that ends
// after its page was left. Without a name, the entries go with the page. What isn't `like` the form's values is left out.
export function draft<Values extends object>(
  name: string | undefined,
  like: Partial<Values>,
): Entries<Values> {
  const userId = store.getState().UserInfo.user?._id;
  if (!name || !userId) {
    const { get: now, set: put, subscribe } = shared<Partial<Values>>({});
    return { now, put, subscribe };
  }
  const drafts = draftsOf(userId);
  let kept: object | undefined;
  let entries: Partial<Values> = none;
  return {
    now() {
      const there = drafts.now()[name];
      if (there !== kept) entries = fitting((kept = there), like as Like<Partial<Values>>) ?? none;
      return entries;
    },
    put: next => drafts.change(all => ({ ...all, [name]: Object.keys(next).length ? next : undefined })),
    subscribe: drafts.subscribe,
  };
}

import { fitting, type Like } from '../rules/fitting';
import { saved } from './saved';

export interface Note {
  userId: string;
  notedAt?: number;
}

// What must reach the services whatever happens. It lies on the device, under its user, until they have answered it.
// A later note about the same thing takes the place of the earlier one.
export function notes<Kept extends Note>(name: string, about: (note: Kept) => string, like: Like<Kept>) {
  const kept = (userId: string) => saved<unknown[]>(`${name} ${userId}`, list => [list ?? []].flat());
  const read = (note: unknown) => fitting(note, like) ?? undefined;

  const of = (userId: string) =>
    kept(userId)
      .now()
      .flatMap(note => read(note) ?? [])
      .map(note => ({ ...note, userId }));

  function replace(note: Kept, by: Kept[]) {
    const isOther = (other: unknown) => {
      const known = read(other);
      return !known || about(known) !== about(note);
    };
    kept(note.userId).change(all => [...all.filter(isOther), ...by]);
  }

  return {
    of,
    isWaiting: (userId: string) => kept(userId).now().length > 0,
    // What this release can't read stays for one that can.
    hasUnreadable: (userId: string) =>
      kept(userId)
        .now()
        .some(note => !read(note)),
    has: (note: Kept) =>
      of(note.userId).some(other => about(other) === about(note) && other.notedAt === note.notedAt),
    put: (note: Kept) => replace(note, [note]),
    forget: (note: Kept) => replace(note, []),
  };
}

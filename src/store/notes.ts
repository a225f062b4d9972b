import { KeyValueStorage } from '../platform/storage';

// What must reach the services whatever happens. It lies on the device, under its user, until they have answered it.
// A later note about the same thing takes the place of the earlier one.
export function notes<Note extends { notedAt: number }>(name: string, about: (note: Note) => string) {
  const place = (userId: string) => `${name} ${userId}`;

  function of(userId: string): Note[] {
    const kept = KeyValueStorage.getItem(place(userId));
    return Array.isArray(kept) ? kept : [];
  }

  const beside = (userId: string, note: Note) => of(userId).filter(other => about(other) !== about(note));

  return {
    of,
    has: (userId: string, note: Note) =>
      of(userId).some(other => about(other) === about(note) && other.notedAt === note.notedAt),
    put: (userId: string, note: Note) =>
      KeyValueStorage.setItem(place(userId), [...beside(userId, note), note]),
    forget: (userId: string, note: Note) => KeyValueStorage.setItem(place(userId), beside(userId, note)),
  };
}

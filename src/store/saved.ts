import { hearOtherWindows } from '../platform/host';
import { storage } from '../platform/storage';

// What lies on the device under one name.
export interface Saved<Value> {
  now: () => Value;
  change: (changed: (value: Value) => Value) => void;
  subscribe: (changed: () => void) => () => void;
}

const inUse = new Map<string, unknown>();
const readers = new Set<() => void>();
const tellReaders = () => readers.forEach(changed => changed());

hearOtherWindows(tellReaders);

// All windows of a browser save to one place: what is read is what lies there now, and only the change is made to that.
// What a full device doesn't take stays here, until it does. `read` makes sense of whatever an earlier release has saved.
export function saved<Value>(name: string, read: (kept: unknown) => Value): Saved<Value> {
  const known = inUse.get(name) as Saved<Value> | undefined;
  if (known) return known;

  let text: string | undefined;
  let value = read(undefined);
  let untaken: ((value: Value) => Value)[] = [];
  const isInUse = () => inUse.get(name) === opened;

  function now() {
    const newest = isInUse() ? storage.read(name) : text;
    if (newest !== text) {
      text = newest;
      value = untaken.reduce((before, change) => change(before), read(parsed(newest)));
    }
    return value;
  }

  function change(changed: (value: Value) => Value) {
    value = changed(now());
    if (isInUse()) {
      untaken.push(changed);
      const next = JSON.stringify(value);
      storage.write(name, next);
      text = storage.read(name);
      if (text === next) untaken = [];
    }
    tellReaders();
  }

  const opened: Saved<Value> = {
    now,
    change,
    subscribe(changed) {
      readers.add(changed);
      return () => void readers.delete(changed);
    },
  };
  inUse.set(name, opened);
  return opened;
}

function parsed(text = 'null'): unknown {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return text;
  }
}

// Whoever still holds it goes on without the device: an answer that outlasts a sign-out brings nothing back.
export function forgetSaved(isGone: (name: string) => boolean) {
  for (const name of [...inUse.keys(), ...storage.names()].filter(isGone)) {
    inUse.delete(name);
    storage.remove(name);
  }
}

import { hashKey } from '@tanstack/react-query';
import { useRef, useState, useSyncExternalStore } from 'react';

import { draft } from '../store/drafts';
import type { Focusable } from '../ui/focusable';

type Name<Values> = keyof Values & string;

// What is wrong, in the order of the page. A row of a list has names of its own: 'prizes.2.title'.
export type Problems<Values> = Partial<Record<Name<Values> | `${Name<Values>}.${string}`, string>>;

interface Options<Values> {
  start: Values; // the stored record, or an empty one
  problemsWith: (values: Values) => Problems<Values>;
  draft?: string; // the name under which the entries outlive the page and a restart
  mayBeOld?: true; // nothing reads `start` again: what was typed is a change also where it reads as before
}

export const isSame = (one: unknown, other: unknown) => one === other || hashKey([one]) === hashKey([other]);

// The entries that differ from what is there.
export const changesTo = <Values extends object>(there: Partial<Values>, entries: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(entries).filter(([name, value]) => !isSame(value, there[name as Name<Values>])),
  ) as Partial<Values>;

// Nothing is judged before the first try to save; from then on every change is.
export function useJudging<Name extends string>(problems: Partial<Record<Name, string>>) {
  const [isJudged, setJudged] = useState(false);
  const fields = useRef<Partial<Record<Name, Focusable | null>>>({});
  const shown: typeof problems = isJudged ? problems : {};
  return {
    problems: shown,
    hold: (name: Name, field: Focusable | null) => void (fields.current[name] = field),
    // Goes to the first problem and answers its words; nothing when all is well.
    judge(): string | undefined {
      setJudged(true);
      const [name] = Object.keys(problems) as Name[];
      if (name) fields.current[name]?.focus();
      return name && problems[name];
    },
    forgive: () => setJudged(false),
  };
}

// Only the changes are held, over the record as it is now.
export function useForm<Values extends object>({
  start,
  problemsWith,
  draft: name,
  mayBeOld,
}: Options<Values>) {
  const [entries] = useState(() => draft<Values>(name, start));
  const changes = useSyncExternalStore(entries.subscribe, entries.now);
  const values: Values = { ...start, ...changes };
  const { forgive, ...judging } = useJudging<keyof Problems<Values>>(problemsWith(values));

  // What depends on earlier entries, such as a late answer, is given as a function.
  function change(part: Partial<Values> | ((now: Values) => Partial<Values>)) {
    const before = entries.now();
    const changed = typeof part === 'function' ? part({ ...start, ...before }) : part;
    const typed = { ...before, ...changed };
    entries.put(mayBeOld ? typed : changesTo(start, typed));
  }

  // Drops what was entered, or only what is still as it was sent.
  function forget(sent?: Partial<Values>) {
    entries.put(sent ? changesTo(sent, entries.now()) : {});
    if (!sent) forgive();
  }

  // `changes` is what an edit sends.
  return { values, changes, ...judging, change, forget };
}

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;

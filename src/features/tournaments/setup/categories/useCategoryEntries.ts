import { sportOf } from '../../../../rules/sports';
import { changesTo, useJudging } from '../../../../shell/form';
import { errorToast } from '../../../../shell/toast';
import { useUser } from '../../../../store/store';
import { without, type Setup } from '../useSetup';
import {
  categoryRequestOf,
  problemsWith,
  withEntry,
  type CategoryValues,
  type Timings,
} from './categoryValues';
import { NEW } from './useCategories';

// What is typed into one category lies in the tournament's draft, over what the category starts with.
export function useCategoryEntries({ values: draft, change }: Setup, id: string, start: CategoryValues) {
  const userId = useUser()?._id ?? '';
  const entered = { ...start, ...draft.typed[id] };
  // Some sports are played in pairs only, also when the sport was changed after the choice.
  const isPairsOnly = id === NEW && !sportOf(draft.sort_name).hasSingles;
  const values = isPairsOnly && entered.playType === 'Single' ? { ...entered, playType: '' } : entered;

  function keep(next: (before?: Partial<CategoryValues>) => Partial<CategoryValues>) {
    change(({ typed }) => {
      const entries = changesTo(start, next(typed[id]));
      return { typed: Object.keys(entries).length > 0 ? { ...typed, [id]: entries } : without(typed, id) };
    });
  }

  const { problems, hold, judge } = useJudging(problemsWith(values, start.fee));

  // Says why it can't be sent.
  function isSound() {
    const problem = judge();
    if (problem) errorToast(problem);
    return !problem;
  }

  return {
    values,
    isNew: id === NEW,
    isPairsOnly,
    enter: (entry: Partial<CategoryValues>) =>
      keep(before => ({ ...before, ...withEntry(values, entry, id === NEW) })),
    drop: () => keep(() => ({})),
    problems,
    hold,
    isSound,
    request: (timings: Timings) => categoryRequestOf(values, timings, userId),
  };
}

export type CategoryEntries = ReturnType<typeof useCategoryEntries>;

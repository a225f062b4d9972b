/*
 * Gathers the categories that a tournament's form shows, and runs their creation, edit and removal
 * against the services. The rows come from the stored tournament or the draft's `unanswered`,
 * joined by the unused ones that belong to this form. Once a change is accepted, the cached
 * answers and the draft are mended by hand, so the rows don't depend on another load. The draft
 * also carries addedIds, which tie new categories to a stored tournament, and the ids noted for a
 * creation without an answer.
 */
import { categoryLabel } from '../../../../rules/categoryLabel';
import { answered, type ApiResult } from '../../../../services/apiResult';
import {
  deleteCategory,
  getCategory,
  getTournamentDetail,
  updateCategoryDataApi,
  type Category,
  type CategoryRequest,
  type TournamentDetail,
} from '../../../../services/tournaments';
import { useAction } from '../../../../shell/act';
import { confirm, tell } from '../../../../shell/ask';
import { keyOf } from '../../../../shell/keys';
import { useServiceQuery } from '../../../../shell/load';
import { saveWhole } from '../../../../shell/saveWhole';
import { successToast } from '../../../../shell/toast';
import { answers } from '../../../../store/answers';
import { useUser } from '../../../../store/store';
import { tournamentKey } from '../../useTournament';
import { without, type Setup } from '../useSetup';
import { categoryEditOf, categoryValuesOf, idOf, type CategoryValues } from './categoryValues';
import { createCategory } from './createCategory';
import { useReserved } from './useReserved';

export const NEW = 'new'; // in the place of an id

// The categories as a row of the form has them. What one answers by its id needn't be whole.
async function getStored(tournamentId?: string): Promise<ApiResult<Category[]>> {
  // A new tournament has no detail to ask for; its categories are found in the unused list.
  if (!tournamentId) return getCategory();
  const detail = await getTournamentDetail(tournamentId);
  return detail.ok ? answered(detail.data.tournament.category_details) : detail;
}

// A new tournament gets all of its organiser's unused categories but the reserved, a stored one those that were added to
// it. The services store each change at once.
export function useCategories({ tournament, values, change }: Setup) {
  const { addedIds, listedBefore, unanswered } = values;
  const userId = useUser()?._id ?? '';
  // A stored tournament with nothing added has all its rows already, so a failure of the unused
  // list doesn't count for it.
  const needsUnused = !tournament || addedIds.length > 0;
  const unused = useServiceQuery(getCategory, [], { when: needsUnused });
  const reserved = useReserved();
  const failure = needsUnused ? unused.failure : undefined;
  const held = tournament ? (tournament.category_details ?? []) : unanswered?.categories;
  const joining = unused.data?.filter(one =>
    tournament ? addedIds.includes(idOf(one)) : !reserved.includes(idOf(one)),
  );
  // A category that is both held and joining shows once: the Map keeps its first place, with the
  // entry of the unused list. While neither source is there, data stays undefined, which judge
  // tells from a load that is still running.
  const data = (held ?? joining) && [
    ...new Map([...(held ?? []), ...(joining ?? [])].map(one => [idOf(one), one])).values(),
  ];

  const [unusedKey, detailKey] = [keyOf(getCategory), tournamentKey(tournament?._id ?? '')];
  const changes = [unusedKey, detailKey];

  // Shows what the services have accepted, though they may not answer again.
  function replace(id: string, by: (category: Category) => Category[]) {
    // `by` gives what takes the category's place: [] removes it, a list of one replaces it.
    const mend = (list: Category[] = []) => list.flatMap(one => (idOf(one) === id ? by(one) : one));
    // Without a cached list nothing is mended; `mend` alone would make an empty list of it, which
    // looks loaded.
    answers.setQueryData<Category[]>(unusedKey, list => list && mend(list));
    answers.setQueryData<TournamentDetail>(
      detailKey,
      detail =>
        detail && {
          ...detail,
          tournament: { ...detail.tournament, category_details: mend(detail.tournament.category_details) },
        },
    );
    // What was typed for this id goes too, as it is stored by now or its category is gone.
    change(now => ({
      typed: without(now.typed, id),
      unanswered: now.unanswered && { ...now.unanswered, categories: mend(now.unanswered.categories) },
    }));
  }

  const creation = useAction(
    async (request: CategoryRequest, onDone: () => void) => {
      // The noted ids go into the draft, where the next press finds them as listedBefore.
      const answer = await createCategory(request, listedBefore, listed => change({ listedBefore: listed }));
      if (answer.ok) onDone();
      return answer;
    },
    {
      changes: [unusedKey],
      done({ made, listed }) {
        answers.setQueryData<Category[]>(unusedKey, listed);
        // A new tournament takes the unused categories without a list of ids, a stored one has to
        // remember which were made for it. The empty maximum lies over the one the next category
        // starts with, so it must be typed again.
        change(now => ({
          addedIds: tournament ? [...now.addedIds, idOf(made)] : [],
          typed: { ...now.typed, [NEW]: { maximum: '', ...keptOf(now.typed[NEW]) } },
        }));
        tell('Category created successfully!', 'Success');
      },
      failed: ({ message }) => void tell(message, 'Error'),
    },
  );

  const edit = useAction(
    (row: Category, typed: Partial<CategoryValues>, knownFees: string[], onDone: () => void) => {
      const id = idOf(row);
      // Without a fee it isn't told whole, and would become free.
      const among = (list: Category[]) =>
        list.find(one => idOf(one) === id && one.registration_fee !== undefined) ?? row;
      return saveWhole(getStored, [tournament?._id], {
        // After an agreed question only the fee it was about counts as known: agreed at 900 and
        // 950 by now, a typed 1000 is asked about again.
        conflict: (newest, agreed) =>
          feeQuestion(typed, among(newest), agreed ? [categoryValuesOf(among(agreed)).fee] : knownFees),
        async write(list) {
          const newest = among(list);
          // The typed entries are laid over the newest category, so fields that were changed
          // elsewhere in the meantime aren't sent back with their old values.
          const request = categoryEditOf(newest, typed, userId);
          const answer = await updateCategoryDataApi(id, request);
          if (answer.ok) {
            onDone();
            const { start_date, end_date } = newest;
            // The request has its dates as clubTime formats them, so the stored ones are put back.
            // The fee with GST may belong to the old fee and is cleared.
            const edited = { ...newest, ...request, registration_fee_gst: undefined, start_date, end_date };
            replace(id, stored => [{ ...stored, ...edited }]);
          }
          return answer;
        },
      });
    },
    { changes },
  );

  const removal = useAction(
    async (id: string) => {
      const answer = await deleteCategory(id);
      // A 404 means that it is gone already, so it leaves the rows like one deleted now.
      if (!answer.ok && answer.status !== 404) return answer;
      replace(id, () => []);
      // An id left here would keep needsUnused true for a category that no longer exists.
      change(now => ({ addedIds: now.addedIds.filter(other => other !== id) }));
      return answered();
    },
    { changes, done: () => successToast('Category deleted successfully') },
  );

  async function remove(category: Category) {
    const isSure = await confirm({
      title: 'Delete Category',
      description: `Are you sure you want to delete ${categoryLabel(category).title || 'this category'}?`,
      yes: 'Delete',
      look: 'danger',
    });
    if (isSure) removal.run(idOf(category));
  }

  // Why the tournament can't be sent with these.
  function judge() {
    if (failure) {
      unused.refresh();
      return 'The categories did not load. Please try again.';
    }
    // Comes before the look at data: a stored tournament shows its own rows while the added ones
    // are still on their way, and would be sent without them.
    if (needsUnused && unused.isLoading) return 'The categories are still loading. Please try again.';
    if (!data?.length) return 'Please add a category';
  }

  const isChanging = creation.isRunning || edit.isRunning || removal.isRunning;
  return { data, failure, refresh: unused.refresh, isChanging, creation, edit, remove, judge };
}

// The next category starts with the levels and the GST of the last.
const keptOf = ({ rating, includesGst }: Partial<CategoryValues> = {}) => ({
  ...(rating && { rating }),
  ...(includesGst !== undefined && { includesGst }),
});

/**
 * Asks before a typed fee replaces one the organiser hasn't seen. With '800' known and '900'
 * stored by now, a typed '1000' is asked about; a typed '900' or an untouched fee isn't.
 */
function feeQuestion({ fee }: Partial<CategoryValues>, newest: Category, knownFees: string[]) {
  const now = categoryValuesOf(newest).fee;
  if (fee === undefined || fee === now || knownFees.includes(now)) return undefined;
  return {
    title: 'The fee has changed',
    description: `${categoryLabel(newest).title} costs ₹${now || 0} by now. Do you want to make it ₹${fee}?`,
    yes: `Make it ₹${fee}`,
  };
}

export type Categories = ReturnType<typeof useCategories>;

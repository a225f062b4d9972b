import { clubTime } from '../../../../rules/clubTime';
import { answered, NETWORK_UNAVAILABLE, type Answered, type ApiResult } from '../../../../services/apiResult';
import { getAllUTRegistration, getEventList, type Tournament } from '../../../../services/events';
import { getTournamentDetail, postTournamentForm } from '../../../../services/tournaments';
import { changesTo, isSame } from '../../../../shell/form';
import { idOf } from '../categories/categoryValues';
import { isRefusal } from '../isRefusal';
import { saveEdits } from '../saveEdits';
import type { Unanswered } from '../useSetup';

// A request without an answer is noted. Only when the tournament that it may have made isn't found, it is sent again as it
// was; what was changed since follows as an edit.
export async function createTournament(
  wanted: Unanswered,
  earlier: Unanswered | null,
  note: (sent: Unanswered | null) => void,
): Promise<ApiResult<Tournament>> {
  if (earlier) {
    const found = await findMade(earlier);
    if (!found.ok) return found;
    const made = found.data ? answered(found.data) : await postTournamentForm(earlier.request);
    if (made.ok) return catchUp(made, earlier, wanted);
    if (!isRefusal(made)) return made;
  }
  note(wanted); // before it leaves: the app may end while it waits
  const answer = await postTournamentForm(wanted.request);
  if (!answer.ok && (isRefusal(answer) || answer.code === NETWORK_UNAVAILABLE)) note(null);
  return answer;
}

// The organiser may have others of this name: it is the one with exactly these categories, less what was deleted since.
async function findMade({
  request: sent,
  categories,
}: Unanswered): Promise<ApiResult<Tournament | undefined>> {
  const [own, all] = await Promise.all([
    getAllUTRegistration(sent.user_id),
    getEventList({ page: 1, tag: 'All', keyword: sent.tournament_name }),
  ]);
  if (!own.ok) return own;
  if (!all.ok) return all;
  const alike = [...own.data, ...all.data].filter(
    one =>
      one.V3 &&
      one.tournament_name.trim() === sent.tournament_name.trim() &&
      clubTime(one.start_date, 'YYYY-MM-DD HH:mm') === `${sent.start_date} ${sent.start_time}`,
  );
  for (const id of new Set(alike.map(({ _id }) => _id))) {
    const detail = await getTournamentDetail(id);
    if (!detail.ok) return detail;
    const { tournament, isOrgainser } = detail.data;
    const ids = new Set(tournament.category_details.map(idOf));
    if (isOrgainser && isSame([...ids].sort(), categories.map(idOf).sort())) return answered(tournament);
  }
  return answered(undefined);
}

async function catchUp(made: Answered<Tournament>, earlier: Unanswered, wanted: Unanswered) {
  const entries = changesTo(earlier.values, wanted.values);
  const addedIds = wanted.request.tournament_category_ids.filter(
    id => !earlier.request.tournament_category_ids.includes(id),
  );
  if (Object.keys(entries).length === 0 && addedIds.length === 0) return made;
  const edited = await saveEdits(made.data._id, entries, addedIds);
  return edited.ok
    ? made
    : {
        ...edited,
        message: `The tournament is created, but your later changes are not saved. ${edited.message}`,
      };
}

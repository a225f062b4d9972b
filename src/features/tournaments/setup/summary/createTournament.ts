import { NETWORK_UNAVAILABLE, type Answered, type ApiResult } from '../../../../services/apiResult';
import type { Tournament } from '../../../../services/events';
import { postTournamentForm } from '../../../../services/tournaments';
import { changesTo } from '../../../../shell/form';
import { isRefusal } from '../isRefusal';
import { saveEdits } from '../saveEdits';
import type { Unanswered } from '../useSetup';

// The same request answers the same tournament. So one without an answer is noted, and sent again as it was before
// anything else; what was changed since follows as an edit.
export async function createTournament(
  wanted: Unanswered,
  earlier: Unanswered | null,
  note: (sent: Unanswered | null) => void,
): Promise<ApiResult<Tournament>> {
  if (earlier) {
    const made = await postTournamentForm(earlier.request);
    if (made.ok) return catchUp(made, earlier, wanted);
    if (!isRefusal(made)) return made;
  }
  note(wanted); // before it leaves: the app may end while it waits
  const answer = await postTournamentForm(wanted.request);
  if (!answer.ok && (isRefusal(answer) || answer.code === NETWORK_UNAVAILABLE)) note(null);
  return answer;
}

async function catchUp(made: Answered<Tournament>, earlier: Unanswered, wanted: Unanswered) {
  const entries = changesTo(earlier.values, wanted.values);
  const addedIds = wanted.request.tournament_category_ids.filter(
    id => !earlier.request.tournament_category_ids.includes(id),
  );
  if (Object.keys(entries).length === 0 && addedIds.length === 0) return made;
  const edited = await saveEdits(made.data._id, entries, { addedIds, unlisted: wanted.categories });
  return edited.ok
    ? made
    : {
        ...edited,
        message: `The tournament is created, but your later changes are not saved. ${edited.message}`,
      };
}

import { answered, type ApiResult } from '../../../../services/apiResult';
import {
  getListOfGroup,
  getUpdateScore,
  knockouts,
  mymatches,
  type TournamentMatch,
} from '../../../../services/tournamentMatches';
import { keyOf, renewed, type Load } from '../../../../shell/keys';
import { answers } from '../../../../store/answers';

type Lists = Load<[tournamentId: string, groupId?: string], TournamentMatch[]>;

// What a tab lists of this person's matches. A match doesn't tell its group: the group's own list does, which is kept for
// when it is shown.
function own(load: Lists) {
  async function groupWithOwn(tournamentId: string, categoryId: string): Promise<ApiResult<string>> {
    const groups = await renewed(getListOfGroup, categoryId, tournamentId);
    if (!groups.ok) return groups;
    const ids = [...groups.data, knockouts].map(({ _id }) => _id);

    async function look(id: string) {
      const matches = await renewed(load, tournamentId, id);
      if (!matches.ok) return matches;
      return answered(matches.data.some(({ category_id }) => category_id === categoryId) ? id : '');
    }

    // First the one that was found last: until no match is left in it, nobody is taken to another.
    const queryKey = keyOf(groupWithOwn, tournamentId, categoryId);
    const last = answers.getQueryData<string>(queryKey);
    if (last && ids.includes(last)) {
      const found = await look(last);
      if (!found.ok || found.data) return found;
    }

    // The first with a match counts, whatever became of the others. That there is none takes every answer.
    let none: ApiResult<string> = answered('');
    for (const looking of ids.filter(id => id !== last).map(look)) {
      const found = await looking;
      if (found.ok && found.data) return found;
      if (!found.ok) none = found;
    }
    if (last && !none.ok) answers.setQueryData(queryKey, ''); // a failure would leave it standing
    return none;
  }
  return { load, groupWithOwn };
}

export const ownMatches = { mine: own(mymatches), toScore: own(getUpdateScore) };

import { answered } from '../../../../services/apiResult';
import {
  getListOfGroup,
  getUpdateScore,
  knockouts,
  mymatches,
  type TournamentMatch,
} from '../../../../services/tournamentMatches';
import { answerOf, keyOf, type Load } from '../../../../shell/keys';
import { answers } from '../../../../store/answers';

type Lists = Load<[tournamentId: string, groupId?: string], TournamentMatch[]>;

// What a tab lists of this person's matches. A match doesn't tell its group: the group's own list does, which is kept for
// when it is shown.
function own(load: Lists) {
  async function groupWithOwn(tournamentId: string, categoryId: string) {
    const groups = await getListOfGroup(categoryId, tournamentId);
    if (!groups.ok) return groups;
    // First the one that was found last: while a match is left in it, nobody is taken to another.
    const last = answers.getQueryData(keyOf(groupWithOwn, tournamentId, categoryId));
    const ids = [...groups.data, knockouts].map(({ _id }) => _id);
    for (const id of ids.sort((one, other) => Number(other === last) - Number(one === last))) {
      const matches = await answers.fetchQuery({
        queryKey: keyOf(load, tournamentId, id),
        queryFn: () => answerOf(() => load(tournamentId, id)),
      });
      if (matches.some(({ category_id }) => category_id === categoryId)) return answered(id);
    }
    return answered('');
  }
  return { load, groupWithOwn };
}

export const ownMatches = { mine: own(mymatches), toScore: own(getUpdateScore) };

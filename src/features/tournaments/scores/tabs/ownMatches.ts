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
const own = (load: Lists) => ({
  load,
  async firstGroup(tournamentId: string, categoryId: string) {
    const groups = await getListOfGroup(categoryId, tournamentId);
    if (!groups.ok) return groups;
    for (const { _id } of [...groups.data, knockouts]) {
      const matches = await answers.fetchQuery({
        queryKey: keyOf(load, tournamentId, _id),
        queryFn: () => answerOf(() => load(tournamentId, _id)),
      });
      if (matches.some(({ category_id }) => category_id === categoryId)) return answered(_id);
    }
    return answered('');
  },
});

export const ownMatches = { mine: own(mymatches), toScore: own(getUpdateScore) };

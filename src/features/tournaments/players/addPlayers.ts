import { answered, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import {
  addPlayersToCategory,
  getRegistrationPlayer,
  type AddedPlayers,
} from '../../../services/tournaments';
import { lookUp } from '../../../shell/lookUp';

// All are added or none. Without an answer the category's teams tell which.
export async function addPlayers(added: AddedPlayers): Promise<ApiResult<void>> {
  const answer = await addPlayersToCategory(added);
  if (answer.ok || answer.code !== OUTCOME_UNKNOWN) return answer;
  const areIn = await lookUp(
    () => getRegistrationPlayer(added.category_id, added.tournament_id),
    teams => added.user_ids.every(id => teams.some(({ id1, id2 }) => id === id1 || id === id2)),
  );
  return areIn ? answered() : answer;
}

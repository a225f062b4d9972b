import type { Tournament } from '../../../services/events';
import { updateTournament, type TournamentDetail } from '../../../services/tournaments';
import { answers } from '../../../store/answers';
import { tournamentKey } from '../useTournament';

type Change = Pick<Tournament, 'tournament_banner_img' | 'last_day_for_registration'>;

// What the services have stored shows at once: the home doesn't stand there as before until it has loaded again.
export async function changeTournament(id: string, change: Change) {
  const answer = await updateTournament(id, change);
  if (!answer.ok) return answer;
  const { last_day_for_registration } = answer.data;
  const stored = { ...change, ...(last_day_for_registration && { last_day_for_registration }) };
  answers.setQueryData<TournamentDetail>(
    tournamentKey(id),
    detail => detail && { ...detail, tournament: { ...detail.tournament, ...stored } },
  );
  return answer;
}

import { answered } from '../../services/apiResult';
import { getTournamentDetail } from '../../services/tournaments';
import { store } from '../../store/store';
import { isBeingRecorded } from '../payments';
import { entryTo } from './checkout/teamEntry';

// As a player sees it: a category counts as entered while the services are being told of its payment. An edit goes by their
// own record.
export async function loadTournament(id: string) {
  const answer = await getTournamentDetail(id);
  const userId = store.getState().UserInfo.user?._id ?? '';
  if (!answer.ok) return answer;
  const { tournament } = answer.data;
  const category_details = tournament.category_details?.map(category =>
    isBeingRecorded(userId, entryTo(id, category))
      ? { ...category, is_eligible: true, can_join: false }
      : category,
  );
  return answered({ ...answer.data, tournament: { ...tournament, category_details } });
}

import {
  addRemoveFavouriteClubs,
  getFacilityList,
  getFavFacilityList,
  getFavouriteClubs,
  type Facility,
} from '../../services/clubs';
import { useAction } from '../../shell/act';
import { keyOf } from '../../shell/keys';
import { useServiceQuery, type Options } from '../../shell/load';
import { answers } from '../../store/answers';
import { useUser } from '../../store/store';

// Until the favourites are loaded, a club that came from a list says by itself whether it is one.
export function useFavouriteClubs(options?: Pick<Options, 'byMany'>) {
  const userId = useUser()?._id ?? '';
  const favourites = useServiceQuery(getFavouriteClubs, [userId], { when: userId !== '', ...options });

  const toggle = useAction(mark, {
    changes: [keyOf(getFacilityList), keyOf(getFavFacilityList), keyOf(getFavouriteClubs)],
    done: all => answers.setQueryData(keyOf(getFavouriteClubs, userId), all),
  });

  const isFavourite = ({ _id, isFav = false }: Facility) =>
    favourites.data ? isAmong(favourites.data, _id) : isFav;

  return {
    isFavourite,
    toggle: (club: Facility) => toggle.run(userId, club._id, !isFavourite(club)),
  };
}

const isAmong = (favourites: Facility[], clubId: string) => favourites.some(({ _id }) => _id === clubId);

// The service turns the mark over, and another phone may have done so already.
async function mark(user_id: string, facility_id: string, isWanted: boolean) {
  const turnOver = () => addRemoveFavouriteClubs({ user_id, facility_id });
  const answer = await turnOver();
  return answer.ok && isAmong(answer.data, facility_id) !== isWanted ? turnOver() : answer;
}

import {
  addRemoveFavouriteClubs,
  getFacilityList,
  getFavFacilityList,
  getFavouriteClubs,
  type Facility,
} from '../../services/clubs';
import { useAction } from '../../shell/act';
import { keyOf } from '../../shell/keys';
import { useServiceQuery } from '../../shell/load';
import { answers } from '../../store/answers';
import { useUser } from '../../store/store';

// Until the favourites are loaded, a club that came from a list says by itself whether it is one.
export function useFavouriteClubs() {
  const userId = useUser()?._id ?? '';
  const favourites = useServiceQuery(getFavouriteClubs, [userId], { when: userId !== '' });

  const toggle = useAction(addRemoveFavouriteClubs, {
    changes: [keyOf(getFacilityList), keyOf(getFavFacilityList), keyOf(getFavouriteClubs)],
    done: all => answers.setQueryData(keyOf(getFavouriteClubs, userId), all),
  });

  return {
    isFavourite: ({ _id, isFav = false }: Facility) =>
      favourites.data?.some(({ facility_id }) => facility_id._id === _id) ?? isFav,
    toggle: ({ _id }: Facility) => toggle.run({ user_id: userId, facility_id: _id }),
  };
}

import { useQueryClient } from '@tanstack/react-query';

import { addRemoveFavouriteClubs, getFavouriteClubs, type Facility } from '../../services/clubs';
import { useAction } from '../../shell/act';
import { useServiceQuery } from '../../shell/load';
import { useUser } from '../../store/store';

// The user's favourites. A club that came from a list says by itself whether it is one, until they are loaded.
export function useFavouriteClubs() {
  const userId = useUser()?._id ?? '';
  const key = ['favourite clubs', userId];
  const cache = useQueryClient();
  const favourites = useServiceQuery(key, () => getFavouriteClubs(userId), { when: userId !== '' });

  const toggle = useAction(addRemoveFavouriteClubs, {
    changes: [['clubs']],
    done: all => cache.setQueryData(key, all),
  });

  return {
    isFavourite: ({ _id, isFav = false }: Facility) =>
      favourites.data?.some(({ facility_id }) => facility_id._id === _id) ?? isFav,
    toggle: ({ _id }: Facility) => toggle.run({ user_id: userId, facility_id: _id }),
  };
}

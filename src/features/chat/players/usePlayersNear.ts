/*
 * Supplies the nearby player lists with their pages and their search, under the names that
 * FoundPlayers takes, so callers can spread the result into it. The user is left out by the
 * service, through the exclude list.
 */
import { getPlayerListFilter } from '../../../services/players';
import { usePagedQuery } from '../../../shell/pages';
import { useSearch } from '../../../shell/useSearch';
import { useStore, useUser } from '../../../store/store';

// The other players around the chosen place, and the search among them.
export function usePlayersNear(when = true) {
  const userId = useUser()?._id ?? '';
  const { latitude, longitude } = useStore(state => state.UserInfo.userCurrentLocation);
  const search = useSearch();
  const of = usePagedQuery(
    getPlayerListFilter,
    page => [
      { latitude, longitude },
      { keyword: search.words, exclude: [userId], page },
    ],
    { idOf: ({ _id }) => _id, when },
  );
  return { of, search };
}

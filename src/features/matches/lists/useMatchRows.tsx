import { getMyMatches, type Match } from '../../../services/matches';
import { useServiceQuery, type Options } from '../../../shell/load';
import type { LoadedRows } from '../../../shell/LoadedList';
import { useStore, useUser } from '../../../store/store';
import { NoMatches } from '../../../ui/NoMatches';
import { MatchCard } from '../MatchCard';

// The user's own, under "Bookings & Matches" and on the profile. No sport means all.
export function useMatchRows(sport: string, most: number, options?: Options): LoadedRows<Match> {
  const userId = useUser()?._id ?? '';
  const { latitude, longitude } = useStore(state => state.UserInfo.userCurrentLocation);
  return {
    of: useServiceQuery(getMyMatches, [userId, 1, most, { latitude, longitude }, sport], options),
    name: 'Your matches',
    idOf: ({ _id }) => _id,
    draw: match => <MatchCard payStatus match={match} />,
    empty: <NoMatches />,
  };
}

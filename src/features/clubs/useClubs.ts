import type { Sport } from '../../rules/sports';
import { whiteListedUsers } from '../../services/accounts';
import { getFacilityList } from '../../services/clubs';
import { testers } from '../../services/settings';
import { useServiceQuery } from '../../shell/load';
import { useStore, useUser } from '../../store/store';

export interface ClubFilter {
  city: string;
  sport: '' | 'all' | Sport;
}

export const noFilter: ClubFilter = { city: '', sport: '' };

// The clubs around the chosen place, the nearest first.
export function useClubs({ city: typed, sport } = noFilter) {
  const city = typed.trim();
  const userId = useUser()?._id;
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  return useServiceQuery(getFacilityList, [{ userId, city, place, sport }]);
}

// People who test the app also see the club that is there for tests.
export function useSeesTestClubs() {
  const number = String(useUser()?.mobileno ?? '').trim();
  const listed = useServiceQuery(whiteListedUsers, [{ userId: testers.listId, page: 0 }]);
  return number !== '' && [...(listed.data ?? []), testers.number].includes(number);
}

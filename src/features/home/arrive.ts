import { setUserLocation, setUserProfile } from '../../platform/analytics';
import { currentPosition } from '../../platform/location';
import { nameOf } from '../../rules/nameOf';
import { told } from '../../rules/told';
import type { User } from '../../services/accounts';
import { userLevels } from '../../shell/analytics/userProperties';
import type { Place } from '../../store/records';
import { bengaluru } from '../../store/slices';
import { store } from '../../store/store';
import { locateUser } from '../location';

// What happens behind the first look at the home page.
export async function arrive() {
  const { user, userCurrentLocation: place } = store.getState().UserInfo;
  if (user) setUserProfile(profileOf(user, place));
  const position = await currentPosition();
  if (!position) return;
  store.dispatch({ type: 'USER_PRESENT_LOCATION', payload: position });
  setUserLocation(position);
}

const profileOf = (user: User, { latitude: lat, longitude: lon }: Place) => ({
  Identity: user._id,
  Name: nameOf(user),
  Email: user.email,
  Phone: `${user.country_code ?? ''}${user.mobileno}`,
  Gender: user.gender,
  'User Level': userLevels(user),
  Location: { lat, lon },
  City: told(user.current_city),
  Country: user.country,
});

// Players who have not said where they live start in the city around them, unless they choose one first.
export async function settle() {
  if (!isUnsettled()) return;
  const found = await locateUser();
  if (found.ok && isUnsettled()) {
    store.dispatch({ type: 'USER_RECENT_SEARCHED_LOCATION', payload: found.data });
  }
}

function isUnsettled() {
  const { user, userCurrentLocation: place, userRecentSearchedLocation: chosen } = store.getState().UserInfo;
  return user && !user.location && !user.state && place.latitude === bengaluru.latitude && !chosen.length;
}

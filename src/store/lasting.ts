/*
 * Separates the part of the store's state that is saved from the part that passes, and turns
 * whatever was saved back into a complete `Lasting`. `lastingOf` cuts the passing fields off.
 * `readLasting` checks the saved value against the shapes declared here, settles whether there is
 * a session, lays the result over `firstState` and cuts once more with `lastingOf`.
 */
import { asConfigured } from '../rules/configuration';
import { fitting, needing } from '../rules/fitting';
import type { User, UserSkillLevel } from '../services/accounts';
import type { Conversation } from '../services/chat';
import type { Place, Position } from './records';
import { firstState, withLasting, type State } from './slices';

/**
 * A field added to either slice counts as lasting unless it is omitted both here and in
 * `lastingOf`.
 */
export interface Lasting {
  AuthReducer: Omit<State['AuthReducer'], 'currentScreen'>;
  UserInfo: Omit<State['UserInfo'], 'isServerDown'>;
}

export type PartOfLasting = { [Slice in keyof Lasting]?: Partial<Lasting[Slice]> };

// What of the store outlives a restart: neither where the player was nor that the services were down.
export function lastingOf({ AuthReducer, UserInfo }: State): Lasting {
  // The rest objects are new on each call, but their field values keep their identity, which the
  // store's `save` relies on when it compares them one by one.
  const { currentScreen, ...session } = AuthReducer;
  const { isServerDown, ...player } = UserInfo;
  return { AuthReducer: session, UserInfo: player };
}

/**
 * Accepts without converting: a latitude of '19.07' stays a text.
 */
const degrees = (value: unknown) =>
  typeof value === 'number' || typeof value === 'string' ? value : undefined;

/**
 * `{ name: 'Goa' }` without coordinates is no place, so Bengaluru stays the current city.
 */
const place = needing<Place>(['name', 'latitude', 'longitude'], {
  name: '',
  latitude: degrees,
  longitude: degrees,
  countryCode: '',
  stateCode: '',
  city: '',
});

const position = needing<Position>(['latitude', 'longitude'], { latitude: 0, longitude: 0 });

const chat = needing<Conversation>(['_id'], { _id: '', users: [], latest_message: {} });

const user = needing<User>(['_id'], {
  _id: '',
  firstname: '',
  lastname: '',
  email: '',
  country_code: '',
  gender: '',
  age_group: '',
  profile_url: '',
  bio: '',
  current_city: '',
  location: '',
  city: '',
  state: '',
  country: '',
  pincode: degrees,
  membership: '',
  roles: [''],
  skill_level_new: [needing<UserSkillLevel>(['skill_level'], { sport_type: '', rating: 0, skill_level: {} })],
  skill_level: '',
  gst_no: '',
  cname: '',
  caddress: '',
  caddress2: '',
  ccity: '',
  cstate: '',
  ccountry: '',
  cmail: '',
});

// What is missing or doesn't fit has its first value. A token without its user, or a user without a token, is no session.
export function readLasting(kept: unknown): Lasting {
  const read = fitting<PartOfLasting>(kept, {
    AuthReducer: { accessToken: '', eventFlyerLastViewed: '' },
    UserInfo: {
      user,
      showCoverFlow: true,
      userRecentSearchedLocation: [place],
      userCurrentLocation: place,
      userPresentLocation: position,
      socialConfig: asConfigured,
      privateChats: [chat],
      publicGroups: [chat],
    },
  });
  const { accessToken, ...others } = read?.AuthReducer ?? {};
  const { user: player, ...device } = read?.UserInfo ?? {};
  // Both were taken out of the spreads, so that only the settled pair goes back in.
  const session = accessToken && player ? { accessToken, user: player } : { accessToken: '', user: null };
  const restored = withLasting(firstState, {
    AuthReducer: { ...others, accessToken: session.accessToken },
    UserInfo: { ...device, user: session.user },
  });
  // `firstState` brought `currentScreen` and `isServerDown` along; here they go again.
  return lastingOf(restored);
}

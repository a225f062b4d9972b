/*
 * Defines the store's whole state and what each change does to it. `reduce` handles restoring,
 * signing in and signing out itself, because these touch several slices at once, and hands other
 * changes to the combined slices, where a rule returns just the fields to replace. `firstState` is
 * the ground that a sign-out and the reading of saved data build on.
 */
import { combineReducers } from 'redux';

import type { User } from '../services/accounts';
import type { Conversation } from '../services/chat';
import type { FrontEndConfig } from '../services/configuration';
import { slice, type Change } from './changes';
import type { Lasting, PartOfLasting } from './lasting';
import type { NotificationMark, Place, Position } from './records';

// Stands until a city is chosen.
export const bengaluru: Place = {
  name: 'Bengaluru',
  latitude: 12.9716,
  longitude: 77.5946,
  countryCode: 'IN',
  stateCode: 'KA',
};

/**
 * No rule here sets `accessToken`: it changes in `reduce`, together with the user.
 */
const AuthReducer = slice(
  {
    accessToken: '', // 'Bearer ' and the token; empty while nobody is signed in
    currentScreen: 'SplashScreen',
    eventFlyerLastViewed: null as string | null,
  },
  {
    CURRENT_SCREEN: currentScreen => ({ currentScreen }),
    EVENT_FLYER_LAST_VIEWED: eventFlyerLastViewed => ({ eventFlyerLastViewed }),
  },
);

const UserInfo = slice(
  {
    user: null as User | null,
    showCoverFlow: true, // the first-use tour is still due
    userRecentSearchedLocation: [] as Place[],
    userCurrentLocation: bengaluru,
    userPresentLocation: { latitude: 12.9716, longitude: 77.5946 } as Position,
    socialConfig: {} as FrontEndConfig,
    privateChats: [] as Conversation[],
    publicGroups: [] as Conversation[],
    isServerDown: false,
  },
  {
    SET_USER_INFO: user => ({ user }),
    SAVECOVERFLOW: showCoverFlow => ({ showCoverFlow }),
    // Choosing Mumbai with [Goa, Mumbai] in the list gives [Mumbai, Goa]: the city moves to the
    // front and isn't listed twice.
    USER_RECENT_SEARCHED_LOCATION: (place, state) => ({
      userCurrentLocation: place,
      userRecentSearchedLocation: [place, ...without(state.userRecentSearchedLocation, place)],
    }),
    USER_PRESENT_LOCATION: userPresentLocation => ({ userPresentLocation }),
    CHANGE_LOCATION: userCurrentLocation => ({ userCurrentLocation }),
    REMOVE_LOCATION: (place, state) => ({
      userRecentSearchedLocation: without(state.userRecentSearchedLocation, place),
    }),
    SOCIAL_CONFIG: socialConfig => ({ socialConfig }),
    // The payload's two lists are named like the fields they replace, so it serves as the new part
    // of the state as it is.
    USER_CHATS: chats => chats,
    SERVER_DOWN: () => ({ isServerDown: true }),
    SERVER_UP: () => ({ isServerDown: false }),
  },
);

/**
 * The name alone decides, whatever the coordinates.
 */
const without = (places: Place[], gone: Place) => places.filter(place => place.name !== gone.name);

// What one screen hands to the next.
const Facilities = slice(
  {
    selectedGameType: '',
  },
  {
    SELECTED_GAME_TYPE: selectedGameType => ({ selectedGameType }),
  },
);

/**
 * The date is taken once, as the module loads; a sign-out returns to that moment, not to its own.
 */
const Notifications = slice(
  { newNotification: { date: new Date().toISOString() } as NotificationMark },
  { NEW_NOTIFICATION: newNotification => ({ newNotification }) },
);

const Chat = slice({ editProfile: true }, { EDIT_PROFILE: editProfile => ({ editProfile }) });

/**
 * Choosing in one tournament keeps the choices in the others: { a: '1' } and then { b: '2' } gives
 * both.
 */
const tournamentReducer = slice(
  { categoryIds: {} as Partial<Record<string, string>> }, // the one chosen in each tournament
  { SET_CATEGORY_ID: (chosen, { categoryIds }) => ({ categoryIds: { ...categoryIds, ...chosen } }) },
);

/**
 * These names are the keys of the state, and the first two are also the keys under which it is
 * saved: renaming one would orphan what devices hold.
 */
const slices = combineReducers({
  AuthReducer,
  UserInfo,
  Facilities,
  Notifications,
  Chat,
  tournamentReducer,
});

export type State = ReturnType<typeof slices>;

/**
 * Any change that alters nothing would do here: `isServerDown` is false already, so each slice
 * answers with its first state.
 */
export const firstState = slices(undefined, { type: 'SERVER_UP' });

// The token and the user change in one step, so that no screen sees one without the other.
export function reduce(state: State = firstState, change: Change): State {
  switch (change.type) {
    case 'RESTORED':
      // The payload has no `currentScreen` or `isServerDown`, so both stay as they are in this
      // window.
      return withLasting(state, change.payload);
    case 'SESSION_STARTED':
      return {
        ...state,
        AuthReducer: { ...state.AuthReducer, accessToken: change.payload.accessToken },
        UserInfo: { ...state.UserInfo, user: change.payload.user },
      };
    case 'SESSION_ENDED':
      return whatBelongsToThePhone(state);
    default:
      return slices(state, change);
  }
}

/**
 * Works on a whole `State` as well as on a bare `Lasting`. A slice that is left out changes
 * nothing, while a field that is given replaces the old one entirely: lists are not merged.
 */
export const withLasting = <Known extends Lasting>(
  known: Known,
  { AuthReducer, UserInfo }: PartOfLasting,
): Known => ({
  ...known,
  AuthReducer: { ...known.AuthReducer, ...AuthReducer },
  UserInfo: { ...known.UserInfo, ...UserInfo },
});

// All that is personal goes with the session.
function whatBelongsToThePhone({ AuthReducer, UserInfo }: State): State {
  const { eventFlyerLastViewed } = AuthReducer;
  const { showCoverFlow, userRecentSearchedLocation, userCurrentLocation, socialConfig, isServerDown } =
    UserInfo;
  // Starting from `firstState` means that a new field is dropped at sign-out unless it is carried
  // over here by name.
  return {
    ...firstState,
    AuthReducer: { ...firstState.AuthReducer, eventFlyerLastViewed },
    UserInfo: {
      ...firstState.UserInfo,
      showCoverFlow,
      userRecentSearchedLocation,
      userCurrentLocation,
      socialConfig,
      isServerDown,
    },
  };
}

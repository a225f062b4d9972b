// How the operator's configuration is read.
import type { Numeric } from '../services/clubs';
import type { FrontEndConfig, HomeFlag, Tab } from '../services/configuration';
import { fitting, needing } from './fitting';

// A key whose value is of another kind than its readers expect counts as missing.
export const asConfigured = (typed: unknown): FrontEndConfig =>
  fitting<FrontEndConfig>(typed, {
    bottomTabShow: {},
    homeFlags: [needing<HomeFlag>(['name'], { name: '' })],
    homeBookCourtMsg: '',
    homeCreateMatchMsg: '',
    event_social_share_message: '',
    event_corporate_share_message: '',
    event_destination_share_message: '',
    event_competition_share_message: '',
    event_coaching_share_message: '',
    whitelistedNumbersforUGT: [],
    whitelistedNumbersNRT: [],
    locationErrorMessage: '',
    popupVenueMsg: '',
    tooltipMessageEvent: {},
    hide_registration: {},
    hide_fillrate_v3: {},
    hourlyPassSubTitl: '',
    split_payment_inapp_info_message: '',
  }) ?? {};

export const isSet = (value: unknown) => Boolean(value);

// False, 0 or an empty text: unlike a missing flag, this one says no.
export const isOff = (flag: unknown) => Number(flag) === 0;

// What a key ending in `_disabled` switches. Only the text "false" turns it on.
export const isOn = (disabled: unknown) => disabled === 'false';

// Is the user's number on the list? The operator may have typed blanks into it, or a number.
export const isListed = (numbers: string[] | undefined, mobileno: Numeric | undefined) =>
  numbers?.some(number => Number(String(number).replace(/\s/g, '')) === Number(mobileno)) ?? false;

// The tab bar has all its tabs until the configuration says otherwise;
export const hasTab = ({ bottomTabShow }: FrontEndConfig, tab: Tab) =>
  !bottomTabShow || isSet(bottomTabShow[tab]);

// what leads to a tab from elsewhere waits to be switched on.
export const leadsToTab = ({ bottomTabShow }: FrontEndConfig, tab: Tab) => isSet(bottomTabShow?.[tab]);

// The home of the first tab, and the one that the other tabs open.
export type Home = keyof typeof builtIn;

const builtIn = {
  tab: [
    'Banners',
    'QuickOptions',
    'Highlights',
    'PrivateMatches',
    'PublicMatches',
    'FavouriteClubs',
    'Tutorials',
  ],
  older: [
    'Banners',
    'QuickOptions',
    'Highlights',
    'PrivateMatches',
    'PublicMatches',
    'Events',
    'FavouriteClubs',
    'Coaches',
    'CoachingPrograms',
    'Offers',
    'Howto',
    'Tutorials',
  ],
};

// The sections of a home, from top to bottom.
export function homeSections(config: FrontEndConfig, home: Home = 'tab'): string[] {
  const names =
    config.homeFlags?.filter(({ visible }) => isSet(visible)).map(({ name }) => name) ?? builtIn[home];
  return isOn(config.how_to_section_on_homepage_disabled) ? names : names.filter(name => name !== 'Howto');
}

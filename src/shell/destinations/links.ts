import type { ScreenName, Tab } from './destination';

// The app's links, and where each leads. An address is the route's name, its id, and what is named here of the query.
interface Link {
  tab: Tab;
  id?: 'needed' | 'optional';
  query?: string[];
}

export const links: Partial<Record<ScreenName, Link>> = {
  home: { tab: 'Home' },
  Notifications: { tab: 'Home', id: 'optional' },
  MatchDetails: { tab: 'Home', id: 'needed', query: ['notificationId'] },
  FacilityDetails: { tab: 'Home', id: 'needed' },
  CoachDetails: { tab: 'Home', id: 'needed' },
  CoachProgrameDetails: { tab: 'Home', id: 'needed' },
  OfferDetails: { tab: 'Home', id: 'needed' },
  EventDetails: { tab: 'Home', id: 'needed' },
  profile1: { tab: 'Home', id: 'needed', query: ['thirdPersonView', 'tab'] },
  follower: { tab: 'Home', id: 'needed', query: ['type'] },
  referral: { tab: 'Home', id: 'needed' },
  facilityProfile: { tab: 'Home', id: 'needed' },
  Accounts: { tab: 'Profile' },
  MyBookings: { tab: 'Profile' },
  ChatList: { tab: 'Chat', id: 'optional' },
  AllEvent: { tab: 'Events' },
  myEvents: { tab: 'Events' },
  KnockOutHome: { tab: 'Events', id: 'needed' },
  groupKnockoutHome: { tab: 'Events', id: 'needed' },
  updatePoints: { tab: 'Events', id: 'needed', query: ['match_id'] },
  feed: { tab: 'Feed' },
  postdetail: { tab: 'Feed', id: 'needed' },
};

export function linkTo(name: string) {
  const screen = name as ScreenName;
  const link = Object.hasOwn(links, screen) ? links[screen] : undefined;
  return link && { ...link, screen };
}

// "MatchDetails/12?notificationId=34"
export function partsOf(link: string) {
  const { pathname, searchParams } = new URL(link.replace(/^\/*/, 'quillo://app/'));
  const [name = '', ...ids] = pathname.slice(1).split('/').map(decoded);
  return { name, ids, query: searchParams };
}

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

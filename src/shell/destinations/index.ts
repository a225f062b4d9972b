import type { Routes } from '../../navigation/routes';
import type { PushData } from '../../platform/push/records';
import { secureAddress, webOrStoreAddress } from '../../rules/webAddress';
import type { Flyer, HomeBanner, HomeTile } from '../../services/homeContent';
import type { Notification } from '../../services/notifications';
import { byName } from './byName';
import { to, type Destination, type ScreenDestination, type ScreenName, type Tab } from './destination';
import { linkTo, partsOf } from './links';

export { firstOfTab, to, type Destination, type Tab } from './destination';

// The one place that tells where something leads: to a screen, to an address outside, or nowhere.
type Source =
  | { link: string }
  | { name: string } // of a screen, or a link: the operator's content writes both
  | { push: PushData }
  | { tile: HomeTile; userId: string }
  | { banner: HomeBanner }
  | { flyer: Flyer }
  | { notice: Notification };

export function destinationOf(source: Source): Destination | undefined {
  if ('link' in source) return ofLink(source.link);
  if ('name' in source) return ofName(source.name);
  if ('push' in source) return ofPush(source.push);
  if ('tile' in source) return ofTile(source.tile, source.userId);
  if ('banner' in source) return ofBanner(source.banner);
  if ('notice' in source) return ofNotice(source.notice);
  return ofFlyer(source.flyer);
}

function ofLink(link: string): ScreenDestination | undefined {
  const {
    name,
    ids: [id, ...others],
    query,
  } = partsOf(link);
  const row = linkTo(name);
  if (!row || others.length || (row.id === 'needed' && !id) || (!row.id && id)) return undefined;
  const asked = (row.query ?? []).filter(key => query.has(key));
  const params = { ...(id && { id }), ...Object.fromEntries(asked.map(key => [key, query.get(key)])) };
  return { tab: row.tab, screen: row.screen, ...(Object.keys(params).length > 0 && { params }) };
}

const ofName = (name: string) => ofLink(name) ?? byName(name);

// Only the id goes along, and the page asks for the rest: what a push or a banner knows of a record may be half of it.
type PageById = { [Name in ScreenName]: { id: string } extends Routes[Name] ? Name : never }[ScreenName];

const page = (tab: Tab | undefined, screen: PageById, id: unknown) =>
  isId(id) ? to(tab, screen, { id }) : undefined;

const isId = (id: unknown): id is string => typeof id === 'string' && id !== '';

const match = ({ matchId }: PushData) => page('Home', 'MatchDetails', matchId);

export const pushes: Record<string, (push: PushData) => Destination | undefined> = {
  home: () => to('Home', 'home'),
  SIMPLE: ({ redirectURL = '' }) => {
    const address = secureAddress(redirectURL);
    return address ? { address } : ofName(redirectURL);
  },
  CHAT: ({ group_message }) => to('Chat', 'ChatList', { id: group_message === 'PUBLIC_GROUP' ? 1 : 0 }),
  ADD_BOOKING_PLAYER: () => to('Home', 'Notifications'),
  INAPP_NOTIFICATION: () => to('Home', 'Notifications', { id: 'fetchNotification' }),
  MATCH_DETAILS: ({ matchId: id, notificationId }) =>
    id ? to('Home', 'MatchDetails', { id, notificationId }) : undefined,
  MATCH_CREATE_SUCCESSFUL: match,
  PLAYER_JOINED_IN_MATCH: match,
  MATCH_INVITE_REJECTED: match,
  MATCH_REMOVED_UPDATE: match,
  EVENT_DETAILS: ({ eventId }) => page('Home', 'EventDetails', eventId),
  EventDetails: ({ id }) => page('Home', 'EventDetails', id),
  FACILITY_DETAILS: ({ facilityId }) => page('Home', 'FacilityDetails', facilityId),
  KnockOutHome: ({ id }) => page('Events', 'KnockOutHome', id),
  groupKnockoutHome: ({ id }) => page('Events', 'groupKnockoutHome', id),
  Profile: ({ id }) => (id ? to('Home', 'profile1', { id, thirdPersonView: true }) : undefined),
  post: ({ postId }) => page('Feed', 'postdetail', postId),
  BOOKING_SUCCESSFUL: ({ bookingDetails }) =>
    page(undefined, 'BookingDetails', parsed<{ id: unknown }>(bookingDetails)?.id),
  EVENT_REGISTRATION_SUCCESSFUL: ({ tournamentDetails }) => {
    const entry = parsed<{ myEvent: { _id?: string } | null }>(tournamentDetails)?.myEvent;
    return page(undefined, 'EventConfirmation', entry?._id) ?? to(undefined, 'myEvents');
  },
};

function ofPush(push: PushData) {
  const kind = push.notificationFor ?? '';
  if (!Object.hasOwn(pushes, kind)) {
    console.warn('Unverified navigationId', kind);
    return undefined;
  }
  return pushes[kind]?.(push);
}

function parsed<Fields>(json = ''): Partial<Fields> | null {
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}

const profileTabs: Record<string, number> = { MyBookings: 3, MyMatches: 4, MyEvents: 5 };

function ofTile({ redirect }: HomeTile, userId: string) {
  if (!redirect) return undefined;
  if (redirect === 'Chat') return to('Chat', 'ChatList', { id: 1 });
  if (redirect === 'editProfile') return to(undefined, 'editProfile', { tab: '3' });
  const tab = profileTabs[redirect];
  return tab ? to('Profile', 'profile1', { id: userId, thirdPersonView: false, tab }) : byName(redirect);
}

function outside(text: string | undefined) {
  const address = webOrStoreAddress(text);
  return address ? { address } : undefined;
}

function ofFlyer({ external_link, flyer_for, prop }: Flyer) {
  if (external_link) return outside(external_link);
  if (flyer_for === 'event') return page(undefined, 'EventDetails', prop?._id);
  if (flyer_for === 'facility') return page(undefined, 'FacilityDetails', prop?._id);
  return undefined;
}

const bannerPages = new Map<unknown, PageById>([
  ['Facility', 'FacilityDetails'],
  ['Event', 'EventDetails'],
  ['Coach', 'CoachDetails'],
  ['OurCoachingPrograms', 'CoachProgrameDetails'],
  ['Offer', 'OfferDetails'],
]);

function ofBanner(banner: HomeBanner) {
  if (banner.url_type !== 'internal') return outside(banner.redirect_url);
  const screen = bannerPages.get(banner.screen);
  return screen && page(undefined, screen, banner.prop?._id);
}

// What a notice about a match opens, by its content code. None is opened without its match.
const aboutMatch = (id: string) => to(undefined, 'MatchDetails', { id });

const notices: Record<string, (matchId: string, notice: Notification) => ScreenDestination> = {
  matchmakingscoreapproval: aboutMatch,
  matchmakingscoreupdate: aboutMatch,
  matchmaking_score_accept_or_reject: aboutMatch,
  PAYMENT_REMINDER_BEFORE_CUTOFF_TIME: aboutMatch,
  MATCH_SPLIT_PAYMENT: aboutMatch,
  PLAYER_JOINED_IN_MATCH: aboutMatch,
  SPLITPAY_PAYMENT_MATCH_INVITATION_REJECTED: id => to(undefined, 'UserMatchJoinSummary', { id }),
  SPLITPAY_PAYMENT_MATCH_INVITATION: (id, { _id }) =>
    to(undefined, 'MatchDetails', { id, notificationId: _id }),
};

function ofNotice(notice: Notification) {
  const { content_for = '', description, booking_id, redirectURL = '', redirectId } = notice;
  const open = Object.hasOwn(notices, content_for) ? notices[content_for] : undefined;
  if (booking_id && open) return open(booking_id, notice);
  if (booking_id && description === 'Match Created Successfully') return aboutMatch(booking_id);
  const isEvent = ['EventDetails', 'KnockOutHome', 'groupKnockoutHome'].includes(redirectURL);
  return isEvent && redirectId ? ofLink(`${redirectURL}/${encodeURIComponent(redirectId)}`) : undefined;
}

import type { PushData } from '../../platform/push/records';
import { secureAddress, webOrStoreAddress } from '../../rules/webAddress';
import type { Flyer, HomeBanner, HomeTile } from '../../services/homeContent';
import type { Notification } from '../../services/notifications';
import type { Destination, ScreenDestination, Tab } from './destination';
import { links, partsOf } from './links';

export type { Destination, Tab } from './destination';

// The one place that tells where something leads: to a screen, to an address outside, or nowhere.
type Source =
  | { link: string }
  | { push: PushData }
  | { tile: HomeTile; userId: string }
  | { banner: HomeBanner }
  | { flyer: Flyer }
  | { notice: Notification };

export function destinationOf(source: Source): Destination | undefined {
  if ('link' in source) return ofLink(source.link);
  if ('push' in source) return ofPush(source.push);
  if ('tile' in source) return ofTile(source.tile, source.userId);
  if ('banner' in source) return ofBanner(source.banner);
  if ('notice' in source) return ofNotice(source.notice);
  return ofFlyer(source.flyer);
}

const to = (tab: Tab | undefined, screen: string, params?: Record<string, unknown>): ScreenDestination => ({
  ...(tab && { tab }),
  screen,
  ...(params && { params }),
});

function ofLink(link: string): ScreenDestination | undefined {
  const {
    name,
    ids: [id, ...others],
    query,
  } = partsOf(link);
  const row = Object.hasOwn(links, name) ? links[name] : undefined;
  if (!row || others.length || (row.id === 'needed' && !id) || (!row.id && id)) return undefined;
  const asked = (row.query ?? []).filter(key => query.has(key));
  const params = { ...(id && { id }), ...Object.fromEntries(asked.map(key => [key, query.get(key)])) };
  return to(row.tab, name, Object.keys(params).length ? params : undefined);
}

const match = ({ matchId }: PushData) => to('Home', 'MatchDetails', { id: matchId });

const pushes: Record<string, (push: PushData) => Destination | undefined> = {
  home: () => to('Home', 'home'),
  SIMPLE: ({ redirectURL }) => {
    if (!redirectURL || redirectURL === 'null') return undefined;
    const address = secureAddress(redirectURL);
    if (address) return { address };
    return ofLink(redirectURL) ?? (/^\w+$/.test(redirectURL) ? to(undefined, redirectURL) : undefined);
  },
  CHAT: ({ group_message }) => to('Chat', 'ChatList', { id: group_message === 'PUBLIC_GROUP' ? 1 : 0 }),
  ADD_BOOKING_PLAYER: () => to('Home', 'Notifications'),
  INAPP_NOTIFICATION: () => to('Home', 'Notifications', { id: 'fetchNotification' }),
  MATCH_DETAILS: ({ matchId, notificationId }) =>
    to('Home', 'MatchDetails', { id: matchId, AcceptRejectNotification: 'true', notificationId }),
  MATCH_CREATE_SUCCESSFUL: match,
  PLAYER_JOINED_IN_MATCH: match,
  MATCH_INVITE_REJECTED: match,
  MATCH_REMOVED_UPDATE: match,
  EVENT_DETAILS: ({ eventId }) => to('Home', 'EventDetails', { id: eventId }),
  EventDetails: ({ id }) => to('Home', 'EventDetails', { id }),
  FACILITY_DETAILS: ({ facilityId }) => to('Home', 'FacilityDetails', { id: facilityId }),
  KnockOutHome: ({ id }) => to('Events', 'KnockOutHome', { id }),
  groupKnockoutHome: ({ id }) => to('Events', 'groupKnockoutHome', { id }),
  Profile: ({ id }) => to('Home', 'profile1', { id, thirdPersonView: true }),
  post: ({ postId }) => (postId ? to('Feed', 'postdetail', { id: postId }) : undefined),
  BOOKING_SUCCESSFUL: ({ bookingDetails }) => {
    const booking = record(bookingDetails);
    return booking && to(undefined, 'BookingDetails', { id: booking.id, booking });
  },
  EVENT_REGISTRATION_SUCCESSFUL: ({ tournamentDetails }) => {
    const { event, myEvent, venue } = record(tournamentDetails) ?? {};
    if (!event) return undefined;
    return to(undefined, 'EventConfirmation', { event, myEvent, venue, showSuccess: false, eventList: [] });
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

function record(json = ''): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' && value ? (value as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

const profileTabs: Record<string, number> = { MyBookings: 3, MyMatches: 4, MyEvents: 5 };

function ofTile({ redirect }: HomeTile, userId: string) {
  if (!redirect) return undefined;
  if (redirect === 'Chat') return to('Chat', 'ChatList', { id: 1 });
  if (redirect === 'editProfile') return to(undefined, 'editProfile', { tab: '3' });
  const tab = profileTabs[redirect];
  return tab
    ? to('Profile', 'profile1', { id: userId, thirdPersonView: false, tab })
    : to(undefined, redirect);
}

function outside(text: string | undefined) {
  const address = webOrStoreAddress(text);
  return address ? { address } : undefined;
}

// The record that a flyer or banner is about goes along, and its page needs no more.
const clubPage = (facility?: { _id: string }) =>
  to(undefined, 'FacilityDetails', { id: facility?._id, facility });
const eventPage = (event?: { _id: string }) =>
  to(undefined, 'EventDetails', { id: event?._id, event, eventList: [], showSuccess: false });

function ofFlyer({ external_link, flyer_for, prop }: Flyer) {
  if (external_link) return outside(external_link);
  if (flyer_for === 'event') return eventPage(prop);
  if (flyer_for === 'facility') return clubPage(prop);
  return undefined;
}

function ofBanner(banner: HomeBanner) {
  if (banner.url_type !== 'internal') return outside(banner.redirect_url);
  const { screen, prop } = banner;
  const id = prop?._id;
  if (screen === 'Facility') return clubPage(prop);
  if (screen === 'Event') return eventPage(prop);
  if (screen === 'Coach') return to(undefined, 'CoachDetails', { id, coach: prop });
  if (screen === 'OurCoachingPrograms') return to(undefined, 'CoachProgrameDetails', { id, program: prop });
  if (screen === 'Offer') return to(undefined, 'OfferDetails', { id, data: prop });
  return undefined;
}

// What a notice about a match opens, by its content code. None is opened without its match.
const aboutMatch = ({ booking_id }: Notification) => to(undefined, 'MatchDetails', { id: booking_id });

const notices: Record<string, (notice: Notification) => ScreenDestination> = {
  matchmakingscoreapproval: aboutMatch,
  matchmakingscoreupdate: aboutMatch,
  matchmaking_score_accept_or_reject: aboutMatch,
  PAYMENT_REMINDER_BEFORE_CUTOFF_TIME: aboutMatch,
  MATCH_SPLIT_PAYMENT: aboutMatch,
  PLAYER_JOINED_IN_MATCH: aboutMatch,
  SPLITPAY_PAYMENT_MATCH_INVITATION_REJECTED: ({ booking_id }) =>
    to(undefined, 'UserMatchJoinSummary', { createMatchData: { _id: booking_id } }),
  SPLITPAY_PAYMENT_MATCH_INVITATION: ({ booking_id, _id }) =>
    to(undefined, 'MatchDetails', { id: booking_id, AcceptRejectNotification: 'true', notificationId: _id }),
};

function ofNotice(notice: Notification) {
  const { content_for = '', description, booking_id, redirectURL = '', redirectId } = notice;
  const open = Object.hasOwn(notices, content_for) ? notices[content_for] : undefined;
  if (booking_id && open) return open(notice);
  if (booking_id && description === 'Match Created Successfully') return aboutMatch(notice);
  const isEvent = ['EventDetails', 'KnockOutHome', 'groupKnockoutHome'].includes(redirectURL);
  return isEvent && redirectId ? ofLink(`${redirectURL}/${encodeURIComponent(redirectId)}`) : undefined;
}

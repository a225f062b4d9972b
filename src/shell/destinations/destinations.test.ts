import type { PushData } from '../../platform/push/records';
import type { Flyer, HomeBanner, HomeTile } from '../../services/homeContent';
import type { Notification } from '../../services/notifications';
import { destinationOf } from '.';

const screen = (tab: string | undefined, name: string, params?: object) => ({
  ...(tab && { tab }),
  screen: name,
  ...(params && { params }),
});

test.each([
  ['home', screen('Home', 'home')],
  ['Notifications', screen('Home', 'Notifications')],
  ['Notifications/fetchNotification', screen('Home', 'Notifications', { id: 'fetchNotification' })],
  [
    'MatchDetails/12?AcceptRejectNotification=true&notificationId=34&other=5',
    screen('Home', 'MatchDetails', { id: '12', notificationId: '34' }),
  ],
  ['FacilityDetails/a%2Fb', screen('Home', 'FacilityDetails', { id: 'a/b' })],
  ['KnockOutHome/7', screen('Events', 'KnockOutHome', { id: '7' })],
  ['ChatList/1', screen('Chat', 'ChatList', { id: '1' })],
  ['MyBookings', screen('Profile', 'MyBookings')],
  ['postdetail/9', screen('Feed', 'postdetail', { id: '9' })],
  ['FacilityDetails/%E0%A4%A', screen('Home', 'FacilityDetails', { id: '%E0%A4%A' })],
  ['FacilityDetails', undefined],
  ['https://', undefined],
  ['MyBookings/3', undefined],
  ['MatchDetails/12/13', undefined],
  ['toString', undefined],
  ['', undefined],
])('the link "%s"', (link, destination) => {
  expect(destinationOf({ link })).toEqual(destination);
});

const booking = { id: 'b1', date: null };
const registration = { event: { _id: 'e1' }, myEvent: { _id: 'r1' }, venue: { _id: 'v1' } };

test.each<[PushData, object | undefined]>([
  [{ notificationFor: 'home' }, screen('Home', 'home')],
  [
    { notificationFor: 'SIMPLE', redirectURL: 'https://quillo.example/a' },
    { address: 'https://quillo.example/a' },
  ],
  [{ notificationFor: 'SIMPLE', redirectURL: 'javascript:go("https://")' }, undefined],
  [{ notificationFor: 'SIMPLE', redirectURL: 'null' }, undefined],
  [{ notificationFor: 'SIMPLE' }, undefined],
  [{ notificationFor: 'SIMPLE', redirectURL: 'MyBookings' }, screen('Profile', 'MyBookings')],
  [{ notificationFor: 'SIMPLE', redirectURL: 'quillocoins' }, screen(undefined, 'quillocoins')],
  [{ notificationFor: 'SIMPLE', redirectURL: 'Chat' }, screen('Chat', 'ChatList')],
  ...['Layer', 'Tabs', 'PaymentFailed', 'BookingConfirmation', 'howtoRead', 'toString'].map(
    (redirectURL): [PushData, undefined] => [{ notificationFor: 'SIMPLE', redirectURL }, undefined],
  ),
  [{ notificationFor: 'FACILITY_DETAILS' }, undefined],
  [{ notificationFor: 'BOOKING_SUCCESSFUL', bookingDetails: '{"id":null}' }, undefined],
  [{ notificationFor: 'CHAT', group_message: 'PUBLIC_GROUP' }, screen('Chat', 'ChatList', { id: 1 })],
  [{ notificationFor: 'CHAT', group_message: 'SINGLE' }, screen('Chat', 'ChatList', { id: 0 })],
  [{ notificationFor: 'ADD_BOOKING_PLAYER' }, screen('Home', 'Notifications')],
  [{ notificationFor: 'INAPP_NOTIFICATION' }, screen('Home', 'Notifications', { id: 'fetchNotification' })],
  [
    { notificationFor: 'MATCH_DETAILS', matchId: 'm1', notificationId: 'n1' },
    screen('Home', 'MatchDetails', { id: 'm1', notificationId: 'n1' }),
  ],
  [
    { notificationFor: 'MATCH_CREATE_SUCCESSFUL', matchId: 'm1' },
    screen('Home', 'MatchDetails', { id: 'm1' }),
  ],
  [
    { notificationFor: 'PLAYER_JOINED_IN_MATCH', matchId: 'm1' },
    screen('Home', 'MatchDetails', { id: 'm1' }),
  ],
  [{ notificationFor: 'MATCH_INVITE_REJECTED', matchId: 'm1' }, screen('Home', 'MatchDetails', { id: 'm1' })],
  [{ notificationFor: 'MATCH_REMOVED_UPDATE', matchId: 'm1' }, screen('Home', 'MatchDetails', { id: 'm1' })],
  [{ notificationFor: 'EVENT_DETAILS', eventId: 'e1' }, screen('Home', 'EventDetails', { id: 'e1' })],
  [{ notificationFor: 'EventDetails', id: 'e1' }, screen('Home', 'EventDetails', { id: 'e1' })],
  [
    { notificationFor: 'FACILITY_DETAILS', facilityId: 'f1' },
    screen('Home', 'FacilityDetails', { id: 'f1' }),
  ],
  [{ notificationFor: 'KnockOutHome', id: 't1' }, screen('Events', 'KnockOutHome', { id: 't1' })],
  [{ notificationFor: 'groupKnockoutHome', id: 't1' }, screen('Events', 'groupKnockoutHome', { id: 't1' })],
  [{ notificationFor: 'Profile', id: 'u1' }, screen('Home', 'profile1', { id: 'u1', thirdPersonView: true })],
  [{ notificationFor: 'post', postId: 'p1' }, screen('Feed', 'postdetail', { id: 'p1' })],
  [{ notificationFor: 'post' }, undefined],
  [
    { notificationFor: 'BOOKING_SUCCESSFUL', bookingDetails: JSON.stringify(booking) },
    screen(undefined, 'BookingDetails', { id: 'b1' }),
  ],
  [{ notificationFor: 'BOOKING_SUCCESSFUL', bookingDetails: '{' }, undefined],
  [
    { notificationFor: 'EVENT_REGISTRATION_SUCCESSFUL', tournamentDetails: JSON.stringify(registration) },
    screen(undefined, 'EventConfirmation', { id: 'r1' }),
  ],
  [{ notificationFor: 'constructor' }, undefined],
  [{}, undefined],
])('the push %j', (push, destination) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(destinationOf({ push })).toEqual(destination);
});

test.each([
  ['Chat', screen('Chat', 'ChatList', { id: 1 })],
  ['MyBookings', screen('Profile', 'profile1', { id: 'u1', thirdPersonView: false, tab: 3 })],
  ['MyMatches', screen('Profile', 'profile1', { id: 'u1', thirdPersonView: false, tab: 4 })],
  ['editProfile', screen(undefined, 'editProfile', { tab: '3' })],
  ['referral', screen(undefined, 'referral')],
  ['Events', screen('Events', 'AllEvent')],
])('the tile "%s"', (redirect, destination) => {
  expect(destinationOf({ tile: { redirect } as HomeTile, userId: 'u1' })).toEqual(destination);
});

const prop = { _id: 'x1' };

test.each([
  [{ flyer_for: 'event', prop }, screen(undefined, 'EventDetails', { id: 'x1' })],
  [{ flyer_for: 'facility', prop }, screen(undefined, 'FacilityDetails', { id: 'x1' })],
  [
    { flyer_for: 'event', prop, external_link: 'market://details?id=a' },
    { address: 'market://details?id=a' },
  ],
  [{ flyer_for: 'event', prop, external_link: 'javascript:alert(1)' }, undefined],
  [{ flyer_for: 'App_Upgrade' }, undefined],
])('the flyer %j', (flyer, destination) => {
  expect(destinationOf({ flyer: flyer as Flyer })).toEqual(destination);
});

test.each([
  [{ url_type: 'internal', screen: 'Facility' }, 'FacilityDetails'],
  [{ url_type: 'internal', screen: 'Event' }, 'EventDetails'],
  [{ url_type: 'internal', screen: 'Coach' }, 'CoachDetails'],
  [{ url_type: 'internal', screen: 'OurCoachingPrograms' }, 'CoachProgrameDetails'],
  [{ url_type: 'internal', screen: 'Offer' }, 'OfferDetails'],
])('the banner %j', (banner, name) => {
  const destination = destinationOf({ banner: { ...banner, prop } as HomeBanner });
  expect(destination).toEqual(screen(undefined, name, { id: 'x1' }));
});

test.each([
  [{ url_type: 'internal', screen: 'Other', prop }, undefined],
  [
    { url_type: 'INTERNAL', screen: 'Event', prop, redirect_url: 'https://a.example/' },
    { address: 'https://a.example/' },
  ],
  [{ redirect_url: 'javascript:alert(1)' }, undefined],
  [{}, undefined],
])('the banner %j leads outside or nowhere', (banner, destination) => {
  expect(destinationOf({ banner: banner as HomeBanner })).toEqual(destination);
});

const openMatch = screen(undefined, 'MatchDetails', { id: 'b1' });

test.each([
  [{ content_for: 'PLAYER_JOINED_IN_MATCH', booking_id: 'b1' }, openMatch],
  [{ content_for: 'PLAYER_JOINED_IN_MATCH' }, undefined],
  [{ description: 'Match Created Successfully', booking_id: 'b1' }, openMatch],
  [
    { content_for: 'SPLITPAY_PAYMENT_MATCH_INVITATION', booking_id: 'b1' },
    screen(undefined, 'MatchDetails', { id: 'b1', notificationId: 'n1' }),
  ],
  [
    { content_for: 'SPLITPAY_PAYMENT_MATCH_INVITATION_REJECTED', booking_id: 'b1' },
    screen(undefined, 'UserMatchJoinSummary', { id: 'b1' }),
  ],
  [{ redirectURL: 'EventDetails', redirectId: 'e1' }, screen('Home', 'EventDetails', { id: 'e1' })],
  [
    { redirectURL: 'groupKnockoutHome', redirectId: 't1' },
    screen('Events', 'groupKnockoutHome', { id: 't1' }),
  ],
  [{ redirectURL: 'Accounts', redirectId: 't1' }, undefined],
  [{}, undefined],
])('the notice %j', (notice, destination) => {
  expect(destinationOf({ notice: { _id: 'n1', ...notice } as Notification })).toEqual(destination);
});

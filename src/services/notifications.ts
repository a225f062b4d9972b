// The notification centre, the answers given there, and the notices that the app asks the service to push.
import { path } from './address';
import type { Registration } from './events';
import type { Match } from './matches';
import { codeSuccess, dataList, operation } from './operation';

export interface Notification {
  _id: string;
  type: string; // 'Invitation', 'PairInvitation', 'Rejected', 'In App'…: chooses the texts
  content_for?: string; // what a notice about a match says: 'SPLITPAY_PAYMENT_MATCH_INVITATION'…
  title?: string;
  description?: string;
  updatedAt: string;
  host_name?: string;
  partner_name?: string;
  utr?: Registration & { user?: { firstname: string; lastname: string } };
  utr_id?: string;
  user_id: string;
  booking_id?: string;
  content?: Match & { profile_url?: string };
  redirectURL?: string;
  redirectId?: string;
  imageURL?: string;
  show?: boolean;
  disable_buttons?: boolean;
}

export const getNotificationByUserId = operation({
  call: 'GET main',
  request: (userId: string, page: number = 1, limit: number = 20) =>
    path`notifications/get-by-user/${page}/${limit}/${userId}`,
  answer: dataList<Notification>,
});

export const notificationsEditById = operation({
  call: 'PUT main',
  request: (notificationId: string, body: { user_id: string; show: boolean; type: string }) => ({
    path: path`notifications/edit-by-id/${notificationId}`,
    body,
  }),
});

export const onGameInvitationAPI = operation({
  call: 'POST main',
  request: (
    notificationId: string,
    body: { booking_id: string; user_id: string; status: 'Accepted' | 'Rejected' },
  ) => ({ path: path`bookings/add-player-booking-status/${notificationId}`, body }),
  accepts: codeSuccess,
});

export const addPushNotificationToken = operation({
  call: 'POST main',
  request: (body: { token: string; userId: string }) => ({
    path: 'pushnotifications/add-pushnotification-token',
    body,
  }),
});

export const addClickCountOfPushNotification = operation({
  call: 'POST main',
  request: (body: { notificationId: string; user_id: string }) => ({
    path: 'pushnotifications/record-pushnotification-click-count',
    body,
  }),
});

// The service tells the others what the app has just done. Nobody waits for these.
const notice = <Told>(route: string) =>
  operation({ call: 'POST main', request: (body: Told) => ({ path: route, body }) });

export const sendPlayerJoinedMatchNotification = notice<{
  matchId: string;
  joinedUserId: string;
  matchAdminId: string; // 'NOT_FOUND' from an invitation
  notificationId: string; // 'NO_ID' without an invitation
}>('pushnotifications/send-joined-match-notification');

export const sendPaymentFailedPushNotification = notice<{ UserId: string; matchId: string }>(
  'pushnotifications/send-payment-failed-notification',
);

export const sendMatchJoinInviteToSpecificPlayer = notice<{
  userId: string;
  bookingId: string;
  invitedBy: string;
}>('pushnotifications/send-notification-to-match-invite-to-specific-player');

export const sendMatchJoinInviteNotificationToAllPlayer = notice<{ bookingId: string }>(
  'pushnotifications/send-notification-to-match-player',
);

export const sendUpdateMatchScoreNotification = notice<{ bookingId: string; userId: string }>(
  'bookings/send-score-updated-notification',
);

export const updateMatchRatingEmailNotifications = notice<{
  notificationFor: 'MATCH_RATING_UPDATED';
  data: { updatedBy: string; matchId: string };
}>('whatsapp-notifications/send-email-notification-for-booking');

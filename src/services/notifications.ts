// The notification centre, the answers given there, and the pushes of this device.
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
  utr?: Registration & { user?: { firstname: string; lastname?: string } };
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

/**
 * The path takes page, limit and user in another order than the arguments: 'u1' alone asks for
 * notifications/get-by-user/1/20/u1.
 */
export const getNotificationByUserId = operation({
  call: 'GET main',
  request: (userId: string, page: number = 1, limit: number = 20) =>
    path`notifications/get-by-user/${page}/${limit}/${userId}`,
  answer: dataList<Notification>,
});

/**
 * The id in the path picks the notification; the body names the user and carries the new show and
 * type.
 */
export const notificationsEditById = operation({
  call: 'PUT main',
  request: (notificationId: string, body: { user_id: string; show: boolean; type: string }) => ({
    path: path`notifications/edit-by-id/${notificationId}`,
    body,
  }),
});

/**
 * The path takes the notification's id although the route speaks of a booking; the booking's own
 * id goes in the body. Swapping the two still compiles, as both are strings. Unlike the other
 * writes here, it names its own test of success, codeSuccess.
 */
export const onGameInvitationAPI = operation({
  call: 'POST main',
  request: (
    notificationId: string,
    body: { booking_id: string; user_id: string; status: 'Accepted' | 'Rejected' },
  ) => ({ path: path`bookings/add-player-booking-status/${notificationId}`, body }),
  accepts: codeSuccess,
});

/**
 * Sends the token together with a user, so it needs a known user id.
 */
export const addPushNotificationToken = operation({
  call: 'POST main',
  request: (body: { token: string; userId: string }) => ({
    path: 'pushnotifications/add-pushnotification-token',
    body,
  }),
});

/**
 * Reports one notification for one user; its id goes in the body, not in the path.
 */
export const addClickCountOfPushNotification = operation({
  call: 'POST main',
  request: (body: { notificationId: string; user_id: string }) => ({
    path: 'pushnotifications/record-pushnotification-click-count',
    body,
  }),
});

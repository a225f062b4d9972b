// What the players of a match are told: in their notification centre, and as a push where one is named.
import { appointment, bookingWith, clubOf } from './courtBookings.ts';
import { personOf } from './people.ts';
import { push } from './pushes.ts';
import type { KeptSeat } from './matches.ts';
import { changeNotice, notifications, notify } from './services/notifications.ts';

const invitation = 'SPLITPAY_PAYMENT_MATCH_INVITATION';
export const scoreApproval = 'matchmakingscoreapproval';

interface News {
  content_for?: string;
  title: string;
  description: string;
  from?: string;
  pushedAs?: string;
}

/**
 * The notice is written first, because the push carries its id. `pushedAs` is split off so that it
 * doesn't end up in the notice; without it no push goes out.
 */
export function tell(userId: string, matchId: string, { pushedAs, ...news }: News) {
  const { _id } = notify(userId, { type: 'In App', booking_id: matchId, ...news });
  if (!pushedAs) return;
  const data = { notificationFor: pushedAs, matchId, notificationId: _id };
  push(userId, { title: news.title, body: news.description, data });
}

// The notices that asked the player something about a match.
export const asked = (user_id: string, booking_id: string, content_for: string) =>
  notifications
    .list({ user_id })
    .filter(notice => notice.booking_id === booking_id && notice.content_for === content_for);

const nameOf = (userId: string) => personOf(userId).firstname;
const clubName = (matchId: string) => clubOf(bookingWith(matchId)).name;
/**
 * A match has the id of its booking, so the match id is enough to find the owner.
 */
const ownerOf = (matchId: string) => bookingWith(matchId).userId;

/**
 * This notice has no `content_for`, so `asked` doesn't find it.
 */
export const tellCreated = (matchId: string) =>
  tell(ownerOf(matchId), matchId, {
    title: `Your match at ${clubName(matchId)}`,
    description: 'Match Created Successfully',
    pushedAs: 'MATCH_CREATE_SUCCESSFUL',
  });

/**
 * The `content_for` is what closeInvitation later searches by. Seats 0 to 3 are on the court; from
 * index 4 on the text speaks of an extra player.
 */
export const tellInvited = (matchId: string, { user_id, index }: KeptSeat, from: string) =>
  tell(user_id, matchId, {
    content_for: invitation,
    title: 'Match invitation',
    description: `${nameOf(from)} invites you to a match at ${clubName(matchId)}${index > 3 ? ' as an extra player' : ''}.`,
    from,
    pushedAs: 'MATCH_DETAILS',
  });

/**
 * Notices whose buttons are disabled already are passed over, so a repeated call changes nothing,
 * and neither does one for a player who wasn't invited.
 */
export const closeInvitation = (matchId: string, userId: string) =>
  asked(userId, matchId, invitation)
    .filter(({ disable_buttons }) => !disable_buttons)
    .forEach(({ _id }) => changeNotice(_id, { disable_buttons: true }));

// Once for each player, though accepting and paying both tell of it.
export function tellJoined(matchId: string, from: string) {
  const content_for = 'PLAYER_JOINED_IN_MATCH';
  // The owner's earlier notices serve as the memory here: as long as one from this player is kept,
  // leaving and joining again isn't announced a second time.
  if (asked(ownerOf(matchId), matchId, content_for).some(notice => notice.from === from)) return;
  tell(ownerOf(matchId), matchId, {
    content_for,
    title: 'A player joined your match',
    description: `${nameOf(from)} plays with you at ${clubName(matchId)}.`,
    from,
    pushedAs: content_for,
  });
}

/**
 * The suffix keeps this notice to the owner apart from invitations, so closeInvitation leaves it
 * alone.
 */
export const tellRejected = (matchId: string, from: string) =>
  tell(ownerOf(matchId), matchId, {
    content_for: `${invitation}_REJECTED`,
    title: 'Match invitation rejected',
    description: `${nameOf(from)} can not play with you at ${clubName(matchId)}.`,
    from,
    pushedAs: 'MATCH_INVITE_REJECTED',
  });

/**
 * The appointment is read from the booking, which must therefore have its new time before this is
 * called.
 */
export const tellMoved = (matchId: string, userId: string) =>
  tell(userId, matchId, {
    title: 'Match moved',
    description: `${nameOf(ownerOf(matchId))} has moved the match at ${clubName(matchId)}: ${appointment(bookingWith(matchId))}.`,
    from: ownerOf(matchId),
    pushedAs: 'MATCH_REMOVED_UPDATE',
  });

/**
 * Both reasons are pushed under the same name; a player learns from title and text which one it
 * was.
 */
export function tellOut(matchId: string, userId: string, why: 'removed' | 'cancelled') {
  const from = ownerOf(matchId);
  const deed = why === 'removed' ? 'has taken you out of' : 'has cancelled';
  // An invitation that is still open would otherwise keep its buttons for a seat that is gone.
  closeInvitation(matchId, userId);
  tell(userId, matchId, {
    title: why === 'removed' ? 'Removed from a match' : 'Match cancelled',
    description: `${nameOf(from)} ${deed} the match at ${clubName(matchId)}.`,
    from,
    pushedAs: 'MATCH_REMOVED_UPDATE',
  });
}

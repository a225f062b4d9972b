/*
 * Opens a group chat for the seated players, with the match owner as its admin, whoever presses
 * the button.
 */
import { clubTime } from '../../../rules/clubTime';
import type { Failed } from '../../../services/apiResult';
import { createGroupChat } from '../../../services/chat';
import type { Match } from '../../../services/matches';
import { ChatButton } from '../../chat';
import { seatedIds } from '../matchRights';

/**
 * Stands in for the answer of the chat service when nobody else is seated, so no request is made.
 */
const alone: Failed = { ok: false, code: '', message: 'Add players to create chat group' };

// The group of all who have a seat.
export function MatchChat({ match, userId }: { match: Match; userId: string }) {
  const { _id: bookingId, booking_date: bookingDate, start_time, user_id: owner } = match;
  // The user is left out of users, so an empty list means that there is nobody to talk to.
  const group = {
    chatname: `MATCH - ${clubTime(bookingDate, 'DD MMM YY')} - ${clubTime(start_time, 'hh:mm A')}`,
    users: seatedIds(match).filter(id => id !== userId),
    group_admin: owner,
    match: { bookingId, bookingDate },
  };
  return (
    <ChatButton
      overPicture
      open={async () => (group.users.length > 0 ? createGroupChat(userId, group) : alone)}
    />
  );
}

import type { Notification } from '../../services/notifications';
import type { Destination } from '../../shell/destinations';

interface Shortcut {
  title: string;
  destination: Destination;
  isOver?: boolean; // the match has begun
}

const to = (screen: string, params?: Record<string, unknown>): Destination => ({
  screen,
  ...(params && { params }),
});

const hasMyEvent = ['Accepted_P', 'PairAccepted_P', 'PairRejected', 'Host_Change'];

// Where the button of a notice leads that is no question.
export function shortcutOf(notice: Notification): Shortcut | undefined {
  const { type, content_for, content, booking_id, redirectURL, utr, show } = notice;
  if (content_for === 'SPLITPAY_PAYMENT_MATCH_INVITATION_REJECTED') {
    const isOver = Date.now() > (content?.startTimestamp ?? Infinity);
    return { title: 'Invite Other Player', destination: to('MatchDetails', { id: booking_id }), isOver };
  }
  if (type === 'In App' && content_for === 'matchmakingscoreupdate' && redirectURL !== '') {
    return { title: 'Update Score', destination: to('MatchDetails', { id: booking_id }) };
  }
  if ((type === 'Invitation' || type === 'PairInvitation') && utr?.tournament_id) {
    const params = { id: utr.tournament_id, showSuccess: false, noti: notice };
    return { title: 'View Details', destination: to('EventDetails', params) };
  }
  if (hasMyEvent.includes(type)) return { title: 'Go to My Event', destination: to('myEvents') };
  if (type === 'Rejected' && show) {
    const params = { event: utr?.tournament, venue: utr?.venue, myEvent: utr, showSuccess: false };
    return { title: 'Add Player', destination: to('EventConfirmation', params) };
  }
  return undefined;
}

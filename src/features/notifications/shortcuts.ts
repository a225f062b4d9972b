import type { Notification } from '../../services/notifications';
import { to, type Destination } from '../../shell/destinations';

interface Shortcut {
  title: string;
  destination: Destination;
  isOver?: boolean; // the match has begun
}

const hasMyEvent = ['Accepted_P', 'PairAccepted_P', 'PairRejected', 'Host_Change'];

// Where the button of a notice leads that is no question.
export function shortcutOf(notice: Notification, now: number): Shortcut | undefined {
  const { type, content_for, content, booking_id, redirectURL, utr, utr_id, show } = notice;
  const match = booking_id && to(undefined, 'MatchDetails', { id: booking_id });
  if (match && content_for === 'SPLITPAY_PAYMENT_MATCH_INVITATION_REJECTED') {
    const isOver = now > (content?.startTimestamp ?? Infinity);
    return { title: 'Invite Other Player', destination: match, isOver };
  }
  if (match && type === 'In App' && content_for === 'matchmakingscoreupdate' && redirectURL !== '') {
    return { title: 'Update Score', destination: match };
  }
  if ((type === 'Invitation' || type === 'PairInvitation') && utr?.tournament_id) {
    return {
      title: 'View Details',
      destination: to(undefined, 'EventDetails', { id: utr.tournament_id, noti: notice }),
    };
  }
  if (hasMyEvent.includes(type)) return { title: 'Go to My Event', destination: to(undefined, 'myEvents') };
  if (type === 'Rejected' && show && utr_id) {
    return { title: 'Add Player', destination: to(undefined, 'EventConfirmation', { id: utr_id }) };
  }
  return undefined;
}

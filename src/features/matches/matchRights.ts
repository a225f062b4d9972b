// What a player is in a match, and what that allows at a moment.
import type { Match } from '../../services/matches';
import { canTakeSeat, hasPaid, isOver, placeMatchSeats } from './matchView';

export const seatOf = (match: Match, playerId: string) =>
  placeMatchSeats(match).find(seat => seat?.user_id._id === playerId);

export const paymentOf = ({ match_payment }: Match, playerId: string) =>
  match_payment?.find(({ user_id }) => user_id === playerId);

export const isSplit = ({ split_amount }: Match) => (split_amount ?? 0) > 0;

export const seatedIds = (match: Match) => placeMatchSeats(match).flatMap(seat => seat?.user_id._id ?? []);

const minute = 60_000;

// `isPaidHere`: the player's share is paid on this device, though the match may not list it yet.
export function matchRights(match: Match, userId: string, now: number, isPaidHere = false) {
  const seat = seatOf(match, userId);
  const isOwner = match.user_id === userId;
  const isPaid = match.status === 'Paid';
  const isOpen = canTakeSeat(match, now);
  const isOnCourt = seat !== undefined && seat.index < 4;
  const isExtra = seat !== undefined && !isOnCourt;
  const isSettled = isPaidHere || !isSplit(match) || hasPaid(match, userId);
  const hasJoined = isExtra || (isOnCourt && (!isSplit(match) || paymentOf(match, userId) !== undefined));
  const isAsked = seat?.invite === 'Invited' || seat?.invite === 'Rejected'; // who has said no may still come
  return {
    seat,
    isIn: isOnCourt && (isSplit(match) ? isSettled || hasJoined : !isAsked), // with nothing left to pay or to accept
    isOwner,
    isOpen,
    isExtra,
    canAnswer: isOpen && match.razor_id !== 'Open Play Match',
    owesShare: isOpen && isOnCourt && !isOwner && !isSettled,
    // A tap on a free seat invites somebody else into it, or else takes it.
    invites: isOwner || (hasJoined && match.match_mode === 'private') || (seat !== undefined && isSettled),
    canEdit: isOwner && !isOver(match, now),
    canSeat: isOwner && isPaid && now < match.startTimestamp, // extra players, and take anybody out
    canChange: isOwner && isPaid && match.startTimestamp - now >= minute,
    canExtend: isOwner && isPaid && match.endTimestamp - now >= minute,
    canScore: isOnCourt && isPaid && isOver(match, now) && !match.match_score_approved,
  };
}

export type Rights = ReturnType<typeof matchRights>;

// Where the next extra player goes.
export const firstFreeExtraSeat = (match: Match) =>
  placeMatchSeats(match).findIndex((seat, at) => at >= 4 && !seat);

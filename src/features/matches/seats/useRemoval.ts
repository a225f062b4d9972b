import { toRupees } from '../../../rules/money';
import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { removePlayerFromMatch } from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { confirm } from '../../../shell/ask';
import { errorToast } from '../../../shell/toast';
import { nameOf } from '../../players';
import { paymentOf, seatOf } from '../matchRights';
import { reloadMatch, whyNot } from '../useMatch';
import { exitQuestion, percentBack } from './exit';
import { refunds, type Owed } from './owed';
import { payBack } from './payBack';

// The owner takes a player out. Only a payment that is known and noted here is given up: the services refuse any other.
export function useRemoval(match: Match) {
  async function remove(userId: string, how?: { withRefund: true }) {
    const owed = how && owedTo(match, userId);
    if (owed) refunds.put(owed);
    const answer = await removePlayerFromMatch({
      userId,
      bookingId: match._id,
      ...(owed && { isCancel: true }),
    });
    if (owed) void payBack(owed);
    await reloadMatch(match._id);
    return answer;
  }

  return useAction(remove, {
    failed: failure =>
      errorToast(
        failure.code === 'PAID_PLAYER'
          ? 'Player cannot be removed, payment already done'
          : whyNot(failure, 'Not able to remove player from booking'),
      ),
  });
}

export async function agreesToExit(match: Match, player: Person) {
  const description = exitQuestion(match, player._id, Date.now());
  return !description || confirm({ title: nameOf(player), description, look: 'danger' });
}

function owedTo(match: Match, playerId: string): Owed | undefined {
  const [seat, payment] = [seatOf(match, playerId), paymentOf(match, playerId)];
  if (!seat || !payment) return undefined;
  const { user_id, razor_id, razorpay_order_id, amount: price } = payment;
  const { quillocoin_used: coins = 0, amount_paid_after_quillocoin: cash = price - coins } = payment;
  const parts = { quillocoin_used: toRupees(coins), amount_paid_after_quillocoin: toRupees(cash) };
  return {
    userId: match.user_id,
    seatId: seat._id,
    refund: { user_id, razor_id, razorpay_order_id, price, booking_id: match._id, ...parts },
    bringsMoney: razor_id !== 'MEMBERSHIP_BOOKING' && percentBack(match, Date.now()) > 0,
    notedAt: Date.now(),
  };
}

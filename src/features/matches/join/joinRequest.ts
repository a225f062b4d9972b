import { quilloCoinPaymentType } from '../../../rules/coins';
import { getMatchesByDetailsById, type Match } from '../../../services/matches';
import {
  joinMatch,
  joinMatchSplitPayment,
  removePlayerFromMatch,
  type MatchJoinRequest,
} from '../../../services/matchPlay';
import type { Purchase } from '../../payments';
import { seatOf } from '../matchRights';

export interface Way {
  coins?: number; // the player's balance in paise, when it is to be spent
  membershipId?: string; // of the plan
}

// Always the signed-in player's own. The share comes from the match, never from a price.
export function joinRequest(
  match: Match,
  user_id: string,
  index: number,
  { coins, membershipId }: Way,
): MatchJoinRequest {
  const share = match.split_amount ?? 0;
  const withCoins = coins !== undefined && membershipId === undefined && share > 0;
  const used = withCoins ? Math.min(coins, share) : 0;
  const amount = share - used;
  return {
    user_id,
    index,
    joined_type: 'Outsider',
    amount,
    payment_type: withCoins && amount === 0 ? 'quillocoins' : 'payment',
    quillocoin_used: used,
    quillocoin_paid_type: quilloCoinPaymentType(withCoins, amount > 0),
    amount_paid_after_quillocoin: amount,
    imembership: membershipId !== undefined,
    userMembershipsId: membershipId ?? null,
  };
}

function settlementOf({ imembership, amount, quillocoin_used }: MatchJoinRequest) {
  if (imembership) return 'MEMBERSHIP_BOOKING';
  if (amount > 0) return undefined;
  return quillocoin_used > 0 ? 'QUILLOCOINS_BOOKING' : 'ZERO_AMOUNT_BOOKING';
}

// The services answer a join with an order and no more: whether that one is paid already, only the match tells.
export function sharePurchase(match: Match, request: MatchJoinRequest): Purchase<'share'> {
  const { _id } = match;
  const { user_id, index, amount, quillocoin_used } = request;
  const own = seatOf(match, user_id);
  return {
    kind: 'share',
    async create(isWanted) {
      const answer = await (own?.index === index
        ? joinMatchSplitPayment(own._id, request)
        : joinMatch(_id, request));
      if (!answer.ok) return answer;
      const settledBy = settlementOf(request);
      if (settledBy) return { ...answer, data: { _id, razor_id: settledBy } };
      const { order_id } = answer.data;
      const now = await getMatchesByDetailsById(_id);
      if (!now.ok) {
        // No sheet opens, and others may want a seat that was taken only now. Who has gone may be paying for it elsewhere.
        if (!own && isWanted?.()) await removePlayerFromMatch({ userId: user_id, bookingId: _id });
        return now;
      }
      const paid = now.data.match_payment?.find(({ razorpay_order_id }) => razorpay_order_id === order_id);
      return { ...answer, data: { _id, order_id, amount, razor_id: order_id && paid?.razor_id } };
    },
    details: () => ({ matchId: _id, user_id, amount: amount + quillocoin_used }),
  };
}

/*
 * Turns the form's data, the checkout options and the price into the request that creates a match,
 * and wraps it as a purchase for the payment flow. Prices arrive in rupees and are compared and
 * sent in paise. withOneShare narrows the price for a split before the common booking fields are
 * built from it.
 */
import { calculateTotal, toPaise, toRupees } from '../../../rules/money';
import type { PriceCalculation } from '../../../services/clubs';
import { createMatch, type MatchRequest } from '../../../services/matchPlay';
import { bookingRequest, orBooked, type Chosen } from '../../bookings';
import type { Purchase } from '../../payments';
import type { CreateMatchData } from './draft';

// Paise. The price doesn't know whether singles or doubles are played, so it names both shares.
export const shareIn = (price: PriceCalculation, { settings }: CreateMatchData) =>
  toPaise(settings.match_type === 'singles' ? price.split_amount_singles : price.split_amount_doubles);

// With a split the creator pays one share, and coins only up to that.
export function withOneShare(price: PriceCalculation, share: number): PriceCalculation {
  // With 1000 coins and a share of 295 rupees, the smaller of 1000_00 and 295_00 paise counts: 295
  // coins are used and pay_now is 0.
  const coins = Math.min(toPaise(price.quillocoins_using ?? 0), share);
  return { ...price, quillocoins_using: toRupees(coins), pay_now: toRupees(share - coins) };
}

export function matchRequest(
  data: CreateMatchData,
  checkout: Chosen,
  price: PriceCalculation,
  userId: string,
): MatchRequest {
  const { selection, settings, playerIds } = data;
  const split = checkout.chosen.includes('split');
  const share = shareIn(price, data);
  // payable_amount is replaced too, so that bookingRequest sees one share as the whole price.
  const due = split ? { ...withOneShare(price, share), payable_amount: toRupees(share) } : price;
  const booking = bookingRequest(selection, checkout, due, userId);
  const hasPlan = checkout.chosen.includes('pass') || checkout.chosen.includes('membership');
  // amount_paid_after_quillocoin is taken from the full price, not from due, even with a split.
  // The share is sent with or without a split.
  return {
    ...booking,
    amount_paid_after_quillocoin: toPaise(price.payable_amount),
    final_amount: toPaise(calculateTotal(selection.cells, 'price')),
    userMembershipsId: hasPlan ? booking.userMembershipsId : null,
    ...settings,
    match_type3: 'social',
    split,
    split_amount: share,
    splited_amount: share,
    bookedPlayers: playerIds.map((id, index) => ({ userId: id, index })),
  };
}

// `onOrder` hears the new match's id, also when it is never paid.
export const matchPurchase = (
  request: MatchRequest,
  onOrder?: (matchId: string) => void,
): Purchase<'match'> => ({
  kind: 'match',
  async create() {
    const answer = await orBooked(await createMatch(request), request);
    // Told right after creation and before payment, so the caller knows the id even if paying
    // fails.
    if (answer.ok) onOrder?.(answer.data._id);
    // Only the message of a 404 is replaced; other failures pass through unchanged.
    return !answer.ok && answer.code === '404' ? { ...answer, message: timesAreGone } : answer;
  },
  amount: request.total_amount,
  settledBy: request.razor_id,
  details: ({ _id }) => ({ matchId: _id }),
});

const timesAreGone = 'Slots is not available now,\nPlease try again after 15 mins';

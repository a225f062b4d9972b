// Entering a category of a player's tournament.
import { standingIn } from '../../../rules/categoryStanding';
import { formatRupees, toPaise, toRupees } from '../../../rules/money';
import type { ApiResult } from '../../../services/apiResult';
import type { PaymentOrder } from '../../../services/bookings';
import type { Coupon } from '../../../services/clubs';
import { postRegisterPlayer, type Category, type TournamentEntry } from '../../../services/tournaments';
import type { PriceLine, Purchase } from '../../payments';

export const isOpen = (category: Category) => standingIn(category) === 'open';

// What a payment names.
export const entryTo = (tournamentId: string, { category_id }: Category) =>
  [tournamentId, category_id].join(' ');

// 'Men's Single', but not 'Single Elimination'
const playType = /\bsingles\b|\bsingle\b(?![\s-]*[a-z])|\bdoubles?\b/i;

// The words that the organiser has chosen count before the name, which may be all that says it.
export function isPlayedAlone({ category_name, ui_name_for_tournament = '' }: Category) {
  const telling = [...category_name, ui_name_for_tournament].find(words => playType.test(words));
  return telling !== undefined && !/\bdoubles?\b/i.test(telling);
}

// Paise. One player pays what a team pays, and a coupon comes off the fee with its GST.
export function teamPrice({ registration_fee, registration_fee_gst }: Category, coupon?: Coupon) {
  const fee = toPaise(registration_fee?.per_team ?? 0);
  const gst = toPaise(registration_fee_gst?.per_team_gst ?? 0);
  const { percentage = 0, is_fixed } = coupon ?? {};
  const off = is_fixed ? toPaise(percentage) : Math.round(((fee + gst) * percentage) / 100);
  const discount = Math.min(off, fee + gst);
  return { fee, gst, discount, total: fee + gst - discount };
}

export const teamLines = ({ fee, gst, discount, total }: ReturnType<typeof teamPrice>): PriceLine[] => [
  { label: 'Tournament Fee', amount: formatRupees(fee) },
  ...(discount > 0 ? [{ label: 'Discount', amount: `₹${toRupees(discount)}` }] : []),
  { label: 'GST(18%)', amount: formatRupees(gst) },
  { label: 'Total', amount: formatRupees(total), above: 'line', isTotal: true },
];

interface Team {
  tournament_id: string;
  category: Category;
  players_ids: string[]; // the partner may be among them though the category is played alone
  coupon?: Coupon;
}

export function teamPurchase({ tournament_id, category, players_ids, coupon }: Team): Purchase<'tournament'> {
  const isAlone = isPlayedAlone(category);
  const amount = teamPrice(category, coupon).total;
  const entry: TournamentEntry = {
    tournament_id,
    players_ids: players_ids.slice(0, isAlone ? 1 : 2),
    category_id: category.category_id ?? '',
    registration_type: isAlone ? 'individual' : 'team',
    coupon_name: coupon?.coupon_name ?? '',
    coupon: coupon !== undefined,
    total_amount: String(toRupees(amount)),
  };

  // With nothing to pay, the entry is complete without an order.
  async function create(): Promise<ApiResult<PaymentOrder>> {
    const answer = await postRegisterPlayer(entry);
    if (!answer.ok || amount > 0 || answer.data.order_id) return answer;
    return { ...answer, data: { ...answer.data, order_id: 'ZERO_AMOUNT_BOOKING' } };
  }

  return {
    kind: 'tournament',
    what: entryTo(tournament_id, category),
    amount,
    create,
    details: ({ _id }) => ({ id: _id, entry }),
  };
}

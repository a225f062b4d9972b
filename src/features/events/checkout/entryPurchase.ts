/*
 * Turns an entry and its payable amount into the purchase that the payment code carries out. The
 * request is put together from three groups of fields, for coupon, partner and category, and built
 * once, before anything is sent. When the purchase is created, the amount decides between free
 * registration and an order to be paid.
 */
import { appVersion, os } from '../../../platform/device';
import { toPaise } from '../../../rules/money';
import type { ApiResult } from '../../../services/apiResult';
import type { PaymentOrder } from '../../../services/bookings';
import type { Numeric } from '../../../services/clubs';
import {
  utFreeRegistration,
  utRegistration,
  utRegistrationBulk,
  type RegistrationRequest,
} from '../../../services/events';
import type { Purchase } from '../../payments';
import { inOurWords } from '../partners/inOurWords';
import type { Entry } from './choices';

interface Entrant {
  tournament_id: string;
  user_id: string;
}

/**
 * A listed player is sent by id. An invited one has none, so the id is empty and the invitation's
 * own fields, such as name and phone, are spread in.
 */
function partnerFields({ partner }: Entry): Partial<RegistrationRequest> {
  if (!partner) return {};
  const who =
    '_id' in partner
      ? ({ partner_id: partner._id, partner_from: 'list' } as const)
      : ({ partner_id: '', partner_from: 'invite', ...partner } as const);
  return { ...who, partner_status: 'Invited', partner_edit: 2 };
}

/**
 * Gives nothing for an event without categories. The main category leads `selected_category`, and
 * the extras follow in the order they were added.
 */
function categoryFields({ category, fee, extras, partner }: Entry): Partial<RegistrationRequest> {
  if (!category) return {};
  const { base_price, name, number_of_users, discount, gst } = fee ?? {};
  return {
    ...(!partner && { partner_id: '', partner_from: 'list', partner_edit: 1 }),
    partner_status: '',
    percentage: 0,
    manual: false,
    selected_package: { base_price, name, number_of_users, discount, gst },
    main_category: category._id,
    current_category: [category._id],
    selected_category: [category, ...extras].map(({ _id }) => _id),
  };
}

const couponFields = ({ coupon }: Entry) => ({
  coupon: coupon !== undefined,
  coupon_name: coupon?.coupon_name ?? '',
  percentage: coupon?.percentage ?? 0,
});

/**
 * The order of the spreads matters, as later fields win: with a category, the partner's 'Invited'
 * status gives way to an empty one.
 */
export const entryRequest = (entrant: Entrant, entry: Entry, payable: Numeric): RegistrationRequest => ({
  ...entrant,
  host_id: entrant.user_id,
  team: !entry.isSolo,
  ...couponFields(entry),
  ...partnerFields(entry),
  ...categoryFields(entry),
  total_amount: String(payable),
  payment_status: 'Pending',
  payment_type: 'RazorPay',
  payment_id: 'NA',
  razorpay_payment_id: 'NA',
  razorpay_signature: 'NA',
  source: 'app',
  apk_version: appVersion,
  operating_system: os,
});

/**
 * Nothing is ordered for a free entry, so a fixed text fills the place of the order id.
 */
async function enterFree(request: RegistrationRequest): Promise<ApiResult<PaymentOrder>> {
  const answer = inOurWords(await utFreeRegistration(request));
  return answer.ok ? { ...answer, data: { _id: answer.data._id, order_id: 'ZERO_AMOUNT_BOOKING' } } : answer;
}

const order = async (entry: Entry, request: RegistrationRequest) =>
  inOurWords(await (entry.byCategory ? utRegistrationBulk : utRegistration)(request));

// An entry is free exactly when nothing is payable.
export function entryPurchase(entrant: Entrant, entry: Entry, payable: Numeric): Purchase<'event'> {
  // `create` and `details` share this one request, so the recorded `team` matches what was sent.
  const request = entryRequest(entrant, entry, payable);
  const amount = toPaise(payable);
  // `what` reads 'e doubles' for event 'e' and category 'doubles'. Without a category, `join`
  // turns undefined into nothing and leaves 'e ' with its space.
  return {
    kind: 'event',
    what: [entrant.tournament_id, entry.category?._id].join(' '),
    amount,
    create: () => (amount === 0 ? enterFree(request) : order(entry, request)),
    details: ({ _id }) => ({ id: _id, entry: { ...entrant, ...couponFields(entry), team: request.team } }),
  };
}

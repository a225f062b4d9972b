/*
 * Prices a booking of court cells for one player, and holds the collections that the price depends
 * on. priceOf takes the cells and the chosen way to pay, and tries a membership first, then an
 * hourly pass, then money with an optional coupon. It reckons in whole paise, and its result fits
 * both isAgreed, which compares it with what the player saw, and calculationOf, which turns it
 * into rupees for the app. Pricing only reads: it records neither a coupon's use nor the minutes
 * spent from a pass.
 */
import type { BookedSlot } from '../src/services/bookings.ts';
import type { Coupon, Facility, PriceCalculation } from '../src/services/clubs.ts';
import type {
  PurchasedHourlyPass,
  PurchasedIndividualMembership,
  PurchasedMembership,
} from '../src/services/plans.ts';
import { refuse } from './operation.ts';
import { collection } from './store.ts';

// What players have of the clubs' plans.
type Owned<Plan> = Plan & { user_id: string };
export const passes = collection<Owned<PurchasedHourlyPass>>('passes', 'user_id');
export const individualMemberships = collection<Owned<PurchasedIndividualMembership>>(
  'individualMemberships',
  'user_id',
);
export const clubMemberships = collection<Owned<PurchasedMembership>>('clubMemberships', 'user_id');

export interface SandboxCoupon extends Coupon {
  uses: number; // for each player
}
export const coupons = collection<SandboxCoupon>('coupons');

// One for each purchase that a coupon made cheaper, once it is paid.
export const couponUses = collection<{ _id: string; coupon: string; user_id: string }>(
  'couponUses',
  'user_id',
);

export function couponFor(user_id: string, name: string, type: string) {
  // The typed name is trimmed and put in capitals, so a coupon can be found only if its stored
  // name is in capitals.
  const coupon =
    coupons
      .list({ coupon_type: type as Coupon['coupon_type'] })
      .find(({ coupon_name }) => coupon_name === name.trim().toUpperCase()) ??
    refuse(404, 'This coupon code is not valid.', 'INVALID_COUPON');
  // With one use allowed, a single recorded use makes this count 1, and 1 < 1 refuses the next.
  const used = couponUses.count({ user_id, coupon: coupon._id });
  return used < coupon.uses ? coupon : refuse(400, 'You have already used this coupon.', 'COUPON_USED');
}

const facilityOf = ({ facility_id }: { facility_id: { _id: string } }) => facility_id._id;

/**
 * Expired passes are in this list too; priceOf checks the date itself.
 */
export const passesAt = (user_id: string, club: string) =>
  passes.list({ user_id }).filter(pass => facilityOf(pass) === club);

// Of several memberships, the one that was bought last comes first.
export const membershipsAt = (user_id: string, club: string, now: Date) =>
  individualMemberships
    .list({ user_id }, { newestFirst: true })
    .filter(
      membership =>
        facilityOf(membership) === club && Date.parse(membership.imembership_expiry_date) > now.getTime(),
    );

export const clubMembershipAt = (user_id: string, club: string, now: Date) =>
  clubMemberships
    .list({ user_id }, { newestFirst: true })
    .find(
      membership =>
        facilityOf(membership) === club && Date.parse(membership.membership_expiry_date) > now.getTime(),
    );

// How a player wants to pay.
export interface Payment {
  coupon?: string; // its name
  pass: boolean;
  imembership: boolean;
  quillocoins: boolean;
  pay_at_facility: boolean;
}

// Whole paise.
export interface CourtPrice {
  slots: number;
  discount: number;
  gst: number;
  payable: number;
  now: number; // the part due in the app, coins included
  coins: number;
  coupon?: string;
  pass?: { _id: string; minutes: number };
  isMember?: true;
}

// What the player has seen and agreed to, in paise.
export interface Agreed {
  cash: number;
  coins: number;
}

/**
 * Because now includes the coins, 10500 due with 2000 of it in coins agrees with 8500 in cash.
 */
export const isAgreed = ({ now, coins }: CourtPrice, agreed: Agreed) =>
  coins === agreed.coins && now - coins === agreed.cash;

const gstPercent = 18;
export const percentOf = (percent: number, amount: number) => Math.round((amount * percent) / 100);
export const gstOn = (amount: number) => percentOf(gstPercent, amount);

export function priceOf(
  cells: BookedSlot[],
  { user_id, club, coins, now }: { user_id: string; club: Facility; coins: number; now: Date },
  chosen: Payment,
): CourtPrice {
  const free = { slots: 0, discount: 0, gst: 0, payable: 0, now: 0, coins: 0 };
  // A membership settles the price: a pass or a coupon chosen along with it is not even looked up.
  if (chosen.imembership) {
    if (!membershipsAt(user_id, club._id, now).length) refuse(400, 'You have no membership at this club.');
    return { ...free, isMember: true };
  }
  if (chosen.pass) {
    const minutes = cells.length * Number(club.slot_size ?? 30);
    // One pass has to cover the whole time, as the minutes of two are not added up: three cells of
    // 30 need a pass with 90 left.
    const pass = passesAt(user_id, club._id).find(
      ({ total_min, package_expiry_date: end }) => total_min >= minutes && Date.parse(end) > now.getTime(),
    );
    return pass
      ? { ...free, pass: { _id: pass._id, minutes } }
      : refuse(400, 'Your hourly pass does not cover this time.');
  }
  const coupon = chosen.coupon === undefined ? undefined : couponFor(user_id, chosen.coupon, 'Booking');
  const slots = cells.reduce((sum, { price }) => sum + price * 100, 0);
  // A fixed coupon keeps rupees in its percentage, so 50 takes off 5000 paise.
  const off = coupon && (coupon.is_fixed ? coupon.percentage * 100 : percentOf(coupon.percentage, slots));
  // A fixed coupon may be worth more than the slots; the cap keeps the price from falling below
  // zero.
  const discount = Math.min(slots, off ?? 0);
  // GST comes after the discount: 100000 less 10000 leaves 90000, which with 16200 of GST makes
  // 106200 payable.
  const gst = gstOn(slots - discount);
  const payable = slots - discount + gst;
  // Whoever pays at the club still owes the club's percentage in the app: 25 percent of 106200 is
  // 26550. A club that sets none asks for the whole price.
  const due = chosen.pay_at_facility ? percentOf(Number(club.pay_cash ?? 100), payable) : payable;
  return {
    slots,
    discount,
    gst,
    payable,
    now: due,
    coins: chosen.quillocoins ? Math.min(coins, due) : 0,
    ...(coupon && { coupon: coupon._id }),
  };
}

// In rupees, as the app shows it.
export const calculationOf = (price: CourtPrice): PriceCalculation => ({
  slot_amount: price.slots / 100,
  gst: price.gst / 100,
  sub_total_amount: (price.coupon ? price.slots - price.discount : price.payable) / 100,
  discounted_amount: price.discount / 100,
  payable_amount: price.payable / 100,
  pay_now: (price.now - price.coins) / 100,
  total_amount_pay: price.now / 100,
  remaining_amount: (price.payable - price.now) / 100,
  hourlyPass: (price.pass?.minutes ?? 0) / 60,
  quillocoins_using: price.coins / 100,
  split_amount_singles: price.payable / 2 / 100,
  split_amount_doubles: price.payable / 4 / 100,
});

/*
 * Works out in whole paise what an entry costs and turns the result into rupees for display.
 * priceAfter takes a coupon off a fee that already holds its GST, and amountsOf then finds the GST
 * within what is left to pay.
 */
import { couponFor, gstOn, percentOf } from './courtPrices.ts';
import type { CouponType } from '../src/services/clubs.ts';

// Whole paise.
export interface EntryPrice {
  fee: number; // with GST
  discount: number;
  payable: number;
  coupon?: string; // its id
}

export const paise = (rupees: number | string = 0) => Math.round(Number(rupees) * 100);

export const withGst = (amount: number) => amount + gstOn(amount);
/**
 * Takes the GST out of an amount that holds 18%: 70800 paise give 70800 - 60000 = 10800.
 */
export const gstIn = (amount: number) => amount - Math.round(amount / 1.18);

interface CouponChoice {
  coupon?: boolean;
  coupon_name?: string;
}

// A coupon comes off the fee with its GST.
export function priceAfter(fee: number, userId: string, choice: CouponChoice, type: CouponType): EntryPrice {
  if (!choice.coupon) return { fee, discount: 0, payable: fee };
  const { _id, is_fixed, percentage } = couponFor(userId, choice.coupon_name ?? '', type);
  // For a fixed coupon, percentage holds rupees. The fee is the ceiling, so payable can't fall
  // below zero.
  const discount = Math.min(fee, is_fixed ? paise(percentage) : percentOf(percentage, fee));
  return { fee, discount, payable: fee - discount, coupon: _id };
}

// In rupees, as the app shows them.
export function amountsOf({ fee, discount, payable, coupon }: EntryPrice) {
  const gst = gstIn(payable);
  return {
    registration_fee: fee / 100,
    discountamount: discount / 100,
    gst: gst / 100,
    sub_total: (coupon ? payable - gst : payable) / 100,
    total: payable / 100,
  };
}

import { toPaise } from '../../rules/money';
import type { PriceCalculation } from '../../services/clubs';

// What a confirmation tells of the money, in rupees.
export interface PaymentData {
  baseprice: number;
  gst: number;
  discount: number;
  extra?: number; // what a moved booking's new times cost more
  total: number; // less the discount
  grandtotal: number;
  amount: number; // paise
  currency: 'INR';
  payment_id: string; // or how it was settled without one: 'PACKAGE_BOOKING'
  payToFacility?: boolean;
  payToFacilityPercentage?: number;
  payToFacilityAmount?: number;
  payToNowAmount?: number;
}

const nothingDue = ['PACKAGE_BOOKING', 'MEMBERSHIP_BOOKING', 'ZERO_AMOUNT_BOOKING'];

// `percentNow`: what is due in the app when the rest is paid at the club.
export function paymentDataOf(price: PriceCalculation, payment_id: string, percentNow?: number): PaymentData {
  if (nothingDue.includes(payment_id)) {
    return {
      baseprice: 0,
      gst: 0,
      discount: 0,
      total: 0,
      grandtotal: 0,
      amount: 0,
      currency: 'INR',
      payment_id,
    };
  }
  return {
    baseprice: price.slot_amount,
    gst: price.gst,
    discount: price.discounted_amount,
    total: price.sub_total_amount,
    grandtotal: price.payable_amount,
    amount: toPaise(price.payable_amount),
    currency: 'INR',
    payment_id,
    payToFacility: percentNow !== undefined,
    payToFacilityPercentage: percentNow,
    payToFacilityAmount: price.remaining_amount,
    payToNowAmount: price.pay_now,
  };
}

import { useState } from 'react';

import { endsAt, minutesDifference } from '../../rules/clubTime';
import { quilloCoinPaymentType } from '../../rules/coins';
import { calculateTotal, toPaise, twoDecimals } from '../../rules/money';
import { passFor } from '../../rules/plans';
import type { User } from '../../services/accounts';
import type { BookedSlot } from '../../services/bookings';
import {
  matchMakingCalculationv2,
  type Coupon,
  type Facility,
  type PriceCalculation,
  type PriceRequest,
} from '../../services/clubs';
import { tell } from '../../shell/ask';
import { usePrice } from '../../shell/load';
import { useNow } from '../../ui/useNow';
import { couponCheck } from './couponCheck';
import { withOption, withRoomFor, type Option } from './options';
import { useMeans } from './useMeans';

interface Court {
  club: Facility;
  cells: BookedSlot[]; // what is to be paid
  user: User;
  isNewMatch?: boolean;
}

export type Checkout = ReturnType<typeof useCheckout>;

// What a player has to pay a court with, what of it is chosen, and the price of exactly that.
export function useCheckout({ club, cells, user, isNewMatch }: Court) {
  const means = useMeans(user._id, club._id);
  const { passes, coins } = means;

  const [first] = cells;
  const minutes = minutesDifference(first?.startTime, cells.at(-1)?.endTime);
  const pass = passFor(minutes, passes);
  const isCovered = pass !== undefined && minutes <= pass.total_min;
  const [own, setOwn] = useState<Option[]>(); // nothing chosen yet: a pass that covers the time is used
  const byItself: Option[] = isCovered ? ['pass'] : [];
  const chosen = own ?? byItself;
  const [coupon, setCoupon] = useState<Coupon>();
  const [last, setLast] = useState<PriceCalculation>(); // the one before the present choice
  const has = (option: Option) => chosen.includes(option);
  const listPrice = twoDecimals(toPaise(calculateTotal(cells, 'price')));

  const request: PriceRequest = {
    slotData: cells,
    slots: true,
    split: has('split'),
    quillocoins: has('coins'),
    available_quillocoins: coins,
    pass: has('pass'),
    imembership: has('membership'),
    coupon: has('coupon'),
    pay_at_facility: has('atClub'),
    facility_id: club._id,
    user_id: user._id,
    couponData:
      has('coupon') && coupon
        ? {
            ...couponCheck(coupon.coupon_name, user, { couponType: coupon.coupon_type, clubId: club._id }),
            total_amount: listPrice,
            split_amount: has('split'),
            ...(!isNewMatch && {
              quillocoin_used: has('coins') ? (last?.quillocoins_using ?? 0) : 0,
              quillocoin_paid_type: quilloCoinPaymentType(has('coins'), last?.pay_now !== 0),
            }),
          }
        : {},
  };
  // It waits for the plans: who has a pass is not asked for cash because it came late.
  const price = usePrice(matchMakingCalculationv2, [request], { when: !means.arePlansAsked });

  function change(next: (chosen: Option[]) => Option[]) {
    if (price.data) setLast(price.data);
    setOwn(before => next(before ?? byItself));
  }

  // Nobody can book what has ended, however long this page stands open.
  const isOver = useNow() > endsAt(first?.date, first?.startTime, first?.endTime).getTime();

  return {
    ...means,
    pass,
    chosen,
    has,
    coupon: has('coupon') ? coupon : undefined,
    minutes,
    listPrice,
    couponTotal: isNewMatch ? (price.data ?? last)?.sub_total_amount : listPrice,
    price,
    isOver,

    turn(option: Option, isOn: boolean) {
      if (option !== 'pass' || !isOn || isCovered) return change(before => withOption(option, isOn, before));
      // A new match keeps its coupon and coins; its player has agreed to end the split.
      change(before => (isNewMatch ? withOption('split', false, before) : withRoomFor(option, before)));
      tell("You don't have sufficient slots for bookings.", 'Insufficient Slots');
    },
    applyCoupon(applied: Coupon) {
      setCoupon(applied);
      change(before => withOption('coupon', true, before));
    },
  };
}

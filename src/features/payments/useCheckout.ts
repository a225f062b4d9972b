import { useState } from 'react';

import { clubToday } from '../../rules/clubTime';
import { calculateTotal, toPaise, twoDecimals } from '../../rules/money';
import { passFor } from '../../rules/plans';
import type { User } from '../../services/accounts';
import type { BookedSlot } from '../../services/bookings';
import {
  matchMakingCalculationv2,
  type Coupon,
  type Facility,
  type PriceRequest,
} from '../../services/clubs';
import { tell } from '../../shell/ask';
import { usePrice } from '../../shell/load';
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

  const minutes = cells.length * Number(club.slot_size);
  const pass = passFor(minutes, passes);
  const isCovered = pass !== undefined && minutes <= pass.total_min;
  const [own, setOwn] = useState<Option[]>(); // nothing chosen yet: a pass that covers the time is used
  const byItself: Option[] = isCovered ? ['pass'] : [];
  const chosen = own ?? byItself;
  const change = (next: (chosen: Option[]) => Option[]) => setOwn(before => next(before ?? byItself));

  const [coupon, setCoupon] = useState<Coupon>();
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
            coupon_name: coupon.coupon_name,
            today: clubToday(),
            coupon_type: coupon.coupon_type,
            user_id: user._id,
            gender: user.gender,
            facility_id: club._id,
            tournament_id: '',
            total_amount: listPrice,
            split_amount: has('split'),
          }
        : {},
  };
  // It waits for the plans: who has a pass is not asked for cash because it came late.
  const price = usePrice(matchMakingCalculationv2, [request], { when: !means.arePlansAsked });

  return {
    ...means,
    pass,
    chosen,
    has,
    coupon: has('coupon') ? coupon : undefined,
    minutes,
    listPrice,
    price,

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

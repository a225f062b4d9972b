import { clubToday } from '../../rules/clubTime';
import type { User } from '../../services/accounts';
import type { CouponCheck, CouponType } from '../../services/clubs';

// What a coupon is checked against.
export interface CouponUse {
  couponType: CouponType;
  clubId: string | undefined; // a player's tournament may have none
  eventid?: string;
}

export const couponCheck = (
  coupon_name: string,
  user: User | null,
  { couponType, clubId = '', eventid = '' }: CouponUse,
): CouponCheck => ({
  coupon_name,
  today: clubToday(),
  coupon_type: couponType,
  user_id: user?._id ?? '',
  gender: user?.gender,
  facility_id: clubId,
  tournament_id: eventid,
});

// The plans that clubs sell (hourly passes, club memberships, individual memberships) and what a user has of them.
import { path } from './address';
import type { PaymentOrder } from './bookings';
import type { Facility } from './clubs';
import { codeSuccess, data, dataList, operation, resultList } from './operation';

interface Plan {
  _id: string;
  name: string;
  duration: string; // 'monthly', '45 Days'
  price: number; // rupees, with GST
  description?: { name: string; active: boolean }[];
  facility_id?: PlanClub;
}

export type PlanClub = Pick<Facility, '_id' | 'name' | 'logo' | 'image' | 'address'>;

export interface HourlyPass extends Plan {
  discount: number; // the offer's price; 0 without an offer
  hours_included: number;
  extra_hours: number;
  end_date?: string; // on sale until
  sport_type?: string;
}

export interface Membership extends Plan {
  discount: number;
  number_of_days: number;
  sport_type?: string;
}

export interface IndividualMembership extends Plan {
  number_of_days: number;
  sessions?: unknown; // handed back with the purchase
}

export interface PurchasedHourlyPass {
  _id: string;
  package_id?: Pick<HourlyPass, '_id' | 'name' | 'hours_included' | 'extra_hours'>;
  facility_id: PlanClub;
  total_hours: number; // left
  total_min: number;
  package_expiry_date: string;
}

export interface PurchasedMembership {
  _id: string;
  membership_id?: Pick<Membership, '_id' | 'name' | 'number_of_days'>;
  facility_id: PlanClub;
  membership_expiry_date: string;
  createdAt?: string;
}

export interface PurchasedIndividualMembership {
  _id: string;
  imembership_id?: Pick<IndividualMembership, '_id' | 'name'>;
  facility_id: PlanClub;
  imembership_expiry_date: string;
  createdAt: string;
}

// For sale

export const getPackageFacilityList = operation({
  call: 'GET facility',
  request: () => 'packages/facility-list',
  answer: resultList<{ _id: string; facilityName: string }>,
});

// Without a price nothing is for sale.
const forSale = <Kind extends Plan>(body: { result?: Kind[] }) =>
  resultList(body).filter(({ price }) => price !== undefined);

const plansOf = <Kind extends Plan>(route: string) =>
  operation({
    call: 'POST facility',
    writes: false,
    request: (clubId: string) => ({
      path: route,
      query: { facility: clubId, facilityadd: '', name: '', status: '', sport_type: '' },
    }),
    answer: forSale<Kind>,
  });

export const getAllPackageByFilter = plansOf<HourlyPass>('packages/filter-app');
export const getAllMembershipByFilter = plansOf<Membership>('membership/filter');

export const getIndividualMembershipByFilter = operation({
  call: 'POST facility',
  writes: false,
  request: (clubId: string) => ({ path: 'imembership/filter-app', query: { facility: clubId } }),
  answer: forSale<IndividualMembership>,
});

// Buying. Amounts are paise.

interface Purchase {
  user_id: string;
  facility_id: string;
  is_facility: true;
  is_quillo: false;
  price: number;
  payment_status: 'Confirmed';
  gst_amount: number;
  partner_amount: number;
  partner_settlement: number;
  quillo_cut_amount: number;
}

interface PassPurchase extends Purchase {
  package_id: string;
  package_expiry_date: string;
  hours_included: number;
  extra_hours: number;
  total_hours: number;
  total_min: number;
}

interface MembershipPurchase extends Purchase {
  membership_id: string;
  membership_expiry_date: string;
}

interface IndividualMembershipPurchase extends Purchase {
  imembership_id: string;
  imembership_expiry_date: string;
  sessions?: unknown;
}

export type PlanPurchaseRequest = PassPurchase | MembershipPurchase | IndividualMembershipPurchase;

// Club memberships name the order and its amount differently.
interface OrderAnswer {
  data?: {
    id?: string;
    amount?: number | string;
    razorpay_order_id?: string;
    price?: number | string;
    _id?: string; // of what it has bought, if it is paid already
    razor_id?: string;
  };
}

function order({ data = {} }: OrderAnswer): PaymentOrder | undefined {
  const order_id = data.razorpay_order_id ?? data.id;
  const amount = Number(data.razorpay_order_id ? data.price : data.amount);
  return order_id && amount > 0
    ? { _id: data._id ?? order_id, order_id, razor_id: data.razor_id, amount }
    : undefined;
}

const purchase = (route: string) =>
  operation({
    call: 'POST main',
    request: (body: PlanPurchaseRequest) => ({ path: route, body }),
    answer: order,
  });

export const purchasePackage = purchase('packages/packages-purchase');
export const purchaseMembership = purchase('memberships/membership-purchase');
export const purchaseIndMembership = purchase('imemberships/imembership-purchase');

interface GatewayResult {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

const paid = (route: string) =>
  operation({
    call: 'POST main',
    request: (body: GatewayResult) => ({ path: route, body }),
    answer: data<{ _id: string; partner_amount: number }>,
  });

export const purchaseMembershipPaymentReturn = paid('memberships/membership-purchase-payment-return');
export const purchaseIndMembershipPaymentReturn = paid('imemberships/imembership-purchase-payment-return');

// What the user has

const boughtAt = <Bought>(route: string) =>
  operation({
    call: 'GET main',
    request: ({ userId, facilityId }: { userId: string; facilityId: string }) => ({
      path: route,
      query: { user_id: userId, facility_id: facilityId },
    }),
    answer: dataList<Bought>,
  });

export const getUserPackageByFacility = boughtAt<PurchasedHourlyPass>(
  'packages/list-user-facility-membership-purchased',
);
export const getUserIMembershipByFacility = boughtAt<PurchasedIndividualMembership>(
  'imemberships/list-user-facility-imembership-purchased',
);

export const getUserPackagesPurchased = operation({
  call: 'GET main',
  request: (userId: string) => ({
    path: 'packages/list-user-membership-purchased',
    query: { user_id: userId },
  }),
  answer: dataList<PurchasedHourlyPass>,
});

export const getUserCurrentMemberships = operation({
  call: 'GET main',
  request: (userId: string) => path`memberships/get-user-active-memberships/${userId}`,
  answer: dataList<PurchasedMembership>,
});

export const getUserCurrentIndMemberships = operation({
  call: 'GET main',
  request: (userId: string) => path`imemberships/get-user-active-imemberships/${userId}`,
  answer: dataList<PurchasedIndividualMembership>,
});

// null: none at this club
const orNone = <Bought>(body: { data?: Bought | null }) => body.data ?? null;

export const getFacilityUserActiveMembership = operation({
  call: 'GET main',
  request: (userId: string, clubId: string) =>
    path`memberships/get-facility-user-active-membership/${userId}/${clubId}`,
  answer: orNone<PurchasedMembership>,
});

export const getFacilityUserActiveIndMembership = operation({
  call: 'GET main',
  request: (userId: string, clubId: string) =>
    path`imemberships/get-facility-user-active-imembership/${userId}/${clubId}`,
  answer: orNone<PurchasedIndividualMembership>,
});

export interface HourlyPassUsage {
  _id: string;
  booking_id?: string;
  used_type: string; // 'booking' takes hours, all others add them
  total_hours_used: number;
  package_id?: Pick<HourlyPass, 'name'>;
  createdAt: string;
}

export const getUserPackageHistory = operation({
  call: 'GET main',
  request: (userId: string, passId: string) => ({
    path: path`packages/user-membership-useage/${userId}/${passId}/`,
    query: { page: 1, limit: 100 },
  }),
  accepts: codeSuccess,
  answer: dataList<HourlyPassUsage>,
});

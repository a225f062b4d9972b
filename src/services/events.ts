// Club events and a player's registrations to them.
import type { formats } from '../rules/formats';
import type { Person } from './accounts';
import { given, near, path, type Near } from './address';
import type { PaymentOrder } from './bookings';
import type { Facility, GeoPoint, Numeric } from './clubs';
import { inMinutes } from './inMinutes';
import type { Match } from './matches';
import {
  codeSuccess,
  data,
  dataList,
  messageSuccess,
  noError,
  operation,
  record,
  resultList,
  rowsOf,
} from './operation';
import type { Category } from './tournaments';

// What both kinds of event have.
interface Occasion {
  _id: string;
  tournament_name: string;
  tournament_description?: string;
  start_date: string;
  end_date: string;
  last_day_for_registration?: string;
  tournament_tag?: string; // chooses the text it is shared with
  image_url?: string;
}

// Held by a club.
export interface ClubEvent extends Occasion {
  V3?: false;
  tournament_category_ids?: EventCategory[];
  tournament_type?: string; // JSON text: a list of {value, label}, one for each sport
  tournament_level?: string; // JSON text: a list of {label}
  start_time?: string; // 'HH:mm'
  end_time?: string;
  venue?: EventVenue;
  tournament_court?: string;
  card_image_url?: string;
  price?: number; // rupees for a player, without GST
  total?: number;
  rewards?: string;
  sponsor_by?: string;
  organizer?: { name: string; icon?: string };
  registered_players?: Numeric;
  total_number_of_registration?: Numeric;
}

// A player's own. `V3` tells it from a club event.
export interface Tournament extends Occasion {
  V3: true;
  sport_name?: string;
  tag?: string; // 'Social' or 'Competitive'
  tournament_mode?: 'public' | 'private';
  tournament_formate?: TournamentFormat;
  venue_type?: 'popup' | 'facility';
  venue_id?: string;
  popup_venue_details?: Partial<PopupVenue>;
  venue_details?: TournamentVenue | TournamentVenue[]; // a list for a club
  venue_book_status?: boolean;
  tournament_slots_selection_auto?: boolean;
  slot_time_in_min?: Numeric;
  courts_assigned?: unknown[];
  tournament_banner_img?: string;
  tournament_thumbnail_img?: string;
  tournament_reward?: TournamentReward[];
  contact_details?: { name: string; email: string; phone: string };
  user_details?: { fullName: string; profile_url?: string; mobileno?: Numeric; email?: string };
  organizer_details?: NamedPerson;
  referee_details?: NamedPerson;
  category_details?: Category[];
}

export type TournamentFormat = (typeof formats)[number]['value'];

export interface NamedPerson {
  _id: string;
  fullName: string;
  profile_url?: string | null;
}

export interface EventVenue {
  name: string;
  location_city?: string;
  address?: string;
  image?: string;
  ratings?: Numeric;
  poc?: string; // whom to ask there
  phone_no?: Numeric;
  location?: Partial<GeoPoint>;
}

export interface PopupVenue {
  name: string;
  address: string;
  location: Partial<GeoPoint>; // empty for a place without a position
  venue_court_count: number;
  court_start_time: string; // 'HH:mm'
  court_end_time: string;
}

export interface TournamentVenue {
  _id?: string;
  name: string;
  address?: string;
  city?: string;
  location?: Partial<GeoPoint>;
  profile_url?: string;
  facility?: Facility;
}

export interface TournamentReward {
  rank: string;
  cash: string; // rupees
  quillo_coins: string;
  others: string;
}

export interface EventCategory {
  _id: string;
  ui_name_for_tournament?: string;
  match_type?: string[];
  packages?: RegistrationPackage[]; // none are sold when the first one's `base_price` is ''
}

export interface RegistrationPackage {
  name: string;
  base_price: Numeric;
  discount?: Numeric; // rupees, what it costs
  gst: number;
  number_of_users: number;
  no_of_free_registration?: Numeric; // categories it covers, the chosen one included
}

export interface EventMatchGroup {
  name: string;
  bookings: Match[];
}

// A player's entry to a club event.
export interface Registration {
  _id: string;
  tournament_id: string;
  user_id: string;
  host_id?: string;
  host?: Person;
  team?: boolean; // two players enter
  pair?: boolean; // two who entered alone play together
  partner_id?: string;
  partner?: Partial<Person> & { name?: string }; // only `name` when invited by phone
  partner_user_id?: string;
  partner_status?: PartnerStatus;
  partner_from?: 'list' | 'invite' | '';
  partner_edit?: number;
  name?: string;
  mail_id?: string;
  phone?: string;
  manual?: boolean;
  payment_status: string; // 'Pending' or 'Completed'
  payment_type?: string;
  payment_id?: string;
  razorpay_payment_id?: string;
  razorpay_order_id?: string;
  razorpay_signature?: string;
  coupon?: boolean;
  coupon_name?: string;
  percentage?: number;
  total_amount?: string; // rupees
  selected_package?: Partial<RegistrationPackage>;
  main_category?: string;
  current_category?: string[];
  selected_category?: string[]; // filled for an entry in categories
  selected_category_details?: (EventCategory & { registration_fee?: Category['registration_fee'] })[];
  tournament?: ClubEvent;
  venue?: EventVenue;
  organizer?: { name: string; icon?: string };
}

export type PartnerStatus =
  '' | 'Invited' | 'Accepted' | 'Rejected' | 'Pair Invited' | 'Pair Accepted' | 'Pair Rejected';

// A partner who isn't in the event's list of players.
export interface InvitedPartner {
  name: string;
  mail_id?: string;
  phone: string; // ten digits
}

export interface EventListFilter {
  name: string;
  city: string;
  price: string;
  checkBoxValue: string; // the sport
}

export interface EventSearch {
  page: number;
  limit?: number;
  tag: string; // 'All', one of the tabs, or 'History'
  keyword?: string;
  filter?: EventListFilter;
  place?: Near;
}

const noFilter = { name: '', city: '', price: '' };

// Club events and tournaments in one list.
export const getEventList = operation({
  call: 'GET main',
  request: ({ page, limit = 40, tag, keyword = '', filter, place }: EventSearch) => ({
    path: 'tournament-v2',
    query: {
      page,
      limit,
      tag,
      keyword,
      ...near(place),
      ...(filter
        ? given({ name: filter.name, city: filter.city, price: filter.price, game: filter.checkBoxValue })
        : noFilter),
    },
  }),
  answer: dataList<ClubEvent | Tournament>,
});

export const getTabs = operation({
  call: 'GET main',
  request: () => 'tournament-v2/get-all-tabs',
  answer: dataList<{ tag?: string; count: number }>,
});

export const getUpcomingEventList = operation({
  call: 'GET facility',
  request: () => 'tournament/upcoming-tournaments',
  answer: resultList<ClubEvent>,
});

// A club event, and others to look at.
export const getTournamentById = operation({
  call: 'GET facility',
  request: (eventId: string) => path`tournament/get-by-id/${eventId}`,
  answer: ({ result }: { result?: { 0?: ClubEvent; eventList?: ClubEvent[] } }) =>
    result?.[0] && { event: result[0], eventList: rowsOf(result.eventList) },
});

export const eventMatches = operation({
  call: 'GET main',
  request: (eventId: string) => path`bookings/tournament-matches/${eventId}`,
  accepts: noError,
  answer: inMinutes(dataList<EventMatchGroup>),
});

interface Entrant {
  tournament_id: string;
  user_id: string;
}

export const checkRegisteredEvent = operation({
  call: 'POST main',
  writes: false,
  request: ({ tournament_id, user_id }: Entrant) => ({
    path: 'UTRegistration/user-tournament-filter',
    query: { tournament_id, user_id },
  }),
  answer: dataList<Registration>,
});

// The categories that the player has entered already.
export const checkRegistredTournament = operation({
  call: 'POST main',
  writes: false,
  request: (body: Entrant) => ({ path: 'UTRegistration/check-registered-tournaments', body }),
  answer: dataList<EventCategory>,
});

export interface EntryPriceRequest {
  tournament_id: string;
  package: boolean;
  category: boolean;
  coupon: boolean;
  coupon_name: string;
  categoryData: EventCategory | Record<string, never>;
  packageData?: RegistrationPackage | Record<string, never>;
}

// Rupees, for one player and for two. A figure is 'NaN' when the entry can't be priced.
export interface RegistrationPriceCalculation {
  singles_price: Numeric;
  doubles_price: Numeric;
  dicounted_amount_single: Numeric;
  dicounted_amount_double: Numeric;
  singles_gst: Numeric;
  doubles_gst: Numeric;
  singles_sub_total: Numeric;
  doubles_sub_total: Numeric;
  payable_amount_singles: Numeric;
  payable_amount_doubles: Numeric;
}

export const eventCalculation = operation({
  call: 'POST main',
  writes: false,
  request: (body: EntryPriceRequest) => ({ path: 'UTRegistration/utr-calculations', body }),
  accepts: noError,
  answer: data<RegistrationPriceCalculation>,
});

export interface RegistrationRequest extends Omit<Registration, '_id'> {
  source: 'app';
  apk_version: string;
  operating_system: string;
}

export interface RegistrationOrder {
  id: string; // of the registration
  order_id?: string; // none when nothing is due
  amount?: number; // paise
  razor_id?: string; // the payment, once the order is paid
}

export const entryOrder = ({ data }: { data?: RegistrationOrder }): PaymentOrder | undefined =>
  data && { _id: data.id, order_id: data.order_id, amount: data.amount, razor_id: data.razor_id };

const register = (route: string) =>
  operation({
    call: 'POST main',
    request: (body: RegistrationRequest) => ({ path: route, body }),
    accepts: messageSuccess,
    answer: entryOrder,
  });

export const utRegistration = register('UTRegistration/create');
export const utRegistrationBulk = register('UTRegistration/register-tournament'); // to an event with categories

export const utFreeRegistration = operation({
  call: 'POST main',
  request: (body: RegistrationRequest) => ({ path: 'UTRegistration/free-event', body }),
  accepts: codeSuccess,
  answer: record<Registration>,
});

// Completes the payment, or changes the partner.
export const updateUTRegistration = operation({
  call: 'PUT main',
  request: (registrationId: string, body: Partial<Registration>) => ({
    path: path`UTRegistration/edit-by-id/${registrationId}`,
    body,
  }),
});

export type PartnerAnswer = Pick<
  Registration,
  'tournament_id' | 'user_id' | 'payment_status' | 'coupon' | 'team' | 'partner_status'
>;

// Answers a partner's invitation, or takes the partner off the registration.
export const getUTRegistrationUpdateStatus = operation({
  call: 'POST main',
  request: (registrationId: string, body: PartnerAnswer) => ({
    path: path`UTRegistration/update-status/${registrationId}`,
    body,
  }),
});

export const getUnpairPartner = operation({
  call: 'GET main',
  writes: true,
  request: (registrationId: string) => path`UTRegistration/unpair-partner/${registrationId}`,
});

// The partner becomes the host.
export const updateHost = operation({
  call: 'GET main',
  writes: true,
  request: (registrationId: string) => path`UTRegistration/host-change/${registrationId}`,
});

// A tournament that the player entered is listed as itself.
export type MyEvent = (Registration & { V3?: undefined }) | Tournament;

export const getAllUTRegistration = operation({
  call: 'GET main',
  request: (userId: string, sport: string = 'all') => path`UTRegistration/user-events/${userId}/${sport}`,
  answer: dataList<MyEvent>,
});

// Rupees.
export interface RegistrationAmounts {
  registration_fee: number;
  discountamount?: number;
  gst: number;
  sub_total: number;
  total: number;
}

export const myEventDetailsCalculation = operation({
  call: 'GET main',
  request: (registrationId: string) => path`UTRegistration/my-events-calculations/${registrationId}`,
  accepts: noError,
  answer: data<RegistrationAmounts>,
});

// May this number be invited as a partner?
export const getCheckInvite = operation({
  call: 'GET main',
  request: ({ tournament_id, mobile }: { tournament_id: string; mobile: string }) =>
    path`UTRegistration/checkUser/${tournament_id}/${mobile}`,
  accepts: (_, body) => body.data === 'success',
});

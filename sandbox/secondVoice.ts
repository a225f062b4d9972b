// The services may say one thing in two ways, and leave out what nobody was promised. Told to by its control, the sandbox
// speaks like that: call by call, how fields change on their way out, wherever they stand in the answer.
import { indiaTime } from './clock.ts';
import { bookingWith, numberOf, recordOf } from './courtBookings.ts';

type Change = (value: unknown, record: Record<string, unknown>) => unknown; // undefined leaves the field out

const gone: Change = () => undefined;
const withGaps: Change = rows => (Array.isArray(rows) ? [null, ...rows] : rows);
const withCapital: Change = name => String(name).replace(/^./, letter => letter.toUpperCase());
const asOneText: Change = words => (words as string[]).join(' ');

// Running tournaments. A side that nobody has entered is empty or missing, a match tells its time without its day, and a
// figure of 0 is none.
const openSides: Record<string, Change> = {
  score1: games => (games === '-' ? '' : games),
  score2: games => (games === '-' ? undefined : games),
};
const matches = { ...openSides, start_time: (time: unknown) => time && indiaTime(new Date(String(time))) };
const none: Change = figure => figure || '-';
const table = { points: none, matchesWon: none, gamesDifference: none };

// Courts and matches. Times are told with seconds, and a booking has a number of its own beside its id.
const withSeconds: Change = time => time && `${String(time)}:00`;
const times = {
  start_time: withSeconds,
  end_time: withSeconds,
  startTime: withSeconds,
  endTime: withSeconds,
};
const court = { ...times, booking_id: (id: unknown) => numberOf(String(id)) };
const underItsOtherName: Change = (booking_slots, record) => void Object.assign(record, { booking_slots });

// Whoever pays with coins knows it. An order to extend or move a booking carries what that one was paid with.
const withoutCoins: Change = code => (code === 'QUILLOCOINS_BOOKING' ? 'NA' : code);
const paidBefore: Change = (code, { _id }) =>
  code === 'NA' ? recordOf(bookingWith(String(_id))).razor_id : withoutCoins(code, {});

// Where nothing is to be paid there may be no word about it.
const toBePaid: Change = order => (String(order).startsWith('order_') ? order : undefined);
const ifAnything: Change = data =>
  ['order_id', 'err_code', 'new_player'].some(told => told in Object(data)) ? data : undefined;

const eventCounts = { registered_players: String, total_number_of_registration: String };

// An entry that cost nothing may stay "Pending".
const ifPaid: Change = (status, { total_amount }) => (Number(total_amount) === 0 ? 'Pending' : status);

// An entry's sub total leaves out the GST also where no coupon comes off it.
const untaxed =
  (of: 'singles' | 'doubles'): Change =>
  (_, price) =>
    String(Number(price[`payable_amount_${of}`]) - Number(price[`${of}_gst`]));

export const secondVoice: Record<string, Record<string, Change>> = {
  // Courts and matches
  'POST main bookings/v2/reschedule/:booking': {
    amount: gone,
    razor_id: paidBefore,
    order_id: toBePaid,
    data: ifAnything,
  },
  'POST main bookings/v2/extend/:booking': { amount: gone, razor_id: paidBefore },
  'POST main bookings/v2/new-booking': { amount: gone, razor_id: withoutCoins },
  'POST main bookings/v2/create-match': {
    amount: gone,
    razor_id: withoutCoins,
    data: order => (Array.isArray(order) ? order : { HttpStatus: 201, ...(order as object) }),
  },
  'POST main bookings/matchmaking-calculationsv2': { pay_now: gone },
  'POST main bookings/v2/add-player/:match': { data: ifAnything },
  'POST main bookings/v2/split-payment/:seat': { data: ifAnything },
  'GET main bookings': court,
  'GET main bookings/user-bookings/:me/:page/:limit': { ...court, booked_slot: underItsOtherName },
  'GET main bookings/get-public-matches/:lat/:lon': { private_matches: withGaps, public_matches: withGaps },
  'GET main bookings/get-all-public-matches': { ...times, public_matches: withGaps },
  'GET main bookings/user-my-matches/:me/:page/:limit': times,
  'GET main bookings/match-details/:match': {
    ...times,
    quillocoin_used: (coins, record) => ('razorpay_order_id' in record ? undefined : coins),
    amount_paid_after_quillocoin: gone,
  },

  // Clubs need not say how long a slot is: their times do.
  'GET facility facilities/v2/facilityfav': { slot_size: gone },
  'GET facility facilities/get-facilityfav': { slot_size: gone },
  'GET facility facilities/get-by-id/:club': { slot_size: gone },
  'GET facility facilities/:club/booking-new/status/:date': { slots: withGaps },

  // Running tournaments
  'GET main matches': openSides,
  'GET main matches/matchlist': matches,
  'GET main matches/mymatches/:tournament': matches,
  'GET main matches/get-update-score': matches,
  'GET main matches/:match': matches,
  'GET main league-table': table,

  // Profiles
  'GET main favclubs/get-by-user/:me': { error: gone },
  'POST main auth/new-login': { current_city: () => 'null', mobileno: String },
  'GET social config/fe': { hide_distance_in_users_list: () => 0 },
  'GET facility rating/all-skill-levels': { sport_type: withCapital },
  'GET main user/v2/user-match-details/:player/:me': {
    rating: withGaps,
    people_play_with: withGaps,
    fav_clubs: clubs => [
      null,
      ...(clubs as (object | null)[]).map(club => club && { ...club, sport_type: 'all' }),
    ],
  },
  'POST social profile/followers': { followers: withGaps },
  'POST social profile/quillocoins-txn-history': { history: withGaps },

  // Chats. Not each says who is in it.
  'POST main chat/help-chat/:me': { users: gone, is_group: gone },
  'GET main chat/share-chat-filter': {
    data: chats => [{ _id: '', is_group: false }, ...(chats as object[])],
  },

  // The feed
  'GET social feed/followers-who-posted-stories': { mine: withGaps, followers: withGaps, stories: withGaps },
  'POST social feed/post/get-users-who-like-post': { likedBy: withGaps },
  'POST social feed/post/get-comments': { comments: withGaps },
  'POST social feed/post/comment': { commentId: gone, userId: gone, user: gone, text: gone },

  // Events and tournaments
  'GET facility tournament/upcoming-tournaments': eventCounts,
  'GET facility tournament/get-by-id/:event': eventCounts,
  'POST main UTRegistration/utr-calculations': {
    singles_sub_total: untaxed('singles'),
    doubles_sub_total: untaxed('doubles'),
  },
  'GET main UTRegistration/user-events/:me/:sport': { payment_status: ifPaid },
  'POST main UTRegistration/create': { amount: gone },
  'POST main UTRegistration/register-tournament': { amount: gone },
  'POST main tournament-v2/register-player': { amount: gone },
  'GET main tournament-v2/:tournament': { category_name: asOneText, venue_id: gone },
  'GET main category/': { category_name: asOneText },
  'GET main category/:category': {
    category_name: asOneText,
    registration_fee: gone,
    registration_fee_gst: gone,
    include_gst: gone,
    rating: gone,
    max_registration: gone,
  },
  'POST main category/create-category': { category_name: asOneText },

  // Plans
  'GET main memberships/get-user-active-memberships/:me': { createdAt: gone },
};

let isOn = false;

export function speakSecond(isSecond: boolean) {
  isOn = isSecond;
}

// What the table can't say: a page of messages keeps the places of those that are hidden from the user.
export const speaksSecond = () => isOn;

export function spoken<Body>(call: string, body: Body): Body {
  const changes = isOn && secondVoice[call];
  if (!changes) return body;
  return JSON.parse(JSON.stringify(body), function (this: Record<string, unknown>, name, value: unknown) {
    return Object.hasOwn(changes, name) ? changes[name]!(value, this) : value;
  }) as Body;
}

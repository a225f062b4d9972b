import { placeOf } from '../../../rules/slots';
import type { User } from '../../../services/accounts';
import {
  bookFacility,
  extendBookedSlots,
  rescheduleBooking,
  type BookedSlot,
  type BookingRequest,
  type RescheduleRequest,
} from '../../../services/bookings';
import { entryOf, entryPurchase, teamPurchase } from '../../events';
import { joinRequest, matchPurchase, sharePurchase } from '../../matches';
import { planPurchase, type PlanKind } from '../../plans';
import type { Purchase } from '../payForOrder';
import { rows, sandbox, today } from '../sandbox.testing';

// One purchase as the random evenings play it.
export interface Flow {
  purchase: Purchase; // costs money
  coins?: number; // paise that it costs beside
  timesHad: () => number; // how often the services have handed it over
  lose?: () => void; // its hold has ended, and somebody else is faster
}

// Asked at the start of each evening, in a fresh demo world and while nothing goes wrong yet.
export type Begin = (user: User, withCoins: boolean) => Flow | Promise<Flow>;

// Each family has a test file of its own here.
export const flows = {
  courts: {
    'a court': (user, withCoins) => ({
      purchase: court(bookFacility, requestFor(user, ['20:00', '20:30'], 1180_00, withCoins)),
      coins: withCoins ? 200_00 : 0,
      timesHad: () => paidBookingsAt(user, '20:00').length,
      lose: () => take(['20:00', '20:30']),
    }),

    async 'an extension'(user, withCoins) {
      const id = await ownCourt(user);
      const request = requestFor(user, ['20:00', '20:30', '21:00'], 590_00, withCoins);
      return {
        purchase: court(longer => extendBookedSlots(id, longer), request),
        coins: withCoins ? 200_00 : 0,
        timesHad: () => bookingWith(id).extensions,
        lose: () => take(['21:00']),
      };
    },

    async 'a move'(user, withCoins) {
      const bookingId = await ownCourt(user);
      const request = requestFor(user, ['21:00', '21:30'], 0, withCoins) as unknown as RescheduleRequest;
      return {
        purchase: {
          kind: 'move',
          create: () => rescheduleBooking(bookingId, request),
          details: () => ({
            userId: user._id,
            bookingId,
            place: placeOf(request.slot_ids as BookedSlot[]),
            moves: 0,
          }),
        },
        coins: withCoins ? 200_00 : 0,
        timesHad: () => bookingWith(bookingId).moves,
        lose: () => take(['21:00', '21:30']),
      };
    },
  },

  matches: {
    'a match': (user, withCoins) => ({
      purchase: matchPurchase({
        ...requestFor(user, ['20:00', '20:30'], 295_00, withCoins),
        ...{ match_mode: 'public', match_type: 'doubles', match_type2: 'open', min_rating: 1, max_rating: 3 },
        ...{
          split: true,
          split_amount: 295_00,
          splited_amount: 295_00,
          allow_outsiders: true,
          bookedPlayers: [],
        },
      }),
      coins: withCoins ? 200_00 : 0,
      timesHad: () => paidBookingsAt(user, '20:00').length,
      lose: () => take(['20:00', '20:30']),
    }),

    'a seat'(user, withCoins) {
      const match = shownById(matchId('mixed doubles'));
      return {
        purchase: sharePurchase(match, joinRequest(match, user._id, 3, withCoins ? { coins: 200_00 } : {})),
        coins: withCoins ? 200_00 : 0,
        timesHad: () => shares.count({ match: match._id, userId: user._id, state: 'done' }),
        lose: () =>
          putSeat(match._id, { _id: 'theirs', index: 3, user_id: 'somebody', joined_type: 'Invited' }),
      };
    },
  },

  entries: {
    'a place in an event'(user) {
      const entry = entryOf({ packageAt: 0, extraIds: [], isSolo: false, partner: personOf(personId(2)) });
      return eventEntry(user, 'Pickle and Pancakes', entry, '708.00');
    },

    "a package of an event's categories"(user) {
      const offered: { _id: string }[] = events.get(eventId('Bengaluru Padel Open')).tournament_category_ids;
      const [categoryId, ...extraIds] = offered.slice(0, 3).map(({ _id }) => _id);
      const coupon = coupons.find({ coupon_name: 'EVENT20' });
      const entry = entryOf({ categoryId, packageAt: 1, extraIds, isSolo: true, coupon }, offered);
      return eventEntry(user, 'Bengaluru Padel Open', entry, '2832.00');
    },

    'a place in a tournament'(user) {
      const tournament_id: string = tournamentId('Garden City Knockout');
      const { _id, ...category } = categories.find({ tournament_id });
      const players_ids = [user._id, personId(2)];
      return {
        purchase: teamPurchase({ tournament_id, category: { ...category, category_id: _id }, players_ids }),
        timesHad: () => teamsIn(_id).length,
        lose: () => categories.change(_id, { max_registration: 0 }),
      };
    },
  },

  plans: {
    'an hourly pass': user => plan(user, 'pass', 'passes', 'passes'),
    'a club membership': user => plan(user, 'membership', 'memberships', 'clubMemberships'),
    'an individual membership': user => plan(user, 'individual', 'individual', 'individualMemberships'),
  },
} satisfies Record<string, Record<string, Begin>>;

const { clubs, courts } = sandbox('./clubs.ts');
const { bookingWith } = sandbox('./courtBookings.ts');
const { takeCells } = sandbox('./courtCells.ts');
const { coupons } = sandbox('./courtPrices.ts');
const { entriesOf, events } = sandbox('./events.ts');
const { pay } = sandbox('./ledger.ts');
const { shares, shownById } = sandbox('./matches.ts');
const { putSeat } = sandbox('./matchSeats.ts');
const { matchId } = sandbox('./world/matches.ts');
const { personOf } = sandbox('./people.ts');
const { categories, teamsIn } = sandbox('./tournaments.ts');
const { eventId } = sandbox('./world/events.ts');
const { personId } = sandbox('./world/people.ts');
const { tournamentId } = sandbox('./world/tournaments.ts');
const { plansOf } = sandbox('./world/plans.ts');

const clubId = (): string => clubs.find({ name: 'Baseline Padel Club' })._id;

function cellsAt(times: string[]) {
  const court_id: string = courts.find({ facility_id: clubId() })._id;
  return times.map(startTime => ({ court_id, date: today, startTime }));
}

const take = (times: string[]) =>
  takeCells(clubId(), cellsAt(times), { booking: 'theirs', userId: 'somebody', isPaid: true });

const paidBookingsAt = ({ _id }: User, time: string) =>
  rows<{ userId: string; status: string; cells: { date: string; startTime: string }[] }>('bookings').filter(
    ({ userId, status, cells: [first] }) =>
      userId === _id && status === 'Paid' && first?.date === today && first.startTime === time,
  );

const requestFor = (user: User, times: string[], price: number, withCoins: boolean) =>
  ({
    facility_id: clubId(),
    slot_ids: cellsAt(times),
    payment_type: 'Confirmed',
    quillocoin_paid_type: withCoins ? 'partial' : 'none',
    pay_at_facility: false,
    coupon: false,
    total_amount: withCoins ? price - 200_00 : price,
    user_id: user._id,
  }) as unknown as BookingRequest;

const court = (
  book: (request: BookingRequest) => ReturnType<Purchase['create']>,
  request: BookingRequest,
): Purchase => ({
  kind: 'booking',
  create: () => book(request),
  details: ({ _id }) => ({ bookingId: _id, payment: request as never }),
});

// So soon that moving it costs a fee.
async function ownCourt(user: User) {
  const answer = await bookFacility(requestFor(user, ['20:00', '20:30'], 1180_00, false));
  if (!answer.ok) throw new Error(answer.message);
  pay(answer.data.order_id);
  return answer.data._id;
}

function eventEntry(user: User, name: string, entry: ReturnType<typeof entryOf>, grandtotal: string): Flow {
  const tournament_id: string = eventId(name);
  return {
    purchase: entryPurchase({ tournament_id, user_id: user._id }, entry, grandtotal),
    timesHad: () => entriesOf(user._id, tournament_id).length,
    lose: () => events.change(tournament_id, { total_number_of_registration: 0 }),
  };
}

// One of which the player has had another before.
function plan({ _id: userId }: User, kind: PlanKind, sold: string, table: string): Flow {
  const club = clubs.find({ name: kind === 'membership' ? 'Baseline Padel Club' : 'Jayanagar Sports House' });
  const own = () => rows<{ _id: string; user_id: string }>(table).filter(({ user_id }) => user_id === userId);
  const had = own().map(({ _id }) => _id);
  return {
    purchase: planPurchase({ kind, plan: plansOf(club)[sold][0], userId, clubId: club._id }, had)!,
    timesHad: () => own().length - had.length,
  };
}

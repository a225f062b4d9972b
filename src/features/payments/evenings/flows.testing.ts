import { quilloCoinPaymentType } from '../../../rules/coins';
import { twoDecimals } from '../../../rules/money';
import type { User } from '../../../services/accounts';
import {
  bookFacility,
  extendBookedSlots,
  type BookedSlot,
  type BookingRequest,
} from '../../../services/bookings';
import { moveCost, movePurchase, moveRequest } from '../../bookings';
import { entryOf, entryPurchase, teamPurchase } from '../../events';
import { joinRequest, matchPurchase, sharePurchase } from '../../matches';
import { planPurchase, type PlanKind } from '../../plans';
import type { Purchase } from '../payForOrder';
import { rows, sandbox, today } from '../sandbox.testing';

export const gift = 'gift'; // the coins that come and go beside the purchase

// What a press agrees to, in paise.
export interface Offer {
  purchase: Purchase;
  cash?: number; // a plan costs what the services say
  coins?: number;
}

// One purchase as the random evenings play it.
export interface Flow {
  look: () => Offer; // the page, with the sums of now
  changes?: (() => void)[]; // what another phone or the hour may do to them after the look
  timesHad: () => number; // how often the services have handed it over
  lose?: () => void; // its hold has ended, and somebody else is faster
}

// Asked at the start of each evening, in a fresh demo world and while nothing goes wrong yet.
export type Begin = (user: User, withCoins: boolean) => Flow | Promise<Flow>;

// Each family has a test file of its own here.
export const flows = {
  courts: {
    'a court': (user, withCoins) => ({
      look: () => court(bookFacility, requestFor(user, ['20:00', '20:30'], withCoins)),
      changes: [changePrices, () => giveCoins(user)],
      timesHad: () => paidBookingsAt(user, '20:00').length,
      lose: () => take(['20:00', '20:30']),
    }),

    async 'an extension'(user, withCoins) {
      const id = await ownCourt(user);
      return {
        look: () =>
          court(
            longer => extendBookedSlots(id, longer),
            requestFor(user, ['20:00', '20:30', '21:00'], withCoins, priceAt(['21:00'])),
          ),
        changes: [changePrices, () => giveCoins(user)],
        timesHad: () => bookingWith(id).extensions,
        lose: () => take(['21:00']),
      };
    },

    async 'a move'(user, withCoins) {
      const bookingId = await ownCourt(user);
      const times = ['21:00', '21:30'];
      const userId = user._id;
      return {
        look() {
          const booking = bookingWith(bookingId);
          const cells = cellsAt(times);
          const quote = quoteFor(booking, cells, withCoins ? spendableCoins(userId) : 0);
          const cost = moveCost(quote, booking.cells, cells);
          const request = moveRequest({ cells, cost, withCoins, userId, clubId: clubId() });
          return {
            purchase: movePurchase(bookingId, request, booking.moves),
            cash: cost.pending,
            coins: cost.coins,
          };
        },
        changes: [changePrices, changeFee, () => giveCoins(user), () => moveElsewhere(user, bookingId)],
        timesHad: () => Number(bookingWith(bookingId).cells[0].startTime === times[0]),
        lose: () => take(times),
      };
    },
  },

  matches: {
    'a match': (user, withCoins) => ({
      look() {
        const share = priceAt(['20:00', '20:30']) / 4;
        const request = requestFor(user, ['20:00', '20:30'], withCoins, share);
        const purchase = matchPurchase({
          ...request,
          ...{ match_mode: 'public', match_type: 'doubles', match_type2: 'open' },
          ...{ min_rating: 1, max_rating: 3, allow_outsiders: true, bookedPlayers: [] },
          ...{ split: true, split_amount: share, splited_amount: share },
        });
        return { purchase, ...sumsOf(request) };
      },
      changes: [changePrices, () => giveCoins(user)],
      timesHad: () => paidBookingsAt(user, '20:00').length,
      lose: () => take(['20:00', '20:30']),
    }),

    'a seat'(user, withCoins) {
      const id = matchId('mixed doubles');
      return {
        look() {
          const match = shownById(id);
          const way = withCoins ? { coins: spendableCoins(user._id) } : {};
          const request = joinRequest(match, user._id, 3, way);
          return {
            purchase: sharePurchase(match, request),
            cash: request.amount,
            coins: request.quillocoin_used,
          };
        },
        changes: [() => giveCoins(user), () => spendCoins(user)],
        timesHad: () => shares.count({ match: id, userId: user._id, state: 'done' }),
        lose: () => putSeat(id, { _id: 'theirs', index: 3, user_id: 'somebody', joined_type: 'Invited' }),
      };
    },
  },

  entries: {
    'a place in an event'(user) {
      const id = eventId('Pickle and Pancakes');
      const entry = entryOf({ packageAt: 0, extraIds: [], isSolo: false, partner: personOf(personId(2)) });
      const { price } = events.get(id);
      return {
        ...eventEntry(user, id, entry, () => 2 * withGst(paise(events.get(id).price))),
        changes: [() => events.change(id, { price: events.get(id).price === price ? 2 * price : price })],
      };
    },

    "a package of an event's categories"(user) {
      const id = eventId('Bengaluru Padel Open');
      const offered: { _id: string }[] = events.get(id).tournament_category_ids;
      const [categoryId, ...extraIds] = offered.slice(0, 3).map(({ _id }) => _id);
      const coupon = coupons.find({ coupon_name: 'EVENT20' });
      const entry = entryOf({ categoryId, packageAt: 1, extraIds, isSolo: true, coupon }, offered);
      const percentage = () => coupons.get(coupon._id).percentage;
      return {
        ...eventEntry(user, id, entry, () => 3540_00 * (1 - percentage() / 100)),
        changes: [() => coupons.change(coupon._id, { percentage: 30 - percentage() })],
      };
    },

    'a place in a tournament'(user) {
      const tournament_id: string = tournamentId('Garden City Knockout');
      const { _id } = categories.find({ tournament_id });
      const players_ids = [user._id, personId(2)];
      const fee = () => categories.get(_id).registration_fee.per_team;
      const first = fee();
      return {
        look() {
          const category = { ...categories.get(_id), category_id: _id };
          const purchase = teamPurchase({ tournament_id, category, players_ids });
          return { purchase, cash: purchase.amount };
        },
        changes: [
          () =>
            categories.change(_id, { registration_fee: { per_team: fee() === first ? 2 * first : first } }),
        ],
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
const { now } = sandbox('./clock.ts');
const { moveCoins, spendableCoins } = sandbox('./coins.ts');
const { bookingWith, buyCourt, quoteFor } = sandbox('./courtBookings.ts');
const { cellsOf, takeCells } = sandbox('./courtCells.ts');
const { coupons, gstOn } = sandbox('./courtPrices.ts');
const { paise, withGst } = sandbox('./entryPrices.ts');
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
const courtId = (): string => courts.find({ facility_id: clubId() })._id;
const placeAt = (times: string[]) => ({ court: courtId(), day: today, times });
const cellsAt = (times: string[]): BookedSlot[] => cellsOf(clubs.get(clubId()), placeAt(times), '', now());

function priceAt(times: string[]): number {
  const slots = cellsAt(times).reduce((sum, { price }) => sum + 100 * price, 0);
  return slots + gstOn(slots);
}

// From one price, fee or balance to another one, and back.
function changePrices() {
  const { prices } = courts.get(courtId());
  const factor = prices[0][1] > 400 ? 0.5 : 2;
  courts.change(courtId(), {
    prices: prices.map(([from, rupees]: [string, number]) => [from, factor * rupees]),
  });
}

const changeFee = () =>
  clubs.change(clubId(), {
    reschedule_cutoff_time: clubs.get(clubId()).reschedule_cutoff_time ? 0 : 24 * 60,
  });

const giveCoins = ({ _id }: User) => moveCoins(_id, 100_00, gift, gift);
const spendCoins = ({ _id }: User) => spendableCoins(_id) >= 50_00 && moveCoins(_id, -50_00, gift, gift);

function moveElsewhere(user: User, bookingId: string) {
  const booking = bookingWith(bookingId);
  const free = { slots: 0, discount: 0, gst: 0, payable: 0, now: 0, coins: 0 };
  const wanted = placeAt(['17:00', '17:30']);
  buyCourt({
    kind: 'move',
    user,
    club: clubs.get(clubId()),
    booking,
    wanted,
    choice: wanted,
    price: () => free,
  });
}

const take = (times: string[]) =>
  takeCells(clubId(), cellsAt(times), { booking: 'theirs', userId: 'somebody', isPaid: true });

const paidBookingsAt = ({ _id }: User, time: string) =>
  rows<{ userId: string; status: string; cells: { date: string; startTime: string }[] }>('bookings').filter(
    ({ userId, status, cells: [first] }) =>
      userId === _id && status === 'Paid' && first?.date === today && first.startTime === time,
  );

function requestFor(user: User, times: string[], withCoins: boolean, due = priceAt(times)) {
  const coins = withCoins ? Math.min(spendableCoins(user._id), due) : 0;
  const paidType = quilloCoinPaymentType(withCoins, due > coins);
  return {
    facility_id: clubId(),
    slot_ids: cellsAt(times),
    payment_type: 'Confirmed',
    razor_id: paidType === 'full' ? 'QUILLOCOINS_BOOKING' : 'NA',
    quillocoin_paid_type: paidType,
    quillocoin_used: coins,
    pay_at_facility: false,
    coupon: false,
    total_amount: due - coins,
    user_id: user._id,
  } as unknown as BookingRequest;
}

const sumsOf = ({ total_amount: cash, quillocoin_used: coins }: BookingRequest) => ({ cash, coins });

const court = (
  book: (request: BookingRequest) => ReturnType<Purchase['create']>,
  request: BookingRequest,
): Offer => ({
  purchase: {
    kind: 'booking',
    create: () => book(request),
    amount: request.total_amount,
    settledBy: request.razor_id,
    details: ({ _id }) => ({ bookingId: _id, payment: request as never }),
  },
  ...sumsOf(request),
});

// So soon that moving it costs a fee.
async function ownCourt(user: User) {
  const answer = await bookFacility(requestFor(user, ['20:00', '20:30'], false));
  if (!answer.ok) throw new Error(answer.message);
  pay(answer.data.order_id);
  return answer.data._id;
}

const eventEntry = (
  user: User,
  tournament_id: string,
  entry: ReturnType<typeof entryOf>,
  price: () => number,
): Flow => ({
  look: () => ({
    purchase: entryPurchase({ tournament_id, user_id: user._id }, entry, twoDecimals(price())),
    cash: price(),
  }),
  timesHad: () => entriesOf(user._id, tournament_id).length,
  lose: () => events.change(tournament_id, { total_number_of_registration: 0 }),
});

// One of which the player has had another before.
function plan({ _id: userId }: User, kind: PlanKind, sold: string, table: string): Flow {
  const club = clubs.find({ name: kind === 'membership' ? 'Baseline Padel Club' : 'Jayanagar Sports House' });
  const own = () => rows<{ _id: string; user_id: string }>(table).filter(({ user_id }) => user_id === userId);
  const had = own().map(({ _id }) => _id);
  const purchase = planPurchase({ kind, plan: plansOf(club)[sold][0], userId, clubId: club._id }, had)!;
  return {
    look: () => ({ purchase }),
    timesHad: () => own().length - had.length,
  };
}

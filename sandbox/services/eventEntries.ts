// Entering a club event, and changing an entry.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { ClubEvent, RegistrationPriceCalculation } from '../../src/services/events.ts';
import { amountsOf, paise, priceAfter, withGst } from '../entryPrices.ts';
import { entrySale, orderFor, partnerHasEntered, stands } from '../entrySale.ts';
import { answerInvitation, changePartner, handOver, partnerFor, sendInvitation } from '../eventPartners.ts';
import {
  entryShown,
  entryWith,
  eventWith,
  hasEntered,
  isPastLastDay,
  placesOf,
  playersOf,
  registrations,
  type Entry,
} from '../events.ts';
import { operation, refuse } from '../operation.ts';
import { push } from '../pushes.ts';

/**
 * Ties the shared way of selling entries to club events: where the rows are kept, when selling
 * ends, what stands in the way of an entry and what follows once it is made. The calls below use
 * it through enter and record.
 */
const sale = entrySale<Entry>({
  purpose: 'event',
  rows: registrations,
  // Asked through the event each time, so a changed last day counts at once.
  isClosed: ({ tournament_id }) => isPastLastDay(eventWith(tournament_id)),
  // Returns the reason why an entry can't be made, or undefined when nothing is in its way. The
  // player is checked before the partner, and both before the places.
  obstacle(entry) {
    const { _id, tournament_id, user_id, partner_user_id } = entry;
    if (hasEntered(user_id, entry)) return 'You have already registered for this event.';
    if (partner_user_id && hasEntered(partner_user_id, entry)) return partnerHasEntered;
    const event = eventWith(tournament_id);
    // The player's own unpaid entry is in nobody's way but that of others.
    const others = registrations
      .list({ tournament_id })
      .filter(other => stands(other) && other._id !== _id)
      .filter(other => other.state === 'entered' || other.user_id !== user_id);
    // An event without a total has endless room. With a total of 16 and 15 places taken, one is
    // left: a single player fits, while a pair needs two and is told that only one place is left.
    const left = Number(event.total_number_of_registration ?? Infinity) - placesOf(event, others);
    if (left < entry.places)
      return left > 0 ? 'Only one place is left in this event.' : 'This event is full.';
  },
  // The player is told first, then the partner is invited. The push carries the event, the entry
  // and the venue.
  entered(entry) {
    const myEvent = entryShown(entry);
    const { tournament: event, venue } = myEvent;
    push(entry.user_id, {
      title: 'You are registered',
      body: event.tournament_name,
      data: {
        notificationFor: 'EVENT_REGISTRATION_SUCCESSFUL',
        tournamentDetails: { event, myEvent, venue },
      },
    });
    sendInvitation(entry);
  },
});

// What the event's own record says that a choice costs, for one player and for two. None for what it doesn't sell.
function offerOf(event: ClubEvent, categoryId?: string, packageName?: string) {
  // Undefined means that the choice can't be bought: an event with categories needs a known one,
  // and a category with priced packages needs one of those. An event without categories is sold at
  // its own price.
  const categories = event.tournament_category_ids ?? [];
  const category = categories.find(({ _id }) => _id === categoryId);
  if (categories.length > 0 && !category) return undefined;
  // Packages with an empty base_price are not on sale, so a category that has only such ones falls
  // back to the event's price.
  const packages = category?.packages?.filter(({ base_price }) => base_price !== '') ?? [];
  const bundle = packages.find(({ name }) => name === packageName);
  if (packages.length > 0 && !bundle) return undefined;
  // A package costs its discount field as it stands, for one player or two alike. Otherwise the
  // event's price with GST counts for each player, so if that comes to 590, a pair pays 1180.
  const one = bundle ? paise(bundle.discount) : withGst(paise(event.price));
  return { category, bundle, fees: { 1: one, 2: bundle ? one : 2 * one } };
}

const coupon = { coupon: z.boolean(), coupon_name: z.string().default('') };

/**
 * Who the partner is, if any. The fields are shared by a new entry and a later change, so both
 * follow the same limits.
 */
const wish = {
  team: z.boolean(),
  partner_id: z.string().optional(),
  partner_from: z.string().optional(),
  name: z.string().max(50).optional(),
  mail_id: z.string().max(50).optional(),
  phone: z
    .string()
    .regex(/^[6-9]\d{9}$/, 'This is no mobile number.')
    .optional(),
};

const entryRequest = z.object({
  tournament_id: z.string(),
  total_amount: z.string(),
  ...coupon,
  percentage: z.number().default(0),
  ...wish,
  main_category: z.string().optional(),
  selected_category: z.array(z.string()).optional(),
  selected_package: z.object({ name: z.string().optional() }).optional(),
});

/**
 * The function handed to sale.enter builds the entry. It takes the price from the event's record,
 * so the total_amount in the request doesn't set it.
 */
const enter = (user: User, asked: z.infer<typeof entryRequest>) =>
  sale.enter(user, asked, () => {
    const { main_category, selected_category = [], selected_package, team, coupon_name, percentage } = asked;
    const event = eventWith(asked.tournament_id);
    const { category, bundle, fees } =
      offerOf(event, main_category, selected_package?.name) ??
      refuse(400, 'Please choose a category and its fee.');
    // The main category comes first and duplicates fall away: main "a" with ["a", "b"] gives ["a",
    // "b"]. Without a main category the empty list vanishes in flat, so no undefined gets in.
    const chosen = [...new Set([main_category ?? [], selected_category].flat())];
    const isOffered = (id: string) => event.tournament_category_ids?.some(({ _id }) => _id === id);
    // Each category has to be one of the event's, and the package says how many the fee covers.
    // Without a package that is one, so two categories are refused.
    if (!chosen.every(isOffered) || chosen.length > Number(bundle?.no_of_free_registration ?? 1)) {
      refuse(400, 'The fee does not cover these categories.');
    }
    if (team && category?.match_type?.[0] === 'Singles') refuse(400, 'This category is played alone.');
    // Serves both as the number of places to keep free and as the key into the fees.
    const places = team ? 2 : 1;
    return {
      ...partnerFor(user._id, asked),
      ...(category && { main_category, selected_category: chosen, selected_package: bundle }),
      places,
      coupon_name,
      percentage,
      price: priceAfter(fees[places], user._id, asked, 'Events'),
    };
  });

/**
 * Both paying calls are the same operation under two names. An order_id marks an entry that has
 * something to pay.
 */
const paidEntry = (call: `POST main ${string}`) =>
  operation({
    call,
    status: 201,
    body: entryRequest,
    answer({ user, body }) {
      const entry = enter(user, body);
      return entry.order_id ? orderFor(entry) : refuse(400, 'There is nothing to pay for this entry.');
    },
  });

/**
 * What comes back once an order is paid. It has no team field, and that is how edit-by-id tells it
 * from a change of partner.
 */
const payment = z.object({
  payment_status: z.literal('Completed'),
  payment_id: z.string(),
  razorpay_order_id: z.string(),
  razorpay_signature: z.string(),
});

/**
 * By default only the player who holds the entry may act on it. A caller can widen this with
 * another list, as the calculations do with playersOf to let the partner in.
 */
function ownEntry(user: User, id: string, mayChange = (entry: Entry) => [entry.user_id]) {
  const entry = entryWith(id);
  return mayChange(entry).includes(user._id)
    ? entry
    : refuse(403, 'This is not your registration.', 'FORBIDDEN');
}

const paymentFields = ['payment_status', 'payment_type', 'coupon'] as const;
const orderFields = ['coupon_name', 'percentage', 'razorpay_order_id', 'razorpay_signature'] as const;

/**
 * Loose, so fields that aren't declared are kept instead of stripped: checkPayment needs the
 * payment fields that come along.
 */
const partnerChange = z.looseObject({ ...wish, pair: z.boolean().optional() });

// What a change says of the payment would be stored with it, and what it leaves out would be gone.
function checkPayment(entry: Entry, asked: z.infer<typeof partnerChange>) {
  const known = entryShown(entry);
  // The order's fields are compared only when the change names a team or a pair; the payment
  // fields always are.
  const told = [...paymentFields, ...(asked.team || asked.pair ? orderFields : [])];
  // Compared strictly with the entry as it is shown, so a field left out is refused too when the
  // entry has a value for it. The first difference is named in the answer.
  const wrong = told.find(field => asked[field] !== known[field]);
  if (wrong) refuse(400, `This registration has another ${wrong}.`);
}

export const eventEntryOperations = [
  operation({
    call: 'POST main UTRegistration/utr-calculations',
    body: z.object({
      tournament_id: z.string(),
      ...coupon,
      categoryData: z.object({ _id: z.string().optional() }).optional(),
      packageData: z.object({ name: z.string().optional() }).optional(),
    }),
    answer({ user, body }): RegistrationPriceCalculation {
      const offer = offerOf(eventWith(body.tournament_id), body.categoryData?._id, body.packageData?.name);
      // Works out one amount for one or two players, as text with two decimals: 500 becomes
      // "500.00". A choice that isn't on sale, or a pair in a singles category, gives the text
      // 'NaN' instead of an error, so the other column still gets its figures.
      function figure(places: 1 | 2, name: keyof ReturnType<typeof amountsOf>) {
        const isSold = places === 1 || offer?.category?.match_type?.[0] !== 'Singles';
        return offer && isSold
          ? amountsOf(priceAfter(offer.fees[places], user._id, body, 'Events'))[name].toFixed(2)
          : 'NaN';
      }
      return {
        singles_price: figure(1, 'registration_fee'),
        doubles_price: figure(2, 'registration_fee'),
        dicounted_amount_single: figure(1, 'discountamount'),
        dicounted_amount_double: figure(2, 'discountamount'),
        singles_gst: figure(1, 'gst'),
        doubles_gst: figure(2, 'gst'),
        singles_sub_total: figure(1, 'sub_total'),
        doubles_sub_total: figure(2, 'sub_total'),
        payable_amount_singles: figure(1, 'total'),
        payable_amount_doubles: figure(2, 'total'),
      };
    },
  }),
  paidEntry('POST main UTRegistration/create'),
  paidEntry('POST main UTRegistration/register-tournament'),
  operation({
    call: 'POST main UTRegistration/free-event',
    status: 201,
    body: entryRequest,
    // The counterpart of the paying calls: here an entry with an order to pay is refused, and a
    // free one is answered as a list of one.
    answer({ user, body }) {
      const entry = enter(user, body);
      return entry.order_id ? refuse(402, 'This entry is not free.') : [entryShown(entry)];
    },
  }),
  operation({
    call: 'PUT main UTRegistration/edit-by-id/:entry',
    body: z.union([payment, partnerChange]),
    answer({ user, params, body }) {
      // A change of partner always has team, even when it is false, so the test is whether the
      // field exists and not what it says.
      if (!('team' in body)) {
        return sale.record(user, params.entry, body) ?? [entryShown(entryWith(params.entry))];
      }
      const entry = ownEntry(user, params.entry);
      // The payment is compared before the partner changes, so a refused request leaves the entry
      // as it was.
      checkPayment(entry, body);
      return entryShown(changePartner(entry, body));
    },
  }),
  operation({
    call: 'POST main UTRegistration/update-status/:entry',
    body: z.object({ partner_status: z.enum(['Accepted', 'Rejected', 'Pair Accepted', 'Pair Rejected']) }),
    answer: ({ user, params, body }) =>
      entryShown(answerInvitation(entryWith(params.entry), user._id, body.partner_status)),
  }),
  operation({
    call: 'GET main UTRegistration/unpair-partner/:entry',
    answer({ user, params }) {
      const entry = ownEntry(user, params.entry);
      // An entry without a pair is left alone, so asking twice does no harm.
      if (entry.pair) changePartner(entry, { team: false });
    },
  }),
  operation({
    call: 'GET main UTRegistration/host-change/:entry',
    answer({ user, params }) {
      const { formerHost, user_id } = entryWith(params.entry);
      // A former host who repeats the call after handing over gets a quiet success. Without the
      // first test ownEntry would refuse them, as the entry is no longer theirs. One who holds the
      // entry again can hand it over anew.
      if (formerHost !== user._id || user_id === user._id) handOver(ownEntry(user, params.entry));
    },
  }),
  operation({
    call: 'GET main UTRegistration/my-events-calculations/:entry',
    answer: ({ user, params }) => amountsOf(ownEntry(user, params.entry, playersOf).price),
  }),
];

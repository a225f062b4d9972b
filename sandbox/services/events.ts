// Finding events and tournaments, one's own among them, and partners for them.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { ClubEvent, Tournament } from '../../src/services/events.ts';
import { takesPart } from '../draws/rights.ts';
import { stands } from '../entrySale.ts';
import { isAlone } from '../eventPartners.ts';
import {
  byStart,
  completedIn,
  entriesOf,
  entryShown,
  eventMatchGroups,
  events,
  eventShown,
  eventWith,
  hasEnded,
  playersOf,
  registrations,
} from '../events.ts';
import { shownById } from '../matches.ts';
import { operation } from '../operation.ts';
import { allPlayers, fullName, personOf, userWith } from '../people.ts';
import { categories, feeOf, tournaments, tournamentShown } from '../tournaments.ts';

/**
 * Path and query values arrive as text, so they are coerced first. An empty text becomes 0 and is
 * refused, as is a fraction such as 1.5.
 */
const wholeNumber = z.coerce.number().int().min(1);
export const paging = z.object({ page: wholeNumber, limit: wholeNumber.max(100) });
type Paging = z.infer<typeof paging>;

/**
 * Pages count from 1: page 3 with a limit of 20 takes rows 40 to 59. A page past the end gives an
 * empty list, not an error.
 */
const pageOf = <Row>(rows: Row[], { page, limit }: Paging) => rows.slice((page - 1) * limit, page * limit);

/**
 * Blank words are found in every text, even a missing one, so a filter that was left out lets
 * everything through.
 */
const holds = (text: string | undefined, words: string) =>
  (text ?? '').toLowerCase().includes(words.trim().toLowerCase());

/**
 * The name filter runs before the page is cut, so totalPages counts matches only: 41 of them with
 * a limit of 20 make 3 pages, none make 0.
 */
export function pageOfPlayers(players: User[], name: string, page: Paging) {
  const found = players.filter(player => holds(fullName(player), name));
  return {
    users: pageOf(found, page).map(({ _id }) => personOf(_id)),
    pagination: { totalPages: Math.ceil(found.length / page.limit) },
  };
}

// A private tournament is found only by who takes part in it. Its link opens for everybody.
const listedFor = (user: User) =>
  [
    ...events.list(),
    ...tournaments
      .list()
      .filter(one => one.tournament_mode !== 'private' || takesPart(user, one))
      .map(tournamentShown),
  ].sort(byStart);

const comingEvents = () =>
  events
    .list()
    .filter(event => !hasEnded(event))
    .sort(byStart);

/**
 * A tournament's venue_details may be one venue or a list of them. Wrapping and flattening makes a
 * list of both, and the first venue counts. Its address is used when it has no city.
 */
function cityOf(event: ClubEvent | Tournament) {
  if (!event.V3) return event.venue?.location_city;
  const [place] = [event.venue_details].flat();
  return place?.city ?? place?.address;
}

/**
 * The word 'all' in any case lets every sport through. V3 tells tournaments from events, which
 * keep their sport in different fields.
 */
const isOfSport = (event: ClubEvent | Tournament, sport: string) =>
  sport.toLowerCase() === 'all' || holds(event.V3 ? event.sport_name : event.tournament_type, sport);

// Rupees: the cheapest way in.
const costOf = (event: ClubEvent | Tournament) =>
  event.V3 ? Math.min(...categories.list({ tournament_id: event._id }).map(feeOf)) / 100 : (event.total ?? 0);

// With categories a player may enter until they are in all of them.
function isThrough(userId: string, event: ClubEvent) {
  const entries = entriesOf(userId, event._id);
  // An entry without categories adds nothing here.
  const held = entries.flatMap(({ selected_category = [] }) => selected_category);
  // The length check is needed because every() holds for an empty list: without it, everybody
  // would be through an event that has no categories. With categories A and B, an entry for A
  // alone still leaves the player open for B.
  return entries.length > 0 && (event.tournament_category_ids ?? []).every(({ _id }) => held.includes(_id));
}

// Also those whose payment was given up.
const ownEntries = (userId: string, where: { tournament_id?: string } = {}) =>
  registrations
    .list(where, { newestFirst: true })
    .filter(entry => stands(entry) && playersOf(entry).includes(userId));

/**
 * A parameter that is left out reads as an empty text, which the filters below take as no
 * condition.
 */
const words = z.string().default('');

export const eventOperations = [
  operation({
    call: 'GET main tournament-v2',
    query: paging.extend({ tag: words, keyword: words, name: words, city: words, price: words, game: words }),
    answer({ user, query: { tag, keyword, name, city, price, game, ...page } }) {
      // Only 'History' asks for what has ended, and there the tag of the event itself is not
      // compared.
      const isPast = tag === 'History';
      // All conditions must hold together, so keyword and name both have to be in the tournament's
      // name. A price that is no number becomes NaN, and then nothing is found. A tournament
      // without categories costs Infinity, the minimum of nothing, and drops out under any finite
      // price.
      const found = listedFor(user).filter(
        event =>
          hasEnded(event) === isPast &&
          (isPast || tag === 'All' || event.tournament_tag === tag) &&
          holds(event.tournament_name, keyword) &&
          holds(event.tournament_name, name) &&
          holds(cityOf(event), city) &&
          isOfSport(event, game) &&
          (price === '' || costOf(event) <= Number(price)),
      );
      // The past is turned round before the page is cut, so that page 1 begins at the other end of
      // the byStart order. Reversing in place is harmless to others, since filter made a new
      // array. Tournaments went through tournamentShown in listedFor, so only events are converted
      // here.
      return pageOf(isPast ? found.reverse() : found, page).map(one => (one.V3 ? one : eventShown(one)));
    },
  }),
  // A tag whose events are over stays, with a count of 0.
  operation({
    call: 'GET main tournament-v2/get-all-tabs',
    // Entries without a tag share one group under null. Tags with equal counts keep the order in
    // which listedFor first brings them, because the sort is stable.
    answer: ({ user }) =>
      [...Map.groupBy(listedFor(user), ({ tournament_tag = null }) => tournament_tag)]
        .map(([tag, tagged]) => ({ tag, count: tagged.filter(event => !hasEnded(event)).length }))
        .sort((one, other) => other.count - one.count),
  }),
  operation({
    call: 'GET facility tournament/upcoming-tournaments',
    answer: () => comingEvents().slice(0, 10).map(eventShown),
  }),
  operation({
    call: 'GET facility tournament/get-by-id/:event',
    // The event itself sits under the key 0, beside the list. The list is not filtered by it, so
    // the same event can be in both.
    answer: ({ params }) => ({
      0: eventShown(eventWith(params.event)),
      eventList: comingEvents().slice(0, 6).map(eventShown),
    }),
  }),
  operation({
    call: 'GET main bookings/tournament-matches/:event',
    // Ids that shownById finds nothing for are dropped, and the others keep the group's order.
    answer: ({ params: { event } }) =>
      eventMatchGroups
        .list({ event })
        .map(({ name, matches }) => ({ name, bookings: matches.flatMap(id => shownById(id) ?? []) })),
  }),

  operation({
    call: 'POST main UTRegistration/user-tournament-filter',
    answer: ({ user, query }) =>
      ownEntries(user._id, { tournament_id: query.tournament_id ?? '' }).map(entryShown),
  }),
  operation({
    call: 'POST main UTRegistration/check-registered-tournaments',
    body: z.object({ tournament_id: z.string() }),
    // The answer holds whole categories in the event's own order, not the ids from the entries. An
    // event without categories gives an empty list.
    answer({ user, body: { tournament_id } }) {
      const held = ownEntries(user._id, { tournament_id }).flatMap(
        ({ selected_category }) => selected_category,
      );
      return eventWith(tournament_id).tournament_category_ids?.filter(({ _id }) => held.includes(_id)) ?? [];
    },
  }),
  // The newest entry first, then the tournaments likewise.
  operation({
    call: 'GET main UTRegistration/user-events/:me/:sport',
    // The :me of the path is not read; the signed-in user decides whose entries these are. Both
    // parts are filtered by sport in their shown form.
    answer: ({ user, params: { sport } }) => [
      ...ownEntries(user._id)
        .map(entryShown)
        .filter(({ tournament }) => isOfSport(tournament, sport)),
      ...tournaments
        .list({}, { newestFirst: true })
        .filter(one => takesPart(user, one))
        .map(tournamentShown)
        .filter(tournament => isOfSport(tournament, sport)),
    ],
  }),

  operation({
    call: 'GET main UTRegistration/v2/userslist/:event/:page/:limit',
    // Page and limit are parts of the path here, so they are checked by hand with the same rules
    // as in a query.
    answer({ user, params, query }) {
      const event = eventWith(params.event);
      // The user and those who can enter nothing more are taken out before the pages are counted.
      const others = allPlayers().filter(({ _id }) => _id !== user._id && !isThrough(_id, event));
      return pageOfPlayers(others, query.name ?? '', paging.parse(params));
    },
  }),
  operation({
    call: 'GET main UTRegistration/pair-player-list/:event/:me',
    // A row stands for an entry, not for a player: nothing here removes duplicates.
    answer: ({ user, params }) =>
      completedIn(params.event)
        .filter(entry => isAlone(entry) && entry.user_id !== user._id)
        .map(({ user_id }) => personOf(user_id)),
  }),
  operation({
    call: 'GET main UTRegistration/checkUser/:event/:mobile',
    answer({ user, params }) {
      const invited = userWith(params.mobile);
      if (invited?._id === user._id) return 'You can not be your own partner.';
      // A number that belongs to nobody leaves isIn undefined and so also answers 'success'.
      const isIn = invited && isThrough(invited._id, eventWith(params.event));
      return isIn ? 'This player has already registered for the event.' : 'success';
    },
  }),
];

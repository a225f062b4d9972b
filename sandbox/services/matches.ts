/*
 * Lists matches for the app's search, home and profile views, and changes the settings of a match
 * that the user has booked. The lists start from paidMatches, which parts them into coming and
 * played; the handlers then narrow them by who may see a match, by nearness or by the filter.
 * Where a list is paged, the cut comes last, so a page is not thinned out by later filters. The
 * schemas for settings and changes are exported along with changeMatch, which expects a change
 * that has already been parsed.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { Match } from '../../src/services/matches.ts';
import { ownBooking } from '../courtBookings.ts';
import { isNear, isOf, isOver, isPublic, matches, matchShown, matchWith, paidMatches } from '../matches.ts';
import { reseat } from '../matchSeats.ts';
import { operation, refuse } from '../operation.ts';

/**
 * Coordinates arrive as text in a path or query, so they are coerced to numbers.
 */
const place = z.object({ lat: z.coerce.number(), lon: z.coerce.number() });

/**
 * Pages count from 1 and hold 20 rows unless the request says otherwise, 100 at most.
 */
const paging = z.object({
  page: z.coerce.number().int().min(1).default(1),
  limit: z.coerce.number().int().min(1).max(100).default(20),
});

/**
 * Page 3 with a limit of 20 gives rows 40 to 59. A page past the end is an empty list, not an
 * error.
 */
const pageOf = <Row>(rows: Row[], { page, limit }: z.infer<typeof paging>) =>
  rows.slice((page - 1) * limit, page * limit);

/**
 * Left out, the rating bounds become 0 and 7 and the sport 'all', which together let every level
 * and sport through.
 */
const filter = z.object({
  ...place.shape,
  ...paging.shape,
  club_id: z.string().optional(),
  date: z.string().optional(),
  city: z.string().optional(),
  state: z.string().optional(),
  min: z.coerce.number().default(0),
  max: z.coerce.number().default(7),
  sport_type: z.string().toLowerCase().default('all'),
});

/**
 * Each condition must hold, and one that the request leaves out holds by itself. A match without a
 * facility or court fails as soon as a club, city, state or sport is named.
 */
function fits(match: Match, { club_id, date, city, state, min, max, sport_type }: z.infer<typeof filter>) {
  const is = (wanted: string | undefined, found: string | undefined) => !wanted || wanted === found;
  // The match's whole rating range must lie within the one asked for. With min 3 and max 5, a
  // match from 3.5 to 4.5 fits, but one from 2.5 to 4 does not, because 3 <= 2.5 is false. A match
  // without a bound is compared with the request's own bound and passes.
  return (
    is(club_id, match.facility?._id) &&
    is(city, match.facility?.city) &&
    is(state, match.facility?.state) &&
    is(date, match.booking_date) &&
    (sport_type === 'all' || sport_type === match.court?.game) &&
    min <= (match.min_rating ?? min) &&
    max >= (match.max_rating ?? max)
  );
}

/**
 * Levels go in half steps from 1 to 7: 3.5 is accepted, 3.25 is not.
 */
const level = z.number().min(1).max(7).multipleOf(0.5);

export const matchSettings = z.object({
  match_mode: z.enum(['public', 'private']),
  match_type: z.enum(['singles', 'doubles']),
  match_type2: z.enum(['open', 'mens', 'womens', 'mixed']),
  min_rating: level,
  max_rating: level,
});

/**
 * The player list is read only when players_change is true; its entries may lack an id or an
 * index.
 */
export const matchChange = matchSettings.extend({
  players_change: z.boolean(),
  players_data: z.array(z.object({ _id: z.string().optional(), index: z.number().optional() })).max(8),
});

// Singles stay singles.
export function changeMatch(user: User, id: string, change: z.infer<typeof matchChange>) {
  // match_type is taken out here so that it can not slip into the stored settings along with the
  // rest.
  const { players_change, players_data, match_type, ...settings } = change;
  // Ownership comes first, then whether the match is over, and only then are seats touched. Moving
  // reseat up would rearrange players in a match that can no longer change.
  const match = matchWith(ownBooking(user, id)._id);
  if (isOver(match)) refuse(409, 'This match is over.');
  const seats = players_change ? reseat(match, players_data) : match.seats;
  // Settings and seats are handed over in one change. Without a change of players the seats are
  // the ones the match had.
  return matchShown(matches.change(id, { ...settings, seats }));
}

export const matchOperations = [
  operation({
    call: 'GET main bookings/get-public-matches/:lat/:lon',
    answer({ user, params }) {
      const { coming } = paidMatches(place.parse(params));
      // Private matches are limited to the user's own and shown at any distance; public ones must
      // be near.
      return {
        private_matches: coming.filter(match => !isPublic(match)).filter(isOf(user._id)),
        public_matches: coming.filter(isPublic).filter(isNear),
      };
    },
  }),
  // Who names a club, a city or a state finds it however far it is. Players also find what they played in private.
  operation({
    call: 'GET main bookings/get-all-public-matches',
    query: filter,
    answer({ user, query }) {
      // The two lists are paged apart with the same page and limit, so page 2 means the second
      // page of each.
      const { coming, played } = paidMatches(query);
      // Naming one of the three is enough to lift the limit on distance. The date, sport and
      // rating filters do not lift it.
      const isAnywhere = Boolean(query.club_id || query.city || query.state);
      const isOpen = (match: Match) => isPublic(match) && (isAnywhere || isNear(match));
      const found = (list: Match[]) =>
        pageOf(
          list.filter(match => fits(match, query)),
          query,
        );
      return {
        public_matches: found(coming.filter(isOpen)),
        past_matches: found(played.filter(match => isOpen(match) || isOf(user._id)(match))),
      };
    },
  }),
  operation({
    call: 'GET main bookings/user-my-matches/:me/:page/:limit',
    query: place.extend({ sport: z.string().toLowerCase().default('') }),
    // The place and sport come from the query, page and limit from the path. An empty sport lets
    // all of them through.
    answer({ user, params, query }) {
      const isOfSport = ({ court }: Match) => !query.sport || court?.game === query.sport;
      return pageOf(paidMatches(query).coming.filter(isOf(user._id)).filter(isOfSport), paging.parse(params));
    },
  }),
  // For a profile: of another player only the public ones.
  operation({
    call: 'GET main bookings/user-matches/:player/:page/:limit',
    answer({ user, params }) {
      const { coming, played } = paidMatches();
      // Coming matches stand before played ones, so the pages run through all that is ahead before
      // they reach the past.
      const own = [...coming, ...played].filter(isOf(params.player));
      return pageOf(params.player === user._id ? own : own.filter(isPublic), paging.parse(params));
    },
  }),
  // A private match is known to its own players only.
  operation({
    call: 'GET main bookings/past-matches/:player/:limit/:page',
    query: place,
    // Two people matter here: the match must be one of the player in the path, and it must be
    // public or have the viewer among its players. Looking at a friend's past thus also shows the
    // private matches played together.
    answer({ user, params, query }) {
      const { coming, played } = paidMatches(query);
      const isKnown = (match: Match) => isPublic(match) || isOf(user._id)(match);
      const own = (list: Match[]) =>
        pageOf(list.filter(isOf(params.player)).filter(isKnown), paging.parse(params));
      return { upcomingBookings: own(coming), pastBookings: own(played) };
    },
  }),
  operation({
    call: 'GET main bookings/match-details/:match',
    answer: ({ params }) => matchShown(matchWith(params.match)),
  }),
  // No mail leaves the sandbox.
  operation({
    call: 'POST main whatsapp-notifications/send-email-notification-for-booking',
    answer: () => undefined,
  }),
];

/*
 * Answers the searches for clubs and keeps each player's favourites. A search filters the stored
 * clubs by city and sport, marks those the player likes and measures the way to them when the
 * request brings a position. The favourites are rows that tie a player to a club's id, and both
 * the search and the favourite calls read them. The club itself is looked up anew on each reading,
 * so a favourite shows the club as it is now.
 */
import { z } from 'zod';

import type { Facility } from '../../src/services/clubs.ts';
import { clubs, clubWith } from '../clubs.ts';
import { publicMatchesAt } from '../matches.ts';
import { operation, refuse } from '../operation.ts';
import { collection } from '../store.ts';
import { kilometres } from './geocoding.ts';

export const favourites = collection<{ _id: string; user_id: string; facility_id: string }>(
  'favourites',
  'user_id',
  'facility_id',
);

// A favourite outlives its club.
const favouritesOf = (user_id: string) =>
  favourites.list({ user_id }).map(({ _id, facility_id }) => {
    // A club that is gone gives null for the club and no sport, while the row's own _id is still
    // there to name the favourite.
    const club = clubs.get(facility_id);
    return { _id, facility_id: club ?? null, sport_type: club?.sport_type };
  });

/**
 * Query values arrive as text, so the coordinates are coerced to numbers. The sport is lowered
 * here and the city later, in findClubs.
 */
const search = z.object({
  city: z.string().default(''),
  sport: z.string().toLowerCase().default(''),
  lat: z.coerce.number().optional(),
  lon: z.coerce.number().optional(),
});

// The nearest first; without a place in no order, and at no distance.
function findClubs({ city, sport, lat, lon }: z.infer<typeof search>, userId: string) {
  // An empty city is part of any name, so it lets each club with a city through. A club that has
  // none is left out even then.
  const wanted = city.trim().toLowerCase();
  const liked = new Set(favourites.list({ user_id: userId }).map(({ facility_id }) => facility_id));
  // In whole metres: 1.2346 kilometres becomes 1235. One missing coordinate is enough to give no
  // distance, as a position needs both. The test is against undefined, since 0 is a valid
  // latitude.
  const distanceTo = ({ location }: Facility) =>
    location && lat !== undefined && lon !== undefined
      ? Math.round(kilometres({ lat: Number(location.lat), lon: Number(location.lon) }, lat, lon) * 1000)
      : undefined;
  return clubs
    .list()
    .filter(club => club.city?.toLowerCase().includes(wanted))
    .filter(({ sport_type }) => !sport || sport === 'all' || sport_type === 'all' || sport_type === sport)
    .map(club => ({ ...club, isFav: liked.has(club._id), distance: distanceTo(club) }))
    .sort((one, other) => (one.distance ?? 0) - (other.distance ?? 0));
}

export const clubOperations = [
  // The club list asks the first, the home page the second, a tournament's form the third.
  ...(['v2/facilityfav', 'get-facilityfav', 'facilityfav'] as const).map(list =>
    operation({
      call: `GET facility facilities/${list}`,
      query: search,
      answer: ({ user, query }) => findClubs(query, user._id),
    }),
  ),
  operation({
    call: 'GET facility facilities/get-by-id/:club',
    answer: ({ params }) => clubWith(params.club),
  }),
  operation({
    call: 'GET main bookings/app-matches-filter/:club',
    // Only public matches are looked up; the openplay list is always empty.
    answer: ({ params }) => ({ public: publicMatchesAt(params.club), openplay: [] }),
  }),
  operation({
    call: 'GET main favclubs/get-by-user/:me',
    // The id in the path is not read: the answer is for the signed-in user, whoever the path
    // names.
    answer: ({ user }) => favouritesOf(user._id),
  }),
  operation({
    call: 'POST main favclubs/create',
    body: z.object({ user_id: z.string(), facility_id: z.string() }),
    answer({ user, body }) {
      // The player in the body must be the signed-in one, so nobody changes another's favourites.
      if (body.user_id !== user._id) refuse(403, 'You can only do this for yourself.', 'FORBIDDEN');
      const mark = { user_id: user._id, facility_id: clubWith(body.facility_id)._id };
      // One call both sets and clears: a pair that is there already is removed, otherwise it is
      // added. Sending it twice therefore leaves things as they were, and no pair is stored twice.
      if (favourites.find(mark)) favourites.remove(mark);
      else favourites.add(mark);
      return { msg: 'DATA_UPDATED', wholeData: favouritesOf(user._id) };
    },
  }),
];

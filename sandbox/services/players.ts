// Finding other players.
import { z } from 'zod';

import { operation } from '../operation.ts';
import { accounts, allPlayers, fullName, playerOf } from '../people.ts';
import { seededId } from '../store.ts';
import { kilometres } from './geocoding.ts';

/**
 * Starts at 1, because a page of 0 would make the slice below begin before the list.
 */
const wholeNumber = z.coerce.number().int().min(1);

// Whole kilometres to where the player lives.
export function distanceOf(userId: string, lat?: number, lon?: number) {
  // Without an account, a stored position or the viewer's coordinates there is no distance, and
  // the result is undefined.
  const position = accounts.get(userId)?.position;
  // The stored coordinates are turned into numbers before anything is calculated with them.
  const home = position && { lat: Number(position.lat), lon: Number(position.lon) };
  return home && lat && lon ? Math.round(kilometres(home, lat, lon)) : undefined;
}

export const playerOperations = [
  // The nearest first.
  operation({
    call: 'GET main bookings/player-list',
    query: z.object({
      lat: z.coerce.number().optional(),
      lon: z.coerce.number().optional(),
      page: wholeNumber.default(1),
      limit: wholeNumber.default(100),
      keyword: z.string().trim().toLowerCase().default(''),
      exclude_ids: z.string().default(''),
    }),
    answer({ user, query: { lat, lon, page, limit, keyword, exclude_ids } }) {
      // The searching player is left out along with the ids from the comma-separated list.
      const left = [user._id, ...exclude_ids.split(',')];
      // Everybody is filtered, measured and sorted before the page is cut, since the nearest can
      // only be known from the whole list. An unknown distance is sorted as 20,000 km, about as
      // far apart as two places on earth can be, so those players come last. An empty keyword fits
      // every name.
      const found = allPlayers()
        .filter(({ _id }) => !left.includes(_id))
        .filter(player => fullName(player).toLowerCase().includes(keyword))
        .map(({ _id, city }) => ({ ...playerOf(_id), city, distance: distanceOf(_id, lat, lon) }))
        .sort((one, other) => (one.distance ?? 20_000) - (other.distance ?? 20_000));
      // Rounded up so that a last, partly filled page counts: 41 players at 20 a page make 3
      // pages.
      const pagination = { totalPages: Math.ceil(found.length / limit) };
      return { users: found.slice((page - 1) * limit, page * limit), pagination };
    },
  }),
  // An entry has an id of its own beside the player's.
  operation({
    call: 'POST main user/find-players',
    // The entry's own _id stands after the spread so that it wins over one from playerOf. The
    // player's id is kept as user_id.
    answer: () =>
      allPlayers().map(({ _id, email }) => ({
        ...playerOf(_id),
        _id: seededId(`entry ${_id}`),
        user_id: _id,
        email,
      })),
  }),
];

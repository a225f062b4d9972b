// Finding players: for a match, a group, a partner, a tournament.
import type { Person } from './accounts';
import { given, near, path, type Near } from './address';
import type { Numeric } from './clubs';
import { codeSuccess, dataList, ok200, operation, rowsOf } from './operation';

export interface Player extends Person {
  email?: string;
  mobileno?: Numeric;
  city?: string;
  skill_level?: string; // JSON text with a `label`
  distance?: number; // kilometres
}

// After the last page comes an empty one.
const page = ({ data }: { data?: { users?: Player[] | null } }) => rowsOf(data?.users);

interface PlayerSearch {
  keyword?: string;
  exclude?: string[];
  page?: number;
  limit?: number;
}

export const getPlayerListFilter = operation({
  call: 'GET main',
  request: (place: Near, { keyword, exclude, page = 1, limit = 100 }: PlayerSearch = {}) => ({
    path: 'bookings/player-list',
    query: given({ page, limit, ...near(place), keyword, exclude_ids: exclude?.join() }),
  }),
  accepts: codeSuccess,
  answer: page,
});

export interface TournamentPlayerSearch {
  page: number;
  keyword?: string;
  gender?: string;
  place?: Near;
}

export const getAllUsersPaginateList = operation({
  call: 'GET main',
  request: ({ page, keyword, gender, place }: TournamentPlayerSearch) => ({
    path: 'tournament-v2/player-list',
    query: given({ page, limit: 10, gender, ...(place && near(place)), keyword }),
  }),
  accepts: ok200,
  answer: page,
});

// Whom a player can enter a club event with.
export const getVizedEdozerList = operation({
  call: 'GET main',
  request: (eventId: string, page: number = 1, name: string = '') => ({
    path: path`UTRegistration/v2/userslist/${eventId}/${page}/50`,
    query: { name },
  }),
  answer: page,
});

// Who entered the same event alone.
export const getPairList = operation({
  call: 'GET main',
  request: (eventId: string, userId: string) => path`UTRegistration/pair-player-list/${eventId}/${userId}`,
  answer: dataList<Player>,
});

export const getPadelList = operation({
  call: 'POST main',
  writes: false,
  request: () => 'user/find-players',
  answer: dataList<Omit<Player, '_id'> & { user_id: string }>,
});

// A tournament larger than the demo world's, for measurements and journeys. It is drawn and published.
import { z } from 'zod';

import { now } from '../clock.ts';
import { fixtures } from '../draws/records.ts';
import { openAccount, users } from '../people.ts';
import { seededId, transaction } from '../store.ts';
import { personId } from './people.ts';
import { drawAndPublish, enterTeams, playMatches } from './play.ts';
import { categoryId, school, seedTournament, tournamentId } from './tournaments.ts';

export const crowd = z.object({
  name: z.string(),
  format: z.enum(['knockout', 'round robin', 'league', 'NRT', 'group+ko']),
  teams: z.int().min(2).max(256),
  matches: z.int().min(0).optional(), // only the first so many are kept: 200 teams in a table would have 19,900
  played: z.int().min(0).optional(),
});

// 'Player007 Crowd'
function crowdPlayer(number: number) {
  const _id = seededId(`crowd player ${number}`);
  const [firstname, mobileno] = [`Player${String(number).padStart(3, '0')}`, 1000100000 + number];
  if (!users.get(_id)) openAccount({ _id, firstname, lastname: 'Crowd', mobileno }, `+91${mobileno}`);
  return _id;
}

// The third player organises it, and the first one is its top seed.
export const seedCrowd = ({ name, format, teams, matches, played = 0 }: z.infer<typeof crowd>) =>
  transaction(() => {
    seedTournament(
      {
        tournament_name: name,
        tournament_formate: format,
        inDays: 40,
        days: 365,
        popup_venue_details: { ...school, venue_court_count: 16 },
        prizes: [0],
        categories: [{ category_name: ['Open', 'Single'], fee: 0, max_registration: teams }],
      },
      now(),
    );
    const category_id = categoryId(name, 'Open Single');
    const entrants = Array.from({ length: teams }, (_, at) => [at ? crowdPlayer(at + 1) : personId(1)]);
    enterTeams(category_id, entrants, teams);
    drawAndPublish(category_id, { groups_count: Math.max(1, Math.floor(teams / 4)) });
    const kept = fixtures.list({ category_id }, { limit: matches });
    fixtures.remove({ category_id });
    kept.forEach(fixtures.put);
    playMatches(category_id, played);
    return { tournament_id: tournamentId(name), category_id };
  });

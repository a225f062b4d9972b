// From the organiser's request to a category's draw.
import { z } from 'zod';

import type { GroupSize } from '../../src/services/tournamentMatches.ts';
import { indiaInstant } from '../clock.ts';
import { refuse } from '../operation.ts';
import { seededId } from '../store.ts';
import { categories, teamsIn, type KeptCategory, type KeptTournament } from '../tournaments.ts';
import { courtsOf, keptCourts } from './courts.ts';
import { closing, weekdays } from './hours.ts';
import { knockoutPairings, seat } from './knockout.ts';
import { dealtGroups, groupPairings, inDrawOrder, leaguePairings, type Pairing } from './pairings.ts';
import { draws, fixtures, groups, isDrawn, type Draw, type Hours, type KeptGroup } from './records.ts';
import { timetable } from './timetable.ts';

const noWindow = 'Choose when the tournament starts and when it ends.';
const day = z.iso.date(noWindow);
/**
 * A precision of -1 means hours and minutes without seconds. The fixed form 'HH:mm' is what lets
 * these times be sorted and compared as text further down.
 */
const time = z.iso.time({ precision: -1, error: noWindow });

// What all formats ask for. The rest is read when the format is known.
export const scheduleRequest = z.looseObject({
  tournament_id: z.string(),
  category_id: z.string(),
  start_date: day,
  start_time: time,
  end_date: day,
  end_time: time,
  court_start_time: time,
  court_end_time: time,
  tournament_slots_duration: z.int().min(5).max(600),
  court_ids: z.array(z.string()).min(1, 'Choose at least one court.'),
});
type Request = z.infer<typeof scheduleRequest>;

const pointsTerms = z.object({
  rr_points_per_match: z.number('The points per match must be a number.').min(0),
});

/**
 * The days arrive as strings, so the list holds strings too: '1' is a day of the month, '01' is
 * not.
 */
const daysOfMonth = Array.from({ length: 31 }, (_, at) => String(at + 1));

/**
 * One field holds either weekdays or days of the month, so it can be checked only together with
 * the frequency, after the single fields have passed.
 */
const leagueTerms = pointsTerms
  .extend({
    league_formate: z.enum(['round robin', 'croatia']),
    team_vs_team_count: z.int().min(1, 'The teams must play each other at least once.').max(9),
    frequency: z.enum(['Weekly', 'ByWeekly', 'Monthly']),
    frequency_date: z.array(z.string()).min(1, 'Choose the days on which the league plays.'),
    league_start_time: time,
    league_end_time: time,
  })
  .refine(
    ({ frequency, frequency_date }) =>
      frequency_date.every(one => (frequency === 'Monthly' ? daysOfMonth : weekdays).includes(one)),
    'These days are not those of this frequency.',
  );

/**
 * There are no upper limits here, since they depend on the number of teams. The 'group+ko' format
 * checks them once it knows its teams.
 */
const groupTerms = pointsTerms.extend({
  groups_count: z.int('The number of groups must be a whole number.').min(1, 'There must be a group.'),
  advanced_teams_count: z
    .int('The number of qualifying teams must be a whole number.')
    .min(1, 'At least one team of each group must qualify.'),
  confirmation: z.boolean(),
});

const nrtTerms = z.object({
  winners_points_data: z.array(
    z.object({ _id: z.number().or(z.string()), round: z.number().or(z.string()), points: z.number() }),
  ),
});

// What a format makes of its teams.
interface Plan {
  pairings: Pairing[];
  /**
   * Laid over the common draw, so whatever a format names here wins over the defaults.
   */
  draw: Partial<Draw>;
  groups?: KeptGroup[];
  category?: Partial<KeptCategory>;
  /**
   * When true, schedule answers with the sizes of the groups and stores nothing.
   */
  isPreview?: boolean;
}

function knockout({ teams }: Draw): Plan {
  const pairings = knockoutPairings(teams.length);
  return { pairings, draw: { knockout: seat(pairings, teams) } };
}

/**
 * Each format reads its own terms from the request, whose loose schema has let the extra fields
 * through. A missing or wrong term throws in parse, before anything is stored.
 */
const formats: Record<Draw['format'], (draw: Draw, request: Request) => Plan> = {
  knockout,
  NRT: (draw, request) => ({ ...knockout(draw), category: nrtTerms.parse(request) }),
  'round robin': ({ teams }, request) => ({
    pairings: leaguePairings(teams, 1),
    draw: { pointsPerMatch: pointsTerms.parse(request).rr_points_per_match },
  }),
  league({ teams, hours }, request) {
    const { league_formate, frequency, frequency_date, ...terms } = leagueTerms.parse(request);
    // The league plays while both the courts and the league are open: the later opening and the
    // earlier closing. Courts from 08:00 to 22:00 and a league from 18:00 to 23:00 give 18:00 to
    // 22:00.
    const opens = [hours.opens, terms.league_start_time].sort()[1]!;
    const closes = [hours.closes, closing(terms.league_end_time)].sort()[0]!;
    // Without a common time the two cross over: courts closing at 12:00 and a league opening at
    // 14:00 give 14:00 to 12:00, which is refused.
    if (closes <= opens) refuse(400, "The courts are closed during the league's hours.");
    return {
      pairings: leaguePairings(teams, terms.team_vs_team_count),
      draw: {
        hours: { ...hours, opens, closes, days: { frequency, frequency_date } },
        pointsPerMatch: terms.rr_points_per_match,
        isCroatia: league_formate === 'croatia',
      },
      category: { league_formate },
    };
  },
  'group+ko'({ _id, teams }, request) {
    const { groups_count, advanced_teams_count: qualifiers, ...terms } = groupTerms.parse(request);
    // Dealing makes sizes differ by one at most, so rounding down gives the smallest group: 11
    // teams in 3 groups are 4, 4 and 3. That group limits how many can qualify, because
    // drawKnockout takes the same ranks from every group.
    const smallest = Math.floor(teams.length / groups_count);
    if (smallest < 2) refuse(400, 'Each group needs at least two teams.');
    if (qualifiers > smallest) refuse(400, `Only ${smallest} teams can qualify from the smallest group.`);
    const groups = dealtGroups(_id, teams, groups_count);
    // The knockout is planned together with the groups, for a number of teams and not for known
    // ones: 3 groups with 2 qualifiers reserve the matches of 6 teams. The draw gets qualifiers
    // but no knockout, and by this awaitsKnockout recognises it.
    return {
      pairings: [...groupPairings(groups), ...knockoutPairings(groups_count * qualifiers)],
      draw: { pointsPerMatch: terms.rr_points_per_match, qualifiers },
      groups,
      isPreview: !terms.confirmation,
    };
  },
};

/**
 * Two kinds of time side by side: from and until are instants in UTC, opens and closes are times
 * of day in India. Each pair is compared only within itself.
 */
function hoursOf(request: Request): Hours {
  const hours = {
    from: indiaInstant(request.start_date, request.start_time).toISOString(),
    until: indiaInstant(request.end_date, request.end_time).toISOString(),
    opens: request.court_start_time,
    closes: closing(request.court_end_time),
    slot: request.tournament_slots_duration,
  };
  if (hours.until <= hours.from) refuse(400, 'The tournament must end after it starts.');
  if (hours.closes <= hours.opens) refuse(400, 'The courts must close after they open.');
  return hours;
}

function teamsFor(format: Draw['format'], categoryId: string) {
  const entered = teamsIn(categoryId);
  const asksToQualify = format === 'knockout' || format === 'NRT' || format === 'group+ko';
  // A seeding of 0 keeps a team out of the formats with a knockout. In a league or a round robin
  // it plays all the same, and inDrawOrder puts it among the unseeded.
  const out = entered.filter(({ seeding }) => asksToQualify && seeding === 0).map(({ _id }) => _id);
  // The order is made before the others are taken out, because inDrawOrder accepts seeds up to the
  // number of teams it gets. With 5 entered and one of them out, seed 5 still counts as a seed.
  const teams = inDrawOrder(entered).filter(id => !out.includes(id));
  return teams.length >= 2 ? teams : refuse(400, 'A draw needs at least two teams.');
}

// The app offers a later end date for a refusal with this word in it, so no other may have it.
const tooShort = (matches: number) =>
  `There is no room for ${matches === 1 ? 'the match' : `all ${matches} matches`} in these days and hours. ` +
  'Please extend the tournament, or choose more courts or shorter slots.';

/**
 * The order matters: each refusal here comes before the first put, so a refused request leaves no
 * half-made draw behind.
 */
export function schedule(tournament: KeptTournament, request: Request): GroupSize[] | { message: string } {
  const { tournament_id, category_id } = request;
  const format = tournament.tournament_formate ?? 'knockout';
  if (isDrawn(category_id)) refuse(409, 'This category has been drawn already.');
  const offered = courtsOf(tournament);
  // A court named twice counts once, otherwise the timetable would get the same court twice.
  const courts = [...new Set(request.court_ids)].map(
    id => offered.find(({ _id }) => _id === id) ?? refuse(400, 'This tournament has no such court.'),
  );
  // The zero points and the false isCroatia remain for formats that don't set them.
  const common: Draw = {
    _id: category_id,
    tournament_id,
    format,
    teams: teamsFor(format, category_id),
    hours: hoursOf(request),
    pointsPerMatch: 0,
    isCroatia: false,
  };
  const { pairings, groups: dealt = [], ...plan } = formats[format](common, request);
  // The format has dealt the groups by now but nothing is stored, so the organiser can ask again
  // with other numbers.
  if (plan.isPreview) return dealt.map(one => ({ group: one.group_name, no_of_teams: one.teams.length }));

  const draw = { ...common, ...plan.draw };
  const courtIds = courts.map(({ _id }) => _id);
  // No timetable means too little room. The hours that come back with it are the ones kept in the
  // draw.
  const { planned, hours } = timetable(draw, pairings, courtIds) ?? refuse(400, tooShort(pairings.length));
  // Matches are numbered in the order of the timetable, from 1, and the number also makes the id,
  // so the same category gets the same ids each time.
  planned.forEach(({ start, end, ...match }, at) =>
    fixtures.put({
      _id: seededId(`match ${at + 1} of ${category_id}`),
      tournament_id,
      category_id,
      ...match,
      match_number: at + 1,
      start_time: new Date(start).toISOString(),
      end_time: new Date(end).toISOString(),
      match_score: [],
      isPlayed: false,
    }),
  );
  // From here on isDrawn is true for the category, which ends entries and a second scheduling.
  draws.put({ ...draw, hours });
  dealt.forEach(groups.put);
  courts.forEach(keptCourts.put);
  categories.change(category_id, plan.category ?? {});
  return { message: 'Matches scheduled successfully' };
}

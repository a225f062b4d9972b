import type { TournamentFormat } from '../../../services/events';
import type { SchedulePayload } from '../../../services/tournamentMatches';
import type { Team, TournamentCourt, WinnerPointsRound } from '../../../services/tournaments';
import type { Problems } from '../../../shell/form';
import { countQualified, groupNumbers } from './groupNumbers';
import type { ScheduleValues } from './scheduleValues';

export type Block =
  | 'teams'
  | 'slot'
  | 'courts'
  | 'window'
  | 'courtHours'
  | 'seedings'
  | 'points'
  | 'winnerPoints'
  | 'pointFormat'
  | 'meetings'
  | 'frequency'
  | 'leagueHours'
  | 'groups';

// What a schedule is made of, beside what the organiser enters.
export interface Facts {
  tournament_id: string;
  category_id: string;
  venue_id?: string;
  courts: TournamentCourt[];
  teams: Team[];
  winnerPoints: WinnerPointsRound[];
}

type Check = [field: keyof ScheduleValues, words: string, isWrong: (plan: Plan) => boolean];
type Plan = ScheduleValues & Facts;

export interface Format {
  blocks: Block[]; // from top to bottom
  checks: Check[]; // the first that fails is said
  request: (plan: Plan) => SchedulePayload;
  sharesCourts?: true; // with other categories: those that they fill can be chosen too
  endsFromStart?: true; // the calendar of the last day offers none before the first
}

const noCourt = (words: string): Check => ['court_ids', words, plan => plan.court_ids.length === 0];
const noSlot: Check = ['minutes', 'Select slot duration', plan => !plan.minutes];
const noPoints: Check = ['points', 'Points per match required', plan => !plan.points];

const common = (plan: Plan) => ({
  start_date: plan.start_date,
  start_time: plan.start_time,
  end_date: plan.end_date,
  end_time: plan.end_time,
  tournament_id: plan.tournament_id,
  category_id: plan.category_id,
  tournament_slots_duration: plan.minutes,
  court_ids: plan.court_ids,
  court_start_time: plan.court_start_time,
  court_end_time: plan.court_end_time,
});

const groupsOf = (plan: Plan) => groupNumbers(countQualified(plan.teams), plan);

export const formats: Record<TournamentFormat, Format> = {
  knockout: {
    blocks: ['slot', 'courts', 'seedings', 'window', 'courtHours', 'teams'],
    checks: [noCourt('Select court'), noSlot],
    request: plan => ({ ...common(plan), courts_count: 1 }),
    endsFromStart: true,
  },

  'round robin': {
    blocks: ['slot', 'courts', 'window', 'courtHours', 'points', 'teams'],
    checks: [noCourt('Select court'), noSlot, noPoints],
    request: plan => ({ ...common(plan), courts_count: 1, rr_points_per_match: Number(plan.points) }),
    endsFromStart: true,
  },

  league: {
    blocks: [
      'teams',
      'slot',
      'courts',
      'window',
      'courtHours',
      'pointFormat',
      'meetings',
      'points',
      'frequency',
      'leagueHours',
    ],
    checks: [
      noCourt('Select Court'),
      noSlot,
      ['frequency_date', 'Select day from frequency', plan => plan.frequency_date.length === 0],
      noPoints,
      ['league_formate', 'Points formate required', plan => !plan.league_formate],
      ['meetings', 'Number of time teams will play each other is empty', plan => !plan.meetings],
    ],
    request: plan => ({
      ...common(plan),
      league_formate: plan.league_formate ?? 'round robin',
      team_vs_team_count: Number(plan.meetings),
      venue_id: plan.venue_id,
      rr_points_per_match: Number(plan.points),
      frequency: plan.frequency,
      frequency_date: plan.frequency_date,
      league_start_time: plan.league_start_time,
      league_end_time: plan.league_end_time,
    }),
    sharesCourts: true,
  },

  'group+ko': {
    blocks: ['teams', 'slot', 'courts', 'window', 'courtHours', 'points', 'seedings', 'groups'],
    checks: [
      noCourt('Select Courts'),
      noSlot,
      ['groups', 'Select player first', plan => groupsOf(plan).groups === '0'],
      ['groups', 'Enter valid number of group', plan => !groupsOf(plan).teamsPerGroup],
      noPoints,
    ],
    request(plan) {
      const { groups, teamsPerGroup, qualifying } = groupsOf(plan);
      return {
        ...common(plan),
        venue_id: plan.venue_id,
        rr_points_per_match: Number(plan.points),
        groups_count: Number(groups),
        teams_per_group: Number(teamsPerGroup),
        advanced_teams_count: Number(qualifying),
        confirmation: false,
      };
    },
  },

  NRT: {
    blocks: ['slot', 'courts', 'winnerPoints', 'window', 'courtHours', 'seedings', 'teams'],
    checks: [noCourt('Select court'), noSlot],
    request: plan => ({ ...common(plan), courts_count: 1, winners_points_data: plan.winnerPoints }),
  },
};

export const isOffered = (format: Format, court: TournamentCourt) =>
  format.sharesCourts ?? !court.is_assigned;

// A court that has been filled or has gone since it was chosen is chosen no longer.
export const chosenCourts = (format: Format, chosen: string[], courts: TournamentCourt[]) =>
  chosen.filter(id => courts.some(court => court._id === id && isOffered(format, court)));

const planOf = (format: Format, values: ScheduleValues, facts: Facts): Plan => ({
  ...values,
  ...facts,
  court_ids: chosenCourts(format, values.court_ids, facts.courts),
});

export function problemsWith(format: Format, values: ScheduleValues, facts: Facts) {
  const plan = planOf(format, values, facts);
  const problems: Problems<ScheduleValues> = {};
  for (const [field, words, isWrong] of format.checks) if (isWrong(plan)) problems[field] ??= words;
  return problems;
}

export const requestOf = (format: Format, values: ScheduleValues, facts: Facts) =>
  format.request(planOf(format, values, facts));

import type { Tournament, TournamentFormat } from '../../../services/events';
import type { Team } from '../../../services/tournaments';
import { formats, problemsWith, requestOf, type Facts } from './formats';
import { groupNumbers } from './groupNumbers';
import { faultOf, startFrom, valuesOf, type ScheduleValues } from './scheduleValues';

const tournament = {
  start_date: '2030-03-01T19:00:00.000Z', // after midnight in India
  end_date: '2030-03-03T15:30:00.000Z',
  slot_time_in_min: '45',
} as Tournament;

const teams = (count: number) => Array.from({ length: count }, () => ({}) as Team);
const winnerPoints = [{ _id: 1, round: 'F', points: 75 }];

const facts: Facts = {
  tournament_id: 't',
  category_id: 'c',
  venue_id: 'v',
  courts: [
    { _id: 'one', name: 'Court 1' },
    { _id: 'two', name: 'Court 2' },
    { _id: 'filled', name: 'Court 3', is_assigned: true },
  ],
  teams: teams(10),
  winnerPoints,
};

const entered: ScheduleValues = {
  ...valuesOf(tournament),
  court_ids: ['two', 'filled', 'gone', 'one'],
  points: '007',
  league_formate: 'croatia',
  frequency: 'ByWeekly',
  frequency_date: ['Sunday', 'Monday'],
  groups: '3',
};

const common = {
  start_date: '2030-03-02',
  start_time: '00:30',
  end_date: '2030-03-03',
  end_time: '21:00',
  tournament_id: 't',
  category_id: 'c',
  tournament_slots_duration: 45,
  court_ids: ['two', 'one'],
  court_start_time: '00:01',
  court_end_time: '23:59',
};

test.each<[TournamentFormat, object]>([
  ['knockout', { courts_count: 1 }],
  ['round robin', { courts_count: 1, rr_points_per_match: 7 }],
  ['NRT', { courts_count: 1, winners_points_data: winnerPoints }],
  [
    'league',
    {
      court_ids: ['two', 'filled', 'one'],
      league_formate: 'croatia',
      team_vs_team_count: 1,
      venue_id: 'v',
      rr_points_per_match: 7,
      frequency: 'ByWeekly',
      frequency_date: ['Sunday', 'Monday'],
      league_start_time: '00:01',
      league_end_time: '23:59',
    },
  ],
  [
    'group+ko',
    {
      venue_id: 'v',
      rr_points_per_match: 7,
      groups_count: 3,
      teams_per_group: 3,
      advanced_teams_count: 1,
      confirmation: false,
    },
  ],
])('the request for a %s', (format, own) => {
  expect(problemsWith(formats[format], entered, facts)).toEqual({});
  expect(requestOf(formats[format], entered, facts)).toEqual({ ...common, ...own });
});

const nothing = {
  court_ids: [],
  minutes: 0,
  points: '',
  frequency_date: [],
  league_formate: undefined,
  meetings: '',
};

test.each<[TournamentFormat, Partial<ScheduleValues>, string[], number?]>([
  ['knockout', nothing, ['Select court', 'Select slot duration']],
  ['knockout', { court_ids: ['filled'] }, ['Select court']],
  ['NRT', nothing, ['Select court', 'Select slot duration']],
  ['round robin', nothing, ['Select court', 'Select slot duration', 'Points per match required']],
  [
    'league',
    nothing,
    [
      'Select Court',
      'Select slot duration',
      'Select day from frequency',
      'Points per match required',
      'Points formate required',
      'Number of time teams will play each other is empty',
    ],
  ],
  ['league', { meetings: '0', end_date: '' }, []],
  [
    'group+ko',
    { ...nothing, groups: '' },
    ['Select Courts', 'Select slot duration', 'Enter valid number of group', 'Points per match required'],
  ],
  ['group+ko', { groups: '0' }, ['Select player first']],
  ['group+ko', { groups: undefined }, ['Select player first'], 1],
  ['group+ko', { groups: '5' }, ['Enter valid number of group'], 9],
])('a %s with %j is told %j', (format, wrong, words, count = 10) => {
  const problems = problemsWith(formats[format], { ...entered, ...wrong }, { ...facts, teams: teams(count) });
  expect(Object.values(problems)).toEqual(words);
});

test('teams that are not qualified are left out of the groups', () => {
  const out = [{ seeding: 0 }, { seeding: 0 }] as Team[];
  const request = requestOf(formats['group+ko'], entered, { ...facts, teams: [...teams(6), ...out] });
  expect(request).toMatchObject({ groups_count: 3, teams_per_group: 2 });
});

test.each<[number, string | undefined, string[]]>([
  [1, undefined, ['0', '', '']],
  [2, undefined, ['1', '2', '1']],
  [2, '2', ['2', '2', '1']],
  [5, undefined, ['2', '2', '1']],
  [10, undefined, ['5', '2', '1']],
  [9, undefined, ['4', '2', '1']],
  [8, '3', ['3', '3', '1']],
  [8, '', ['', '', '1']],
  [8, '5', ['5', '', '1', 'Min 2 team required per group currently value is 1.60']],
  [7, '4', ['4', '', '1', 'Min 2 team required per group current value is 1.50']],
])('%i teams in %j groups: %j', (count, groups, shown) => {
  expect(Object.values(groupNumbers(count, { groups }))).toEqual(shown);
});

test.each([
  ['01 07:59', {}, '02 08:00'],
  ['02 07:12', {}, '02 08:00'],
  ['02 09:12', {}, '02 09:30'],
  ['02 09:12', { isChosen: true }, '02 08:00'],
  ['02 09:12', { isLeague: true }, '02 09:30'],
  ['02 23:42', { isLeague: true }, '03 08:00'],
  ['03 07:12', {}, '03 08:00'],
  ['03 09:12', { isLeague: true }, '04 08:00'],
  ['03 23:42', {}, '04 08:00'],
])('drawn on the %s with %j, what was to start on the 2nd at 08:00 starts on the %s', (at, facts, start) => {
  const now = Date.parse(`2030-03-${at.replace(' ', 'T')}+05:30`);
  const window = { start_date: '2030-03-02', start_time: '08:00', end_date: '', end_time: '' };
  expect(Object.values(startFrom(now, window, facts)).join(' ')).toBe(`2030-03-${start}`);
});

test.each([
  ['2030-03-02', '09:01', undefined],
  ['2030-03-03', '08:00', undefined],
  ['2030-03-01', '', undefined],
  ['2030-03-01', '21:00', { end_date: '' }],
  ['2030-03-02', '08:59', { end_date: '' }],
  ['2030-03-02', '09:00', { end_time: '' }],
])('a window from 2 March 09:00 until %s %s loses %j', (end_date, end_time, emptied) => {
  expect(faultOf({ start_date: '2030-03-02', start_time: '09:00', end_date, end_time })?.emptied).toEqual(
    emptied,
  );
});

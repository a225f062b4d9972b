/*
 * Checks the plain functions behind the score screens, without rendering anything. Sets are
 * written as short text such as '6:4 -:3', which the sets helper turns into SetScore objects for
 * both input and expectation. The cases follow a score from opening the saved sets, through typing
 * and checking, to its winner, and then cover team names, sections, shared text and the croatia
 * outcome. The croatia cases go through outcomeOf and croatiaScore together, since one has to undo
 * the other.
 */
import { shareText } from '../../../rules/shareText';
import type { CroatiaMatchCard, TournamentMatch } from '../../../services/tournamentMatches';
import { winnerOf } from '../../matches';
import { croatiaScore, outcomeOf, problemWith } from './croatia/outcome';
import { isFilled, newSheet, validateScore } from './scoreSheet';
import { groupMatches } from './tabs/groupMatches';
import { teamsOf, whoPlays } from './teams';

// '6:4 -:3'
const sets = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map(set => ({ score1: set.split(':')[0]!, score2: set.split(':')[1]! }));

// One saved set gets two open ones behind it. Four get none, because a slice from 4 of three open
// sets is empty. The missing side of '6:' opens as '-'.
test.each([
  ['', '-:- -:- -:-'],
  ['6:4', '6:4 -:- -:-'],
  ['6: 0:0 1:6 7:5', '6:- 0:0 1:6 7:5'],
])('the saved sets "%s" open as %s', (saved, sheet) => {
  expect(newSheet(sets(saved))).toEqual(sets(sheet));
});

// Being filled and having a winner are separate: '6:4 4:6 0:0' can be saved though nobody has won.
// Sides have to be compared as numbers, since as text '9' would beat '11' and turn the fourth case
// round.
test.each([
  ['6:4 6:3 0:0', true, 'Team 1'],
  ['6:4 4:6 0:0', true, undefined],
  ['6:6 3:6 0:0', true, 'Team 2'],
  ['07:11 9:11 0:0', true, 'Team 2'],
  ['6:4 6:3 -:-', false, undefined],
  ['6:4 6:- 0:0', false, undefined],
  ['0:0 0:0 0:0', false, undefined],
  ['00:0 0:0 0:0', false, undefined],
])('%s can be saved: %s, and is won by %s', (sheet, filled, winner) => {
  expect([isFilled(sets(sheet)), winnerOf(sets(sheet))]).toEqual([filled, winner]);
});

// Where games count, '07' loses its 0. Pickleball keeps it as typed, and '115' is cut to its first
// two digits. Without a digit the result is '0', so a cleared field never saves as empty.
test.each([
  ['07', 'Padel', '7'],
  ['00', 'padel', '0'],
  ['10', 'padel', '10'],
  ['07', 'pickleball', '07'],
  ['115', 'pickleball', '11'],
  ['6.', 'padel', '6'],
  ['-3', undefined, '3'],
  ['x', 'padel', '0'],
  ['', 'pickleball', '0'],
])('"%s" typed in %s counts as %s', (typed, sport, games) => {
  expect(validateScore(typed, sport)).toBe(games);
});

// An empty second name takes no seat. A missing team still has one seat, but is left out of the
// words.
test.each([
  [{ name1: 'Aarav Sharma', name2: 'Kabir Singh' }, 2, 'Aarav & Kabir against Diya'],
  [{ name1: 'Aarav Sharma', name2: '' }, 1, 'Aarav against Diya'],
  [undefined, 1, 'Diya'],
])('the team %j has %i seats: %s', (team1, seats, words) => {
  const teams = teamsOf({ team1, team2: { name1: 'Diya Rao' } });
  expect([teams['Team 1'].length, whoPlays(teams)]).toEqual([seats, words]);
});

test('a section holds the matches of one name and the same ages, in the order of the answer', () => {
  // The index modulo 4 gives m0 and m4 the same category c0, and they also have the same ages, so
  // they share a section. An age that is missing leaves its spaces in the title, and the expected
  // titles keep them.
  const matches = [[30, 45], [30], [undefined, 45], [], [30, 45]].map(
    ([category_above, category_under], at) =>
      ({
        _id: `m${at}`,
        category_id: `c${at % 4}`,
        category_name: 'Open',
        category_above,
        category_under,
      }) as TournamentMatch,
  );
  expect(groupMatches(matches).map(({ title, data }) => [title, ...data.map(({ _id }) => _id)])).toEqual([
    ['Open 30 & 45', 'm0', 'm4'],
    ['Open 30 ', 'm1'],
    ['Open  & 45', 'm2'],
    ['Open  ', 'm3'],
  ]);
  expect(groupMatches(matches, 'c1').map(({ title }) => title)).toEqual(['Open 30 ']);
});

// '18:30' is already a clock time and takes its day from booking_date. 13:00 UTC is an instant,
// and five and a half hours later it is 18:30 in India. With no start time the day is left out as
// well.
test.each([
  ['tournamentMatch', '18:30', 'Join a match to play  on 05/03/2025 at 06:30 pm'],
  ['tournamentMatch', '', 'Join a match to play '],
  ['matchToScore', '2025-03-05T13:00:00.000Z', 'Join a match on 05/03/2025 at 06:30 pm'],
] as const)('a %s at %s is shared in India time', (kind, start_time, words) => {
  const match = { _id: 'm1', booking_date: '2025-03-05', start_time, tournament_name: 'Monsoon Cup' };
  expect(shareText(kind, match as TournamentMatch, { site: 'https://site' })).toEqual({
    message: `${words} at your favourite tournament Monsoon Cup using the link:`,
    url: 'https://site/mm/m1',
  });
});

test.each([
  [{}, {}, { match_complete: true }],
  [
    { match_complete: false },
    { walkover: true },
    { walkover: true, match_complete: false, walkover_status: 'informed' },
  ],
  [
    { walkover: true, walkover_status: 'uninformed' },
    {},
    { walkover: true, match_complete: true, walkover_status: 'uninformed' },
  ],
  [
    { walkover: true, walkover_status: 'uninformed' },
    { walkover: false },
    { walkover: false, match_complete: true },
  ],
  [{ walkover: false }, { completed: 'No' }, { walkover: false, match_complete: false }],
] as const)('a croatia match stored as %j with the choices %j is saved as %j', (stored, chosen, saved) => {
  // The choices are laid over the stored outcome, as when somebody changes it on the screen.
  // toEqual skips undefined properties, so the first case passes though croatiaScore returns a
  // walkover that is undefined.
  const outcome = { ...outcomeOf(stored as CroatiaMatchCard), ...chosen };
  expect(croatiaScore(outcome, [])).toEqual({ ...saved, match_score: [] });
});

// When both teams fail the same check, team1 is the one reported.
test.each([
  ['0', '3', undefined],
  ['-1', '1.5', undefined],
  ['', '', 'Point for team1 can not be empty should be 0 at least'],
  ['x', ' ', 'Point for team2 can not be empty should be 0 at least'],
  ['-', '2', 'Point for team1 should be a number'],
  ['2', '1e3', 'Point for team2 should be a number'],
])('the points "%s" and "%s": %s', (team1, team2, problem) => {
  expect(problemWith({ team1, team2 })).toBe(problem);
});

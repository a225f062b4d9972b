import type { Match, SetScore } from '../../services/matches';
import {
  canTakeSeat,
  extraSeats,
  scoreOf,
  statusOf,
  timesOf,
  titleCased,
  wantsScore,
  winnerOf,
} from './matchView';

const sets = (...scores: string[]) => ({
  match_score: scores.map(set => {
    const [score1 = '', score2 = ''] = set.split('/');
    return { score1, score2 };
  }),
});

test.each([
  [['6/4', '3/6', '6/1'], 'Team 1'],
  [['4/6', '6/3', '10/12'], 'Team 2'],
  [['6/4', '4/6'], undefined],
  [['6/4', '6/2', '-/-'], undefined],
  [[], undefined],
])('%j is won by %s', (scores, winner) => {
  expect(winnerOf(sets(...scores).match_score)).toBe(winner);
});

test.each(['-', '', null, undefined])('a set whose second side is %j has no winner', side => {
  const match_score = [{ score1: '6', score2: '4' }, { score1: '6', score2: side } as SetScore];
  expect(scoreOf({ match_score })[1]).toEqual({ score1: '6', score2: '-' });
  expect(winnerOf(scoreOf({ match_score }))).toBeUndefined();
});

const seated = (match_type: string, ...seats: number[]) =>
  ({ match_type, booking_players: seats.map(index => ({ index, user_id: { _id: `p${index}` } })) }) as Match;

test.each([
  ['doubles', [0, 1, 2, 3], 0, true],
  ['doubles', [0, 4, 5, 6, 7], 4, false],
  ['singles', [0, 2, 4, 5], 2, false],
  ['singles', [0, 2, 5], 1, true],
  ['doubles', [0, -1, 8], 0, true],
])('%s with players on %j has %i extra players, and room for more: %s', (type, seats, taken, hasFree) => {
  const extra = extraSeats(seated(type, ...seats));
  expect([extra.taken.length, extra.hasFree]).toEqual([taken, hasFree]);
});

test.each([
  ['Paid', undefined, 'Success'],
  ['Confirmed', undefined, 'Pending'],
  ['Cancelled', 'Refunded', 'Refunded'],
  ['Cancelled', 'quillocoins', 'Cancelled'],
  ['Released', undefined, 'Released'],
  ['constructor', undefined, 'Pending'],
])('%s and %s read %s', (status, payment_type, label) => {
  expect(statusOf({ status, payment_type } as Match)).toBe(label);
});

test.each([
  ["women's group 'a'", "Women's Group 'A'"],
  ['são paulo (indoor)', 'São Paulo (Indoor)'],
  ['mixed-doubles, 2nd court', 'Mixed-Doubles, 2nd Court'],
])('%s has a capital at the start of each word only', (text, title) => {
  expect(titleCased(text)).toBe(title);
});

const evening = {
  status: 'Paid',
  booking_date: '2026-07-12',
  start_time: '23:00',
  end_time: '00:30',
  startTimestamp: Date.parse('2026-07-12T23:00:00+05:30'),
  match_type: 'doubles',
  match_type2: 'mixed',
} as Match;
const minutesIn = (minutes: number) => evening.startTimestamp + minutes * 60_000;

test('a match that ends after midnight', () => {
  expect(timesOf(evening)).toEqual({
    date: 'Sun 12th Jul',
    start: '11:00pm',
    length: '90 min',
    kind: 'Mixed Doubles',
  });
  expect(timesOf({ ...evening, end_time: '' }).length).toBe('Invalid time');
  expect([89, 90].map(minutes => canTakeSeat(evening, minutesIn(minutes)))).toEqual([true, false]);
  expect(canTakeSeat({ ...evening, status: 'Cancelled' }, minutesIn(0))).toBe(false);
  expect([0, 1].map(minutes => wantsScore(evening, minutesIn(minutes)))).toEqual([false, true]);
  expect(wantsScore({ ...evening, match_score_approved: true }, minutesIn(9))).toBe(false);
});

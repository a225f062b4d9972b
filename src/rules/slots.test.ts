/*
 * Holds the slot rules to time, bookings and order. The first tests put one grid of three rows
 * through different moments and read which rows still have an active cell. The next build small
 * club and tournament grids and read which courts stay free throughout. Last come pairs of rows
 * that do or don't follow each other.
 */
import { freeCourts, isConsecutive, validateSlotsTiming } from './slots';

const free = { booked: false, active: true, break: false };
const cell = (court_id: string, state: Partial<typeof free & { closed: boolean }> = {}) => ({
  ...free,
  court_id,
  name: `Court ${court_id}`,
  price: 500,
  date: '2025-03-14',
  ...state,
});

describe('validateSlotsTiming', () => {
  const grid = [
    ['17:30', '18:00'],
    ['18:00', '18:30'],
    ['23:30', '00:00'],
  ].map(([display_time = '', display_end_time = '']) => ({
    display_time,
    display_end_time,
    slots: [cell('A'), cell('B', { active: false })],
  }));
  // B is inactive from the start, so a row counts as open only while A is active.
  const open = (now: string, date = '2025-03-14', rows = grid) =>
    validateSlotsTiming(rows, date, new Date(now))
      .filter(row => row.slots.some(({ active }) => active))
      .map(row => row.display_time);

  // A row is open up to and including its end: 18:00 sharp keeps 17:30, a millisecond later drops
  // it. An end of 00:00 means the next midnight, so 23:30 is still open at 23:59.
  it.each([
    ['2025-03-14T00:00:00+05:30', ['17:30', '18:00', '23:30']],
    ['2025-03-14T18:00:00+05:30', ['17:30', '18:00', '23:30']],
    ['2025-03-14T18:00:00.001+05:30', ['18:00', '23:30']],
    ['2025-03-14T23:59:00+05:30', ['23:30']],
    ['2025-03-15T00:00:01+05:30', []],
  ])('at %s these are open: %j', (now, times) => {
    expect(open(now)).toEqual(times);
    expect(open(now, '2025-03-14T09:00:00.000Z')).toEqual(times);
  });

  it('counts a row without a readable end as over', () => {
    const [row] = grid;
    // Midnight comes long before 17:30, so only the missing end can close this row.
    expect(open('2025-03-14T00:00+05:30', '2025-03-14', [{ ...row!, display_end_time: '' }])).toEqual([]);
  });

  it('leaves the answer as it came, and inactive cells inactive', () => {
    const [row] = validateSlotsTiming(grid, '2025-03-14', new Date('2025-03-14T12:00+05:30'));
    expect(row?.slots.map(({ active }) => active)).toEqual([true, false]);
    // By the 16th every row is over, and closing them must copy the cells, as the tests share this
    // grid.
    validateSlotsTiming(grid, '2025-03-14', new Date('2025-03-16'));
    expect(grid[0]?.slots[0]?.active).toBe(true);
  });
});

describe('freeCourts', () => {
  const club = (...rows: ReturnType<typeof cell>[][]) => rows.map(slots => ({ slots }));
  // Every court is also marked booked and on break: beside is_booked these must not count, or no
  // court would be free.
  const tournament = (...rows: Record<string, boolean>[]) =>
    rows.map(row => ({
      courts: Object.entries(row).map(([court_id, is_booked]) => ({
        court_id,
        is_booked,
        booked: true,
        break: true,
      })),
    }));

  // Courts keep the order of the first row, hence BA and not AB.
  it.each([
    ['nothing picked', [], ''],
    ['free in both rows', club([cell('B'), cell('A')], [cell('A'), cell('B')]), 'BA'],
    ['booked later', club([cell('A'), cell('B')], [cell('A'), cell('B', { booked: true })]), 'A'],
    ['on break later', club([cell('A'), cell('B')], [cell('A'), cell('B', { break: true })]), 'A'],
    ['inactive later', club([cell('A'), cell('B')], [cell('A'), cell('B', { active: false })]), 'A'],
    ['closed later', club([cell('A'), cell('B')], [cell('A'), cell('B', { closed: true })]), 'A'],
    ['on break first', club([cell('A', { break: true }), cell('B')], [cell('A'), cell('B')]), 'B'],
    ['missing later', club([cell('A'), cell('B')], [cell('A')]), 'A'],
    ['a tournament', tournament({ A: false, B: true, C: false }), 'AC'],
    ['two rows of a tournament', tournament({ A: false, B: false }, { A: true, B: false }), 'B'],
  ])('%s', (_, rows, courts) =>
    expect(
      freeCourts<{ court_id: string; is_booked: boolean } | ReturnType<typeof cell>>(rows)
        .map(({ court_id }) => court_id)
        .join(''),
    ).toBe(courts),
  );

  it('looks at one court only when asked', () => {
    const rows = club([cell('A'), cell('B'), cell('C', { booked: true })]);
    expect(freeCourts(rows, 'B')).toEqual([cell('B')]);
    expect(freeCourts(rows, 'C')).toEqual([]);
  });
});

// Times compare as text: 23:30 ends at 00:00, but '23:30' < '00:00' is false, so the day's last
// row has no follower.
it.each([
  ['18:00', '18:30', '18:30', true],
  ['18:00', '18:30', '19:00', false],
  ['18:30', '19:00', '18:00', false],
  ['23:30', '00:00', '00:00', false],
  ['00:00', '00:30', '00:30', true],
])('%s to %s, then %s: %s', (display_time, display_end_time, next, consecutive) =>
  expect(isConsecutive({ display_time, display_end_time }, { display_time: next })).toBe(consecutive),
);

import {
  clubTime,
  clubToday,
  endsAt,
  formatWeekdays,
  generateDateArray,
  getNextMin,
  isTodaysDate,
  minutesDifference,
  startsAt,
} from './clubTime';

const at = (time: string) => new Date(`${time}+05:30`);

describe('clubTime', () => {
  it.each([
    ['2025-03-14T13:00:00.000Z', 'YYYY-MM-DD HH:mm', '2025-03-14 18:30'],
    ['2025-03-14T18:30:00.000', 'ddd, DD MMM YYYY hh:mm a', 'Fri, 14 Mar 2025 06:30 pm'],
    ['2025-03-30 01:30', 'DD MMM HH:mm', '30 Mar 01:30'], // an hour that London skips
    ['2025-03-14', 'ddd, Do MMM HH:mm', 'Fri, 14th Mar 00:00'],
    ['07:00', 'hh:mma', '07:00am'],
    [at('2025-03-14T23:59'), 'DD', '14'],
    [at('2025-03-15T00:00').getTime(), 'DD', '15'],
    ['', 'DD MMM', ''],
    [undefined, 'DD MMM', ''],
    [null, 'DD MMM', ''],
    ['soon', 'DD MMM', ''],
  ])('%s as %s: %s', (moment, pattern, text) => expect(clubTime(moment, pattern)).toBe(text));
});

describe('a booking', () => {
  it.each([
    ['2025-03-14', '18:00', '19:30', '2025-03-14T19:30', 90],
    ['2025-03-14', '23:00', '00:00', '2025-03-15T00:00', 60],
    ['2025-03-14', '23:30', '00:30', '2025-03-15T00:30', 60],
    ['2025-03-14', '00:00', '00:00', '2025-03-15T00:00', 24 * 60],
    ['2025-03-30', '00:30', '02:30', '2025-03-30T02:30', 120],
    ['2025-03-14T00:00:00.000Z', '18:00', '19:00', '2025-03-14T19:00', 60],
  ])('on %s from %s to %s', (date, start, end, endTime, minutes) => {
    expect(startsAt(date, start)).toEqual(at(`${date.slice(0, 10)}T${start}`));
    expect(endsAt(date, start, end)).toEqual(at(endTime));
    expect(minutesDifference(start, end)).toBe(minutes);
  });
});

it.each([
  ['2025-03-13T18:30:00.000Z', '08:00', '2025-03-14T08:00'], // midnight in India
  ['2025-03-14', '2025-03-15T02:30:00.000Z', '2025-03-15T08:00'],
])('on %s at %s is %s', (date, start, moment) => expect(startsAt(date, start)).toEqual(at(moment)));

it.each([
  ['10:00', 90, '11:30'],
  ['23:30', 60, '00:30'],
  ['23:30', 30, '00:00'],
  ['00:15', -30, '23:45'],
])('%s and %i minutes: %s', (time, minutes, next) => expect(getNextMin(time, minutes)).toBe(next));

describe('today', () => {
  const now = at('2025-03-29T23:45');

  it.each([
    ['2025-03-28', ''],
    [at('2025-03-29T00:00'), 'Today'],
    [at('2025-03-29T23:59'), 'Today'],
    ['2025-03-30', 'Tomorrow'],
    [at('2025-03-30T23:59'), 'Tomorrow'],
    ['2025-03-31', ''],
    ['', ''],
  ])('%s is "%s"', (moment, label) => expect(isTodaysDate(moment, now)).toBe(label));

  it('is the day at the club', () => {
    expect(clubToday(now)).toBe('2025-03-29');
    expect(clubToday(at('2025-03-30T00:15'))).toBe('2025-03-30');
  });

  it('opens the date strip', () => {
    expect(generateDateArray(3, now)).toEqual([
      { date: '2025-03-29' },
      { date: '2025-03-30' },
      { date: '2025-03-31' },
    ]);
    expect(generateDateArray(2, '2025-12-31')).toEqual([{ date: '2025-12-31' }, { date: '2026-01-01' }]);
    expect(generateDateArray()).toHaveLength(28);
  });
});

describe('formatWeekdays', () => {
  const names = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

  it.each([
    [[1, 2, 3, 4, 5, 6, 7], 'Mon to Sun'],
    [[7, 2, 1, 3], 'Mon to Wed, Sun'],
    [[6, 7], 'Sat, Sun'],
    [[5, 1, 3], 'Mon, Wed, Fri'],
    [[], ''],
  ])('%j: %s', (values, text) =>
    expect(formatWeekdays(values.map(value => ({ value, label: names[value - 1] ?? '' })))).toBe(text),
  );
});

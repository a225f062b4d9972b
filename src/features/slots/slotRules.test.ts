import type { SlotRow } from '../../services/clubs';
import { extension, newBooking, newMatch, reschedule, rowRefusal, type SlotRule } from './slotRules';

type State = 'free' | 'booked' | 'break' | 'closed' | 'inactive';

const cell = (court_id: string, state: State) => ({
  court_id,
  name: `Court ${court_id}`,
  price: 500,
  date: '2025-03-14',
  booked: state === 'booked',
  active: state !== 'inactive',
  break: state === 'break',
  closed: state === 'closed',
});

const half = (minutes: number) =>
  `${String(Math.floor(minutes / 60) % 24).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

// Half hours from one time up to another, all free but for what is told.
function grid(from: number, to: number, others: Record<string, State[]> = {}): SlotRow[] {
  return Array.from({ length: (to - from) * 2 }, (_, row) => {
    const start = from * 60 + row * 30;
    const states = others[half(start)] ?? ['free', 'free'];
    return {
      display_time: half(start),
      display_end_time: half(start + 30),
      slots: states.map((state, court) => cell('AB'.charAt(court), state)),
    };
  });
}

function press(rule: SlotRule, rows: SlotRow[], before: string, pressed: string) {
  const picked = rule(
    rows,
    before.split(' ').filter(Boolean),
    rows.find(row => row.display_time === pressed)!,
  );
  return typeof picked === 'string' ? `refused: ${picked.split(/[,.]/)[0]}` : picked.join(' ');
}

const evening = grid(18, 24);
const wholeDay = grid(0, 24);

describe('a new booking', () => {
  it.each([
    ['the first press picks the shortest booking', 2, '', '20:00', '20:00 20:30'],
    ['but not past the last row', 2, '', '23:30', ''],
    ['a single slot is enough for some clubs', 1, '', '23:30', '23:30'],
    ['it grows after its end', 2, '20:00 20:30', '21:00', '20:00 20:30 21:00'],
    ['and before its start', 2, '20:00 20:30', '19:30', '19:30 20:00 20:30'],
    ['a gap changes nothing', 2, '20:00 20:30', '21:30', '20:00 20:30'],
    ['it shrinks at its start', 2, '20:00 20:30 21:00', '20:00', '20:30 21:00'],
    ['and at its end', 2, '20:00 20:30 21:00', '21:00', '20:00 20:30'],
    ['never in the middle', 2, '20:00 20:30 21:00', '20:30', '20:00 20:30 21:00'],
    ['below the shortest it is dropped', 2, '20:00 20:30', '20:30', ''],
  ])('%s', (_, shortest, before, pressed, after) =>
    expect(press(newBooking(shortest), evening, before, pressed)).toBe(after),
  );

  it('ends at midnight: 00:00 is the morning of the same date', () => {
    expect(press(newBooking(1), wholeDay, '23:30', '00:00')).toBe('23:30');
    expect(press(newBooking(1), wholeDay, '00:00', '23:30')).toBe('00:00');
    expect(press(newBooking(2), wholeDay, '', '23:30')).toBe('');
  });

  it('does not step over a pause between two rows', () => {
    const rows = wholeDay.filter(({ display_time }) => display_time !== '13:00');
    expect(press(newBooking(2), rows, '', '12:30')).toBe('');
    expect(press(newBooking(1), rows, '12:30', '13:30')).toBe('12:30');
  });
});

describe('an extension of 18:00 to 19:00', () => {
  const rule = extension(['18:00', '18:30']);
  it.each([
    ['adds the row after the end', '18:00 18:30', '19:00', '18:00 18:30 19:00'],
    ['no later one', '18:00 18:30', '19:30', '18:00 18:30'],
    ['takes the last added row away', '18:00 18:30 19:00 19:30', '19:30', '18:00 18:30 19:00'],
    ['no other added one', '18:00 18:30 19:00 19:30', '19:00', '18:00 18:30 19:00 19:30'],
    ['and never its own', '18:00 18:30 19:00', '18:00', '18:00 18:30 19:00'],
    ['reaches three hours', '18:00 18:30 19:00 19:30 20:00', '20:30', '18:00 18:30 19:00 19:30 20:00 20:30'],
    [
      'and no more',
      '18:00 18:30 19:00 19:30 20:00 20:30',
      '21:00',
      'refused: You have reached the maximum limit of 3 hours for booking slots',
    ],
    ['not before the start', '18:00 18:30', '17:30', 'refused: Cannot select previous slots for extension'],
  ])('%s', (_, before, pressed, after) => expect(press(rule, grid(17, 24), before, pressed)).toBe(after));

  it('of one slot keeps the only added row', () =>
    expect(press(extension(['18:00']), evening, '18:00 18:30', '18:30')).toBe('18:00 18:30'));
});

it.each([
  [
    'grows to three hours',
    2,
    '18:00 18:30 19:00 19:30 20:00',
    '17:30',
    '17:30 18:00 18:30 19:00 19:30 20:00',
  ],
  ['and no further', 2, '18:00 18:30 19:00 19:30 20:00 20:30', '21:00', 'refused: You have reached'],
  ['but begins with the shortest that the club takes', 7, '', '18:00', '21:00'],
])('a new match %s', (_, shortest, before, pressed, after) =>
  expect(press(newMatch(shortest), grid(17, 24), before, pressed)).toContain(after),
);

describe('moving a booking of three slots', () => {
  const rows = grid(18, 24, {
    '19:30': ['booked', 'booked'],
    '21:00': ['booked', 'free'],
    '22:00': ['break', 'break'],
  });
  it.each([
    ['moves as a whole', '20:00', '20:00 20:30 21:00'],
    ['not over a booked row', '18:30', 'refused: Slots Unavailable'],
    ['nor a break', '21:00', 'refused: Break Time'],
    ['and stays within the day', '23:00', 'refused: Slots unavailable'],
    ['up to its end', '22:30', '22:30 23:00 23:30'],
  ])('%s', (_, pressed, after) =>
    expect(press(reschedule(3), rows, '18:00 18:30 19:00', pressed)).toBe(after),
  );
});

it.each<[string, State[], string | undefined]>([
  ['free', ['free', 'free'], undefined],
  ['one court left', ['booked', 'free'], undefined],
  ['all booked', ['booked', 'booked'], 'Slots Unavailable'],
  ['all on break', ['break', 'break'], 'Break Time'],
  ['all closed', ['closed', 'closed'], 'Slot Inactive'],
  ['over', ['inactive', 'inactive'], 'Slot Inactive'],
  ['no courts at all', [], 'Break Time'],
])('a row that is %s', (_, states, refusal) => {
  const [row] = grid(18, 19, { '18:00': states });
  expect(rowRefusal(row!)?.split(',')[0]).toBe(refusal);
});

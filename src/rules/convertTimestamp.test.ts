import { convertTimestamp } from './convertTimestamp';

const now = Date.parse('2030-04-20T11:00:00+05:30');

it.each([
  ['2030-04-20T03:30:00.000Z', '2 hours ago'],
  [String(now - 3 * 60_000), '3 minutes ago'],
  ['2030-04-20T10:30:00.000Z', 'a few seconds ago'], // by a phone that is five hours slow
  [undefined, ''],
  ['soon', ''],
])('%s is %j', (time, words) => expect(convertTimestamp(time, now)).toBe(words));

import type { Flyer } from '../../services/homeContent';
import { flyerToShow, isOlder } from './flyerToShow';

test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.0', false],
  ['1.0.4', '1.0.5', true],
  ['1.0.5', '1.0.5', false],
  ['2.0', '2.0.1', true],
  ['2.0.0', '2', false],
])('%s is older than %s: %s', (version, other, older) => {
  expect(isOlder(version, other)).toBe(older);
});

const event = { _id: 'f1', flyer_for: 'event' } as Flyer;
const upgrade = { _id: 'f2', flyer_for: 'App_Upgrade', app_ver: '1.1.0' } as Flyer;
const time = Date.parse('2026-07-12T12:00:00Z');

test.each([
  ['no flyer', undefined, '1.0.0', null, undefined],
  ['the first flyer of an installation', event, '1.0.0', null, event],
  ['3 h 59 min after the last one', event, '1.0.0', '2026-07-12T08:01:00Z', undefined],
  ['4 h after the last one', event, '1.0.0', '2026-07-12T08:00:00Z', event],
  ['an upgrade, however soon', upgrade, '1.0.9', '2026-07-12T11:59:00Z', upgrade],
  ['an upgrade that is installed', upgrade, '1.1.0', null, 'current'],
])('%s', (_, flyer, version, lastViewed, shown) => {
  expect(flyerToShow(flyer, { version, lastViewed, time })).toBe(shown);
});

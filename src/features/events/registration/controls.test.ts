/*
 * Checks which controls a viewer gets for the states a registration can be in, from playing alone
 * to being let down by a partner. Small builders supply the registration, and each row adds the
 * viewer's id and the mode of the page.
 */
import type { Registration } from '../../../services/events';
import { controlsOf, type Control, type Mode } from './controls';

const solo = { host: { _id: 'host' }, team: false };
/**
 * The partner's id stands in both places because `controlsOf` compares the viewer with
 * `partner_user_id`: that is what denies the solo box to the partner.
 */
const partner = { partner: { _id: 'partner' }, partner_user_id: 'partner' };
/**
 * The status is a parameter because the same team offers different controls when it is 'Accepted',
 * 'Invited' or 'Rejected'.
 */
const team = (partner_status: string) => ({ ...solo, ...partner, team: true, partner_status });
const pair = (partner_status: string) => ({ ...solo, ...partner, pair: true, partner_status });
const editing = { isEditing: true };

// The controls are compared as arrays, so their order counts and must be that of the keys in
// `controlsOf`.
test.each<[string, object, string, Mode, Control[]]>([
  ['alone', solo, 'host', {}, ['pair']],
  ['just entered', solo, 'host', { isConfirmation: true }, []],
  ['asking to pair up', pair('Pair Invited'), 'host', editing, ['edit', 'unpair']],
  ['declined to pair up', pair('Pair Rejected'), 'host', editing, ['pair']],
  ['with a partner', team('Accepted'), 'host', {}, ['edit']],
  ['with a partner', team('Accepted'), 'host', editing, ['edit', 'handOver', 'crossOut', 'solo']],
  ['with a partner', team('Accepted'), 'partner', editing, ['edit', 'withdraw']],
  ['waiting for one', team('Invited'), 'host', editing, ['edit', 'crossOut', 'solo']],
  ['crossed out', team('Invited'), 'host', { ...editing, isCrossedOut: true }, ['edit', 'add', 'solo']],
  [
    'invited by phone',
    { ...solo, team: true, partner: { name: 'Zoya' } },
    'host',
    editing,
    ['edit', 'crossOut', 'solo'],
  ],
  ['let down', team('Rejected'), 'host', {}, ['edit', 'add']],
  ['entered by the club', { ...team('Rejected'), manual: true }, 'host', editing, ['add']],
  ['alone in a category', { ...solo, selected_category: ['a'] }, 'host', {}, []],
  ['let down in a category', { ...team('Rejected'), selected_category: ['a'] }, 'host', {}, ['add']],
])('%s: %j, seen by the %s', (_, registration, userId, mode, controls) => {
  expect(controlsOf(registration as Registration, userId, mode)).toEqual(controls);
});

import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';

import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { player } from './player.testing.ts';
import { notifications } from './services/notifications.ts';
import { openStore, seededId } from './store.ts';
import { categories, teamsIn } from './tournaments.ts';
import { personId } from './world/people.ts';
import { tournamentId } from './world/tournaments.ts';
import { buildWorld } from './world/world.ts';

openStore(':memory:');
beforeEach(buildWorld);

const tournament_id = tournamentId('Garden City Knockout');
const category_id = seededId(`Open Doubles of ${tournament_id}`);
const organiser = '9000000003';

const add = (mobile: string, people: number[], registration_type = 'team') =>
  player(mobile).ask('POST 3001 tournament-v2/add-player-to-tournament-notification', {
    tournament_id,
    category_id,
    registration_type,
    user_ids: people.map(personId),
  });
const remove = (mobile: string, id: string) =>
  player(mobile).ask(`DELETE 3001 tournament-v2/delete-user-tournament-registration/${id}`, {});
const pairs = () => teamsIn(category_id).map(({ players_ids }) => players_ids);
const noticesOf = (person: number, title: string) =>
  notifications.list({ user_id: personId(person) }).filter(notice => notice.title === title);

test('players are added in pairs, all of them or none, and hear of it', async () => {
  categories.change(category_id, { max_registration: 3 });
  assert.equal((await add(organiser, [4, 1, 2, 5])).code, 'SUCCESS');
  const added = [[4, 1].map(personId), [2, 5].map(personId)];
  assert.deepEqual(pairs(), added);
  assert.equal(noticesOf(1, 'You are in a tournament')[0]?.redirectId, tournament_id);

  for (const [why, status, answer] of [
    ['not the organiser', 403, await add('9000000001', [6, 7])],
    ['an odd number', 400, await add(organiser, [6, 7, 8])],
    ['their own partner', 400, await add(organiser, [6, 6])],
    ['alone among pairs', 400, await add(organiser, [6, 7], 'individual')],
    ['one is in already', 409, await add(organiser, [6, 1])],
    ['more than there is room for', 409, await add(organiser, [6, 7, 8, 9])],
  ] as const) {
    assert.equal(answer.status, status, why);
  }
  assert.deepEqual(pairs(), added);
  assert.equal(readLog('pushes')?.length, 4);
});

test('a team that is taken out is paid back once, and can enter again', async () => {
  const enter = () =>
    player('9000000001').ask<{ id: string; order_id: string }>('POST 3001 tournament-v2/register-player', {
      tournament_id,
      category_id,
      players_ids: [1, 4].map(personId),
      coupon: false,
      coupon_name: '',
      total_amount: '1180',
    });
  const { data: entry } = await enter();
  pay(entry.order_id);
  assert.equal(pairs().length, 1);

  assert.equal((await remove('9000000001', entry.id)).status, 403);
  assert.equal((await remove(organiser, entry.id)).code, 'SUCCESS');
  assert.equal((await remove(organiser, entry.id)).status, 404);
  assert.deepEqual(pairs(), []);
  assert.deepEqual(
    readLog('refunds')?.map(row => (row as { amount: number }).amount),
    [1180_00],
  );
  assert.notEqual((await enter()).data.order_id, entry.order_id);
});

test('only an organiser invites, and each number once', async () => {
  const invite = (mobile: string) =>
    player(mobile).ask('POST 3001 tournament-v2/invite-players-to-tournament', {
      mobileNumbers: ['9000000002', '9876543210', '9000000002'],
    });
  assert.equal((await invite('9000000001')).status, 403);
  assert.equal((await invite(organiser)).code, 'SUCCESS');
  assert.equal(noticesOf(2, 'Tournament invitation').length, 1);
});

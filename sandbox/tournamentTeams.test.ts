import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';

import { conversations, membersOf } from './conversations.ts';
import { fixtures } from './draws/records.ts';
import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { player } from './player.testing.ts';
import { notifications } from './services/notifications.ts';
import { openStore, seededId } from './store.ts';
import { categories, teams, teamsIn, tournaments } from './tournaments.ts';
import { personId } from './world/people.ts';
import { drawAndPublish, enterTeams } from './world/play.ts';
import { categoryId, tournamentId } from './world/tournaments.ts';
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
const enter = () =>
  player('9000000001').ask<{ id: string; order_id: string }>('POST 3001 tournament-v2/register-player', {
    tournament_id,
    category_id,
    players_ids: [1, 4].map(personId),
    coupon: false,
    coupon_name: '',
    total_amount: '1180',
  });
const refunded = () => readLog('refunds')?.map(row => (row as { amount: number }).amount);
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

test('a team that is taken out gets back what it paid, once, and can enter again', async () => {
  const { data: entry } = await enter();
  pay(entry.order_id);
  assert.equal(pairs().length, 1);
  assert.equal(noticesOf(4, 'You are in a tournament').length, 1);

  categories.change(category_id, { registration_fee: { per_person: 0, per_team: 1 } });
  assert.equal((await remove('9000000001', entry.id)).status, 403);
  assert.equal((await remove(organiser, entry.id)).code, 'SUCCESS');
  assert.equal(noticesOf(4, 'You are out of a tournament').length, 1);
  assert.equal((await remove(organiser, entry.id)).status, 404);
  assert.deepEqual(pairs(), []);
  assert.deepEqual(refunded(), [1180_00]);
  categories.change(category_id, { registration_fee: { per_person: 0, per_team: 1000 } });
  assert.notEqual((await enter()).data.order_id, entry.order_id);
});

test('a payment that comes too late goes back, and its place is free again', async () => {
  const meanwhile = {
    'the partner was added': () => add(organiser, [4, 5]),
    'the category was drawn': async () => {
      await add(organiser, [6, 7, 8, 9]);
      drawAndPublish(category_id);
    },
    'the category went to another tournament': () =>
      categories.change(category_id, { tournament_id: tournamentId('Terrace Open') }),
  };
  for (const [what, happen] of Object.entries(meanwhile)) {
    buildWorld();
    const { data: entry } = await enter();
    await happen();
    pay(entry.order_id);
    assert.deepEqual([teams.get(entry.id)?.state, refunded()], ['dropped', [1180_00]], what);
  }
});

test('a private tournament is found by its organiser, referees and players, and opens for everybody', async () => {
  const _id = tournamentId('Neighbourhood Round Robin');
  const category = categoryId('Neighbourhood Round Robin', 'Open Single');
  tournaments.change(_id, { tournament_referee_ids: [personId(2)] });
  enterTeams(category, [[personId(1)], [personId(4)]]);
  drawAndPublish(category);
  fixtures.change(fixtures.find({ category_id: category })!._id, { referee_id: personId(5) });

  const finds = async (mobile: string) => {
    const { ask, id } = player(mobile);
    const lists = ['tournament-v2?page=1&limit=100&tag=All', `UTRegistration/user-events/${id}/all`];
    const found = await Promise.all(lists.map(list => ask<{ _id: string }[]>(`GET 3001 ${list}`)));
    assert.equal((await ask(`GET 3001 tournament-v2/${_id}`)).status, 200);
    return found.map(({ data }) => data.some(one => one._id === _id)).join();
  };
  for (const person of [1, 2, 3, 4, 5]) assert.equal(await finds(`900000000${person}`), 'true,true');
  assert.equal(await finds('9000000099'), 'false,false');
});

test("a category's conversation follows its players at once, and goes with the category", async () => {
  const ask = (call: string, body = {}) => player(organiser).ask(call, body);
  const chat = () => conversations.find({ about: `category ${category_id}` });
  const assertMembers = (...people: number[]) => assert.deepEqual(membersOf(chat()!), people.map(personId));
  const { data: entry } = await enter();
  pay(entry.order_id);
  assertMembers(3, 1, 4);
  await add(organiser, [5, 3]);
  assertMembers(3, 1, 4, 5);
  await ask(
    `DELETE 3001 tournament-v2/delete-player-from-team?registration_id=${entry.id}&user_id=${personId(1)}`,
  );
  assertMembers(3, 4, 5);
  await ask('PATCH 3001 tournament-v2/update-registration-team', { id: entry.id, player_id: personId(2) });
  assertMembers(3, 4, 5, 2);
  for (const { _id } of teamsIn(category_id)) await remove(organiser, _id);
  assertMembers(3);
  await ask(`DELETE 3001 category/${category_id}`);
  assert.equal(chat(), undefined);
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

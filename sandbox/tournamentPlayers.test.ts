import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { RegistrationOrder } from '../src/services/events.ts';
import { chatOf } from './categoryChats.ts';
import { membersOf } from './conversations.ts';
import { fixtureWith } from './draws/records.ts';
import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { player } from './player.testing.ts';
import { notifications } from './services/notifications.ts';
import { closeStore, openStore } from './store.ts';
import { categories, teams } from './tournaments.ts';
import { matchId, teamId } from './world/play.ts';
import { categoryId, tournamentId } from './world/tournaments.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;

let rohan: Player, vikram: Player, priya: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  buildWorld();
  rohan = player('9000000001');
  vikram = player('9000000003');
  priya = player('9000000004');
});

const singles = categoryId('Lakeview Knockout', 'Open Single');
const doubles = categoryId('Lakeview Knockout', 'Open Doubles');
const drawn = categoryId('Harvest Knockout', 'Open Doubles');

const playersOf = (team: string) => teams.get(team)!.players_ids;
const status = async (who: Player, call: string, body?: object) => (await who.ask(call, body)).status;

const remove = (who: Player, team: string, id: string) =>
  status(who, `DELETE 3001 tournament-v2/delete-player-from-team?registration_id=${team}&user_id=${id}`);
const add = (who: Player, id: string, player_id: string) =>
  status(who, 'PATCH 3001 tournament-v2/update-registration-team', { id, player_id });
const seed = (who: Player, seeds: object[]) => status(who, 'PATCH 3001 tournament-v2/add-seeding', seeds);
const tell = (who: Player, ids: string[], type = 'ALL') =>
  status(who, 'POST 3001 matches/notify-players-matches', {
    title: 'Rain',
    description: 'We start later.',
    category_id: doubles,
    type,
    'registration_ids[]': ids,
  });

test('all of it is for the organiser alone', async () => {
  const team = teamId(doubles, 3);
  assert.deepEqual(
    [
      await remove(rohan, team, rohan.id),
      await add(rohan, team, vikram.id),
      await seed(rohan, [{ _id: team, seeding: 1 }]),
      await tell(rohan, [team]),
    ],
    [403, 403, 403, 403],
  );
});

test('a seat stays paid for, and the team is paid back when its last player goes', async () => {
  const tournament_id = tournamentId('Garden City Knockout');
  const { data } = await rohan.ask<RegistrationOrder>('POST 3001 tournament-v2/register-player', {
    tournament_id,
    category_id: categories.find({ tournament_id })?._id,
    players_ids: [rohan.id, priya.id],
    coupon: false,
    coupon_name: '',
    total_amount: '1180',
  });
  pay(data.order_id!);
  const refunds = readLog('refunds')!.length;
  assert.equal(await remove(vikram, data.id, rohan.id), 200);
  assert.equal(await remove(vikram, data.id, rohan.id), 404);
  assert.ok(notifications.find({ user_id: rohan.id, title: 'You are out of a tournament' }));
  assert.equal(readLog('refunds')!.length, refunds);
  assert.equal(await remove(vikram, data.id, priya.id), 200);
  assert.equal(teams.get(data.id)?.state, 'dropped');
  assert.equal(readLog('refunds')!.length, refunds + 1);
});

test('after the draw a seat is freed and filled, but no team goes and no seed changes', async () => {
  const team = teamId(drawn, 3);
  const partner = playersOf(team)[1]!;
  assert.equal(await add(vikram, team, vikram.id), 409);
  assert.equal(await remove(vikram, team, rohan.id), 200);
  assert.equal(await remove(vikram, team, partner), 409);
  assert.equal(await add(vikram, team, priya.id), 409);
  assert.equal(await add(vikram, team, vikram.id), 200);
  assert.deepEqual(playersOf(team), [partner, vikram.id]);
  assert.equal(await seed(vikram, [{ _id: team, seeding: 1 }]), 409);
  assert.equal(await add(vikram, teamId(singles, 3), vikram.id), 409);
});

test('referees and substitutes read what they are needed for, and the referees are in the chat', async () => {
  const tournament_id = tournamentId('Harvest Knockout');
  const news = ({ id }: Player) =>
    notifications.list({ user_id: id }, { newestFirst: true, limit: 1 })[0]?.description;
  const members = () => membersOf(chatOf(categories.get(drawn)!));
  const referees = (...people: Player[]) =>
    vikram.ask(`PATCH 3001 tournament-v2/update-tournament/${tournament_id}`, {
      tournament_referee_ids: people.map(({ id }) => id),
    });
  const club = player('9000000099');
  assert.ok(!members().includes(club.id));
  await referees(vikram, club, rohan);
  assert.equal(news(club), 'Vikram Shetty has made you a referee of Harvest Knockout.');
  assert.ok(members().includes(club.id));
  await referees(vikram);
  assert.equal(news(club), 'Vikram Shetty has found another referee for Harvest Knockout.');
  assert.deepEqual(
    [club, rohan].map(({ id }) => members().includes(id)),
    [false, true],
  );

  const match_referee = club.id;
  await vikram.ask(`PATCH 3001 matches/update-match-referee/${matchId(drawn, 3)}`, { match_referee });
  assert.match(news(club)!, /^Vikram Shetty has made you a referee .* match 3: .* \d+:00 .m, /);
  const team = fixtureWith(matchId(drawn, 3)).team1!;
  await remove(vikram, team, playersOf(team)[0]!);
  await add(vikram, team, club.id);
  assert.match(news(club)!, /^Vikram Shetty has added you to .* match 3: .* \d+:00 .m, /);
});

test('seeds are taken whole or not at all', async () => {
  const ids = [1, 2, 3].map(number => teamId(singles, number));
  const seeds = () => ids.map(id => teams.get(id)?.seeding ?? null);
  const wanted = [{ _id: ids[0], seeding: null }, { _id: ids[1] }, { _id: ids[2], seeding: 0 }];
  assert.equal(await seed(vikram, [...wanted, { _id: 'gone', seeding: 1 }]), 404);
  assert.deepEqual(seeds(), [1, 2, null]);
  assert.equal(await seed(vikram, wanted), 200);
  assert.deepEqual(seeds(), [null, 2, 0]);
});

test('a message reaches the chosen teams of its own category, each once', async () => {
  const team = teamId(doubles, 3);
  const pushes = () => readLog('pushes')!.length;
  const earlier = pushes();
  assert.equal(await tell(vikram, [team, teamId(singles, 1)]), 404);
  assert.equal(await tell(vikram, [team], 'EMAIL'), 201);
  assert.equal(pushes(), earlier);
  assert.equal(await tell(vikram, [team, team]), 201);
  assert.equal(pushes(), earlier + 2);
});

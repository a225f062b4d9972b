/*
 * Checks what a profile and the match lists tell, and to whom, with requests from three signed-in
 * players. The expected figures rest on the matches of the demo world, which is rebuilt before
 * each test, so a change there can change them here.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Match } from '../src/services/matches.ts';
import type { SocialProfile } from '../src/services/profiles.ts';
import { daysLater, now, setClock } from './clock.ts';
import { matches } from './matches.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore } from './store.ts';
import { matchId } from './world/matches.ts';
import { personId } from './world/people.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;
/**
 * Filled again before each test, because their sessions belong to the world that has just been
 * rebuilt.
 */
let rohan: Player, ananya: Player, vikram: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  buildWorld();
  [rohan, ananya, vikram] = [player('9000000001'), player('9000000002'), player('9000000003')];
});

/**
 * Asking has an effect: each call also counts the viewer as a visitor of that profile.
 */
async function factsOf(id: string, viewer: Player) {
  const path = `user/v2/user-match-details/${id}/${viewer.id}`;
  return (await viewer.ask<{ message: SocialProfile }>(`GET 3001 ${path}`)).data.message.metadata!;
}

test('a match counts once its score is approved, and as a recent one for ten days', async () => {
  // Padel matches played, wins, and padel matches of the last ten days.
  const figures = async () => {
    const { gamematches, match_results, last_ten_daya } = await factsOf(rohan.id, rohan);
    return [gamematches?.padel, match_results?.win, last_ten_daya?.padel_matches];
  };
  assert.deepEqual(await figures(), [2, 2, 1]);
  // One approval raises all three figures by one, the wins too, because Rohan stands in Team 2 of
  // this match.
  matches.change(matchId('played'), { match_score_approved: true, winnerTeam: 'Team 2' });
  assert.deepEqual(await figures(), [3, 3, 2]);
  // The totals stay, while each match now began ten days ago or more and drops out of the recent
  // ones.
  setClock(daysLater(now(), 10));
  assert.deepEqual(await figures(), [3, 3, 0]);
});

test('each visitor is one view, and nobody asks as somebody else', async () => {
  // Three visits by two people. Ananya's own look in the next line adds none, so 2 remain.
  for (const viewer of [rohan, rohan, vikram]) await factsOf(ananya.id, viewer);
  assert.equal((await factsOf(ananya.id, ananya)).profile_views, 2);
  // Vikram's token with Rohan's id as the viewer: the two must agree.
  const { status } = await vikram.ask(`GET 3001 user/v2/user-match-details/${ananya.id}/${rohan.id}`);
  assert.equal(status, 403);
});

test('private matches reach no stranger', async () => {
  // Reduced to the different modes in a fixed order, so neither the number of matches nor their
  // order matters.
  const modesIn = (list: Match[]) => [...new Set(list.map(({ match_mode }) => match_mode))].sort();
  const onProfile = async (viewer: Player) =>
    modesIn((await viewer.ask<Match[]>(`GET 3001 bookings/user-matches/${ananya.id}/1/100`)).data);
  // Her own view shows that there are private matches to hide; without it the next check would
  // prove little.
  assert.deepEqual(await onProfile(ananya), ['private', 'public']);
  assert.deepEqual(await onProfile(rohan), ['public']);

  const path = `bookings/past-matches/${personId(2)}/100/1?lat=12.97&lon=77.59`;
  const { data } = await vikram.ask<Record<string, Match[]>>(`GET 3001 ${path}`);
  // The answer groups matches in several lists, joined here. An empty answer would fail as well.
  assert.deepEqual(modesIn(Object.values(data).flat()), ['public']);
});

test("a player's own matches are narrowed to a sport", async () => {
  const path = `bookings/user-my-matches/${rohan.id}/1/20?lat=12.97&lon=77.59&sport=pickleball`;
  const { data } = await rohan.ask<Match[]>(`GET 3001 ${path}`);
  // Exactly one sport must be left, so an empty list does not pass either.
  assert.deepEqual([...new Set(data.map(({ court }) => court?.game))], ['pickleball']);
});

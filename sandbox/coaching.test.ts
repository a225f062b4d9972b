/*
 * Runs the coaching and coach-chat calls as two players against a store in memory. The world is
 * built anew before each test, so no test sees what another wrote. Requests go through a player's
 * `ask`, and the tests then read the answer or look straight into the collections. Several bodies
 * carry the other player's id, to show that the sender decides whose record it becomes.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Conversation } from '../src/services/chat.ts';
import { now } from './clock.ts';
import { player } from './player.testing.ts';
import { applications, programEnquiries } from './services/coaching.ts';
import { closeStore, openStore } from './store.ts';
import { clubId } from './world/clubs.ts';
import { programs } from './world/coaching.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;
let rohan: Player, ananya: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  buildWorld();
  [rohan, ananya] = [player('9000000001'), player('9000000002')];
});

test('an enquiry counts once, for whoever sends it', async () => {
  const [one, other] = programs(now());
  // Rohan sends this while the body names Ananya, and the stored entry must still carry Rohan's
  // id.
  const enquire = (session_id?: string) =>
    rohan.ask('POST 3003 program/create-enquiry', { program_id: one?._id, session_id, user_id: ananya.id });
  await enquire(one?.sessions?.[0]?._id);
  await enquire(one?.sessions?.[0]?._id);
  // This session belongs to the second program while `program_id` names the first, so the pair is
  // refused. Three requests therefore leave one entry in the list below.
  assert.equal((await enquire(other?.sessions?.[0]?._id)).status, 404);
  assert.deepEqual(
    programEnquiries.list().map(({ user_id }) => user_id),
    [rohan.id],
  );

  await rohan.ask('POST 3001 coach-enquiry', { user_id: ananya.id });
  const check = async (who: Player) => (await who.ask(`GET 3001 coach-enquiry/check/${who.id}`)).data;
  assert.deepEqual([await check(rohan), await check(ananya)], [{ enuired: true }, { enuired: false }]);
});

test('an application is checked, replaces the one before, and approves nobody', async () => {
  // Taken as it stands, with an empty bio, an end time before the start, empty attachments and
  // references without a name. Only the changes in the loop below make it wrong.
  const application = {
    user_id: ananya.id,
    name: 'Rohan',
    bio: '',
    languages: ['Hindi'],
    days: [{ value: 1, label: 'Monday' }],
    start_time: '18:00',
    end_time: '06:00',
    years_of_exp: 5,
    sport_type: ['Padel'],
    extra_info: 'Mornings too',
    city: ['Pune'],
    venues: [clubId('The Glass Court')],
    coach_level: 'Gold',
    certification: 'Level 2',
    qualification: 'B.P.Ed',
    session_in_last_two_months: 0,
    approved: true,
    video: null,
    image: 'media:/media/chats/images/me.jpg',
    attachments: [null, null],
    references: [
      { name: '', mobile: 9845012345 },
      { name: '', mobile: 0 },
    ],
  };
  const apply = async (own = {}) =>
    (await rohan.ask('POST 3003 coach/create', { ...application, ...own })).status;
  for (const wrong of [{ name: ' ' }, { image: null }, { years_of_exp: null }, { venues: ['none'] }]) {
    assert.equal(await apply(wrong), 400);
  }
  // Both are accepted, but the second overwrites the first: one record stays, under the later
  // name, and the `approved: true` that was sent is kept as false.
  assert.deepEqual([await apply(), await apply({ name: 'Rohan M' })], [201, 201]);
  assert.deepEqual(
    applications.list().map(({ user_id, name, approved }) => [user_id, name, approved]),
    [[rohan.id, 'Rohan M', false]],
  );
  assert.deepEqual((await rohan.ask('GET 3003 coach/filter?city=Pune')).result, { data: [] });
});

test('a player has one conversation with a coach, and none with one who has no account', async () => {
  const open = (who: Player, mobileno: string) =>
    who.ask<Conversation>('POST 3001 chat/create-coach-chat', {
      chatname: 'chatwithcoach',
      mobileno,
      type: 'coach',
      users: [ananya.id],
    });
  // The number is Arjun's. The two members are he and the sender; Ananya's id in `users` brings
  // nobody in.
  const { data } = await open(rohan, '9000000005');
  assert.deepEqual(
    data.users?.map(({ firstname }) => firstname),
    ['Arjun', 'Rohan'],
  );
  assert.equal((await open(rohan, '9000000005')).data._id, data._id);
  assert.notEqual((await open(ananya, '9000000005')).data._id, data._id);
  assert.equal((await open(rohan, '9000000102')).status, 404);
});

import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Tournament } from '../src/services/events.ts';
import type { Category } from '../src/services/tournaments.ts';
import { setClock } from './clock.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore, seededId } from './store.ts';
import { tournamentId } from './world/tournaments.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;

let rohan: Player, vikram: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  setClock(new Date('2030-06-01T10:00:00+05:30'));
  buildWorld();
  [rohan, vikram] = [player('9000000001'), player('9000000003')];
});

const terrace = tournamentId('Terrace Pickleball Weekend');
const seniors = seededId(`Mens Seniors of ${terrace}`);

const category = {
  category_name: ['Boys', 'Doubles'],
  rating: [],
  registration_fee: { per_person: 0, per_team: 1180 },
  include_gst: true,
  max_registration: 4,
};
const venue = {
  name: 'Roof',
  address: '5th Cross',
  location: {},
  venue_court_count: 2,
  court_start_time: '00:01',
  court_end_time: '23:59',
};

const addCategory = async (who: Player, more: object = {}) =>
  (await who.ask<Category>('POST 3001 category/create-category', { ...category, ...more })).data._id;

const create = (who: Player, tournament_category_ids: unknown[], more: object = {}) =>
  who.ask<Tournament>('POST 3001 tournament-v2/create', {
    sport_name: 'padel',
    tournament_name: 'Monsoon Cup',
    tournament_description: 'With lunch',
    venue_type: 'popup',
    venue_id: '',
    popup_venue_details: venue,
    start_date: '2030-06-08',
    start_time: '01:00',
    end_date: '2030-06-09',
    end_time: '17:00',
    last_day_for_registration: '2030-06-07',
    venue_book_status: true,
    tournament_mode: 'public',
    tag: 'Social',
    tournament_formate: 'knockout',
    tournament_organization_by_app: true,
    tournament_slots_selection_auto: true,
    tournament_category_ids,
    tournament_banner_img: '',
    tournament_thumbnail_img: '',
    tournament_referee_ids: [vikram.id],
    tournament_reward: [],
    contact_details: { name: 'Rohan', email: 'rohan@quillo.example', phone: '9000000001' },
    slot_time_in_min: 30,
    ...more,
  });

const update = (who: Player, id: string, body: object) =>
  who.ask(`PATCH 3001 tournament-v2/update-tournament/${id}`, body);

const read = async (id: string) =>
  (await rohan.ask<{ tournament_details: Tournament[] }>(`GET 3001 tournament-v2/${id}`)).data
    .tournament_details[0]!;

test('a tournament takes its categories, is made once, and moves them along', async () => {
  const ids = [
    await addCategory(rohan),
    await addCategory(rohan, { include_gst: false, rating: ['Expert'] }),
  ];
  const unused = async () => (await rohan.ask<Category[]>('GET 3001 category/')).data.map(({ _id }) => _id);
  assert.deepEqual(await unused(), ids);

  const { _id } = (await create(rohan, ids)).data;
  assert.equal((await create(rohan, ids)).data._id, _id);
  assert.equal((await create(rohan, ids, { tournament_name: 'Another' })).status, 409);
  assert.deepEqual(await unused(), []);

  await update(rohan, _id, { start_date: '2030-06-07' });
  const { category_details = [] } = await read(_id);
  assert.deepEqual(
    category_details.map(one => [
      one.start_date,
      one.gender_filter,
      one.registration_fee?.per_team,
      one.registration_fee_gst?.per_team_gst,
      one.is_eligible,
    ]),
    [
      ['2030-06-06T19:30:00.000Z', 'Male', 1000, 180, true],
      ['2030-06-06T19:30:00.000Z', 'Male', 1180, 0, false],
    ],
  );
});

test('a place is sold until a minute before the start, on the last day that was chosen', async () => {
  const { _id } = (await create(vikram, [await addCategory(vikram, { category_name: ['Open', 'Single'] })]))
    .data;
  const [category_id] = (await read(_id)).category_details!.map(one => one.category_id);
  const order = { tournament_id: _id, category_id, players_ids: [rohan.id], coupon: false, coupon_name: '' };
  const enterAt = async (time: string) => {
    setClock(new Date(`2030-06-${time}:00+05:30`));
    return (await rohan.ask('POST 3001 tournament-v2/register-player', { ...order, total_amount: '1180.00' }))
      .status;
  };
  const closes = async (change: object) => {
    await update(vikram, _id, change);
    return (await read(_id)).last_day_for_registration;
  };
  assert.equal(await closes({}), '2030-06-06T19:29:00.000Z');
  assert.equal(await closes({ last_day_for_registration: '2030-06-08' }), '2030-06-07T19:29:00.000Z');
  assert.equal(await enterAt('08T00:59'), 409);
  assert.equal(await enterAt('08T00:58'), 201);
  assert.equal(await closes({ start_time: '00:00' }), '2030-06-07T18:29:00.000Z');
});

test('an update changes no more than it is sent', async () => {
  const stored = await read(terrace);
  await update(vikram, terrace, { tournament_name: 'Renamed' });
  assert.deepEqual(await read(terrace), { ...stored, tournament_name: 'Renamed' });
});

test('rights, switches and limits are checked again', async () => {
  const own = [await addCategory(rohan)];
  const refusals: [string, { status: number }, number][] = [
    ['a format for listed numbers', await create(rohan, own, { tournament_formate: 'NRT' }), 403],
    [
      'too many courts',
      await create(rohan, own, { popup_venue_details: { ...venue, venue_court_count: 9 } }),
      400,
    ],
    ['an end before the start', await create(rohan, own, { end_date: '2030-06-07' }), 400],
    ['no category', await create(rohan, []), 400],
    ["another's category", await create(vikram, own), 403],
    ["another's tournament", await update(rohan, terrace, { tournament_name: 'Mine' }), 403],
    ["editing another's category", await rohan.ask(`PATCH 3001 category/${seniors}`, category), 403],
    ['a new format after entries', await update(vikram, terrace, { tournament_formate: 'league' }), 409],
    ['deleting an entered category', await vikram.ask(`DELETE 3001 category/${seniors}`, {}), 409],
    [
      'leaving it out',
      await update(vikram, terrace, { tournament_category_ids: [await addCategory(vikram)] }),
      409,
    ],
    [
      'too many entries',
      await vikram.ask(`PATCH 3001 category/${seniors}`, { ...category, max_registration: 201 }),
      400,
    ],
  ];
  for (const [what, { status }, wanted] of refusals) assert.equal(status, wanted, what);
});

/*
 * Plays event and tournament entries through the app's own routes, as four players who enter, pay,
 * invite and answer one another. The store is in memory and the clock is set by hand, so an order
 * can lapse without waiting. The world is built anew before each test, which is why tests can
 * count orders and refunds from nothing. What happened is read back from the players' lists of
 * entries, their notices and the logs.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { User } from '../src/services/accounts.ts';
import type { Registration, RegistrationOrder, Tournament } from '../src/services/events.ts';
import type { Notification } from '../src/services/notifications.ts';
import { setClock } from './clock.ts';
import { inviteNewcomer } from './eventPartners.ts';
import { events, eventWith } from './events.ts';
import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { openAccount } from './people.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore } from './store.ts';
import { categories } from './tournaments.ts';
import { entryId, eventId } from './world/events.ts';
import { tournamentId } from './world/tournaments.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;

/**
 * Takes day and time in Indian time: '01T10:00' is 1 June 2030, 04:30 UTC.
 */
const at = (time: string) => setClock(new Date(`2030-06-${time}:00+05:30`));
let rohan: Player, ananya: Player, vikram: Player, priya: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  at('01T10:00');
  buildWorld();
  // Set again after the build, so that a test begins at ten whatever building the world did to the
  // clock.
  at('01T10:00');
  rohan = player('9000000001');
  ananya = player('9000000002');
  vikram = player('9000000003');
  priya = player('9000000004');
});

const pancakes = eventId('Pickle and Pancakes');
const open = eventId('Bengaluru Padel Open');
/**
 * The price for one, 300 rupees and 18% GST. withPartner asks for twice that, and the amount has
 * to match or the entry is refused.
 */
const solo = { tournament_id: pancakes, team: false, coupon: false, total_amount: '354.00' };
const withPartner = ({ id }: Player) => ({
  team: true,
  partner_id: id,
  partner_from: 'list',
  total_amount: '708.00',
});

/**
 * Whatever a choice leaves out is taken from solo, so a test names just what differs.
 */
const create = (who: Player, choice: object = {}, route = 'create') =>
  who.ask<RegistrationOrder>(`POST 3001 UTRegistration/${route}`, { ...solo, ...choice });

/**
 * Suits entries that cost something: a free one has no order_id to pay.
 */
async function enter(who: Player, choice?: object) {
  const { data } = await create(who, choice);
  pay(data.order_id!);
  return data.id;
}

/**
 * Looks in the player's own list, so it also shows whether an entry hosted by somebody else counts
 * as theirs.
 */
const entryOf = async (who: Player, event: string) =>
  (await who.ask<Registration[]>(`GET 3001 UTRegistration/user-events/${who.id}/all`)).data.find(
    ({ tournament_id }) => tournament_id === event,
  );

const newestNotice = async (who: Player) =>
  (await who.ask<Notification[]>(`GET 3001 notifications/get-by-user/1/1/${who.id}`)).data[0];

const answer = (who: Player, id: string, partner_status: string) =>
  who.ask(`POST 3001 UTRegistration/update-status/${id}`, { partner_status });

const edit = (who: Player, id: string, body: object) =>
  who.ask(`PUT 3001 UTRegistration/edit-by-id/${id}`, body);

// Tells the payment as it is, and doesn't pay.
async function change(who: Player, event: string, wish: object) {
  const { _id, payment_id, ...known } = (await entryOf(who, event))!;
  return edit(who, _id, { ...known, ...wish });
}

test('prices with package, pair and coupon', async () => {
  const [doubles, , , unpackaged] = eventWith(open).tournament_category_ids!;
  const bundle = {
    tournament_id: open,
    categoryData: doubles,
    packageData: { ...doubles!.packages![1], discount: 1 },
  };
  const coupon = (coupon_name: string) => ({ coupon: true, coupon_name });
  // The figures are the price for one, the price for two, and the subtotal and GST for two.
  // EVENT20 takes 20% off 708.00, leaving 566.40, of which 86.40 is GST and 480.00 the subtotal.
  // EVENT500 takes off 500 rupees: the price for one stops at 0.00, and for two 208.00 is left,
  // 176.27 and 31.73 GST. With the package, one and two pay the same.
  const cases: [object, string][] = [
    [{}, '354.00 708.00 708.00 108.00'],
    [coupon('EVENT20'), '283.20 566.40 480.00 86.40'],
    [coupon('EVENT500'), '0.00 208.00 176.27 31.73'],
    [bundle, '3540.00 3540.00 3540.00 540.00'],
    [{ ...bundle, ...coupon('EVENT20') }, '2832.00 2832.00 2400.00 432.00'],
    [{ tournament_id: open, categoryData: unpackaged }, '590.00 1180.00 1180.00 180.00'],
    [{ tournament_id: open }, 'NaN NaN NaN NaN'],
  ];
  for (const [choice, figures] of cases) {
    const { data } = await rohan.ask<Record<string, string>>('POST 3001 UTRegistration/utr-calculations', {
      ...solo,
      ...choice,
    });
    const { payable_amount_singles, payable_amount_doubles, doubles_sub_total, doubles_gst } = data;
    assert.equal(
      [payable_amount_singles, payable_amount_doubles, doubles_sub_total, doubles_gst].join(' '),
      figures,
    );
  }
});

test('what can not be entered is refused, and opens no order', async () => {
  await enter(ananya);
  // Each case gives who asks, what differs from solo, the route and the status. A wrong amount, a
  // partner who has entered and a second entry by the same player are conflicts, 409. Choosing
  // oneself as partner is a bad request, 400, and a priced event on the free route answers 402.
  const cases: [Player, object, string, number][] = [
    [rohan, { total_amount: '1.00' }, 'create', 409],
    [rohan, {}, 'free-event', 402],
    [rohan, { total_amount: '0' }, 'free-event', 409],
    [rohan, withPartner(rohan), 'create', 400],
    [rohan, withPartner(ananya), 'create', 409],
    [ananya, withPartner(rohan), 'create', 409],
    [rohan, { tournament_id: eventId('Rooftop Americano'), total_amount: '708' }, 'create', 409],
    [rohan, { tournament_id: eventId('Palace City Getaway'), total_amount: '5310' }, 'create', 409],
    [rohan, { tournament_id: open, total_amount: '590' }, 'register-tournament', 400],
  ];
  for (const [who, choice, route, status] of cases) {
    assert.equal((await create(who, choice, route)).status, status, JSON.stringify(choice));
  }
  // The one order is ananya's from the start of the test, so each refusal came before an order was
  // opened.
  assert.equal(readLog('orders')?.length, 1);
});

test('a repeat answers the same order, a changed choice takes its place, and the partner hears of it once it is paid', async () => {
  const first = (await create(rohan)).data;
  assert.deepEqual((await create(rohan)).data, first);
  // The partner and the amount differ, so this is a new choice: the first order is dropped and the
  // second holds the place.
  const second = (await create(rohan, withPartner(vikram))).data;
  const pending = await entryOf(rohan, pancakes);
  assert.deepEqual([pending?._id, pending?.payment_status], [second.id, 'Pending']);
  assert.equal(await newestNotice(vikram), undefined);

  pay(second.order_id!);
  // The dropped order is paid after the second has gone through. Its row meets an obstacle, as
  // rohan has entered by then, so the 354.00 goes back and the 708.00 stays.
  pay(first.order_id!);
  assert.equal((await newestNotice(vikram))?.type, 'Invitation');
  assert.deepEqual(
    readLog('refunds')?.map(({ amount }) => amount),
    [354_00],
  );
});

test('two want the last place: one gets it, the other keeps the money', async () => {
  // Leaves a single place, which rohan's unpaid order holds. That is enough to turn ananya away.
  events.change(pancakes, { total_number_of_registration: 7 });
  const late = (await create(rohan)).data;
  assert.equal((await create(ananya)).status, 409);
  // By now the unpaid order has lapsed and its place is free again, so ananya can take it before
  // rohan pays.
  at('01T10:16');
  await enter(ananya);
  const { razorpay_payment_id: payment_id, ...proof } = pay(late.order_id!);
  // The app reports a payment that has already been sent back. The answer is a refusal with its
  // own code, and the single refund in the log shows that reporting doesn't refund twice.
  const record = await edit(rohan, late.id, { payment_status: 'Completed', payment_id, ...proof });
  assert.equal(record.code, 'PAYMENT_REFUNDED');
  assert.equal(await entryOf(rohan, pancakes), undefined);
  assert.equal(readLog('refunds')?.length, 1);
});

test('a late payment for a category that was removed meanwhile goes back', async () => {
  const tournament_id = tournamentId('Garden City Knockout');
  const category_id = categories.find({ tournament_id })!._id;
  const { data } = await rohan.ask<RegistrationOrder>('POST 3001 tournament-v2/register-player', {
    tournament_id,
    category_id,
    players_ids: [rohan.id, priya.id],
    coupon: false,
    coupon_name: '',
    total_amount: '1180',
  });
  at('01T10:16');
  // Removed between order and payment, so the entry can't be completed. The payment has to end in
  // a refund, not in an error over the category that is gone.
  categories.remove({ _id: category_id });
  pay(data.order_id!);
  assert.equal(readLog('refunds')?.length, 1);
});

test('an invitation by phone reaches whoever has the number, and a withdrawn one can not be accepted', async () => {
  const byPhone = { partner_id: '', partner_from: 'invite', name: 'Vik', phone: '9000000003' };
  // The number is vikram's own, so the invitation finds his account although no partner_id is
  // given.
  const id = await enter(rohan, { ...withPartner(vikram), ...byPhone });
  assert.equal((await newestNotice(vikram))?.utr_id, id);
  // The host reads back the name that was given, without the phone number.
  assert.deepEqual((await entryOf(rohan, pancakes))?.partner, { name: 'Vik' });

  // Being invited gives no right to edit the entry. The host is refused too if the body leaves out
  // the payment or tells it wrongly, as Pending for an entry that is paid.
  assert.equal((await edit(vikram, id, withPartner(priya))).status, 403);
  assert.equal((await edit(rohan, id, withPartner(priya))).status, 400);
  const stale = { ...withPartner(priya), payment_status: 'Pending' };
  assert.equal((await change(rohan, pancakes, stale)).status, 400);
  await change(rohan, pancakes, withPartner(priya));
  // The entry now names priya as partner, so vikram's answer comes from an outsider. For priya the
  // entry appears in her list once she accepts, not when she is invited.
  assert.equal((await answer(vikram, id, 'Accepted')).status, 403);
  assert.equal(await entryOf(priya, pancakes), undefined);
  await answer(priya, id, 'Accepted');
  assert.equal((await entryOf(priya, pancakes))?.payment_status, 'Completed');
});

test('an invitation by phone waits for whoever registers with that number', async () => {
  const id = await enter(rohan, {
    ...withPartner(vikram),
    partner_from: 'invite',
    name: 'Zoya',
    phone: '9845012345',
  });
  // Nobody had this number when the entry was paid, so the invitation had no one to go to. The
  // account comes with the number as a numeral, the entry keeps it as text, and inviteNewcomer has
  // to match the two.
  inviteNewcomer(
    openAccount({ _id: 'zoya', firstname: 'Zoya', mobileno: 9845012345 } as User, '+919845012345'),
  );
  assert.equal((await newestNotice(player('9845012345')))?.utr_id, id);
});

test('two who entered alone pair up and part again; neither can bring a partner for free', async () => {
  const cup = eventId('Tech Park Cup');
  const partners = () =>
    Promise.all([rohan, priya].map(async who => (await entryOf(who, cup))?.partner_user_id));
  // This asks for a team partner on an entry made for one player, which would bring in a second
  // one unpaid.
  assert.equal((await change(rohan, cup, withPartner(vikram))).status, 409);
  // Leaves an invitation to rohan open while he accepts another one.
  await change(ananya, cup, { team: false, pair: true, partner_id: rohan.id });
  await answer(rohan, entryId('Tech Park Cup', 4), 'Pair Accepted');
  assert.deepEqual(await partners(), [priya.id, rohan.id]);
  // A further invitation to rohan can't be accepted, because pairUp finds that he is no longer
  // alone.
  assert.equal((await answer(rohan, entryId('Tech Park Cup', 2), 'Pair Accepted')).status, 409);

  await rohan.ask(`GET 3001 UTRegistration/unpair-partner/${entryId('Tech Park Cup', 1)}`);
  // Parting from one side clears both entries, as each of the two names the other.
  assert.deepEqual(await partners(), [undefined, undefined]);
});

test('the host hands the entry over once, however often it is asked for', async () => {
  const handOver = (who: Player) =>
    who.ask(`GET 3001 UTRegistration/host-change/${entryId('Sunday Ladder', 1)}`);
  assert.equal((await handOver(priya)).status, 403);
  // The second request finds the entry already handed over and still answers 200, so a repeated
  // tap is no error for the old host.
  assert.deepEqual([(await handOver(rohan)).status, (await handOver(rohan)).status], [200, 200]);
  const { host, partner_status, total_amount } = (await entryOf(priya, eventId('Sunday Ladder')))!;
  // What was paid stays with the entry under its new host. Rejected marks that the old host has
  // not stayed on as partner.
  assert.deepEqual([host?._id, partner_status, total_amount], [priya.id, 'Rejected', '1180']);
  assert.equal(await entryOf(rohan, eventId('Sunday Ladder')), undefined);
  assert.equal((await newestNotice(priya))?.type, 'Host_Change');
});

test("a tournament's entry counts for both players at once, and a free one needs no order", async () => {
  // The request comes from rohan whoever the players are, so he is the one who pays.
  const register = (name: string, players: Player[], total_amount: string) => {
    const tournament_id = tournamentId(name);
    return rohan.ask<RegistrationOrder>('POST 3001 tournament-v2/register-player', {
      tournament_id,
      category_id: categories.find({ tournament_id })?._id,
      players_ids: players.map(({ id }) => id),
      coupon: false,
      coupon_name: '',
      total_amount,
    });
  };
  assert.equal((await register('South Zone Championship', [rohan, priya], '1180')).status, 400);
  pay((await register('Garden City Knockout', [rohan, priya], '1180')).data.order_id!);
  // Asked as priya, who placed no order herself: the category she was entered in is closed to her
  // as well, and the other two stay open.
  const { data } = await priya.ask<{ tournament_details: Tournament[] }>(
    `GET 3001 tournament-v2/${tournamentId('Garden City Knockout')}`,
  );
  assert.deepEqual(
    data.tournament_details[0]?.category_details?.map(({ can_join }) => can_join),
    [false, true, true],
  );
  // With nothing to pay, the entry is complete at once and orderFor leaves out the order and its
  // amount.
  assert.deepEqual(Object.keys((await register('Neighbourhood Round Robin', [rohan], '0')).data), ['id']);
});

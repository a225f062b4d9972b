/*
 * Checks the operations of several services through their real request and answer handling, with
 * only fetch, the store and the session replaced. Each test queues the answers, makes the call,
 * and compares either the result that callers read or the query that was sent. Queued answers are
 * used up in order, so they must be queued in the order in which the operation makes its requests.
 */
import {
  bookFacility,
  getBookings,
  rescheduleBooking,
  type BookingRequest,
  type RescheduleRequest,
} from './bookings';
import { getFacilityById, getFacilityList } from './clubs';
import { getCoachProgramFilter } from './coaching';
import { getCheckInvite, getEventList } from './events';
import { getMatchesFilter } from './matches';
import { createMatch, joinMatch, removePlayerFromMatch, type MatchRequest } from './matchPlay';
import { purchaseMembership, purchasePackage, type PlanPurchaseRequest } from './plans';
import { getLeaderBoard, getSlots, knockouts, matchList } from './tournamentMatches';
import { getRegistrationPlayer } from './tournaments';

// Jest lifts this above the imports, so the services load with this store. It offers just a
// signed-out user and a server that isn't down.
jest.mock('../store/store', () => ({
  store: { getState: () => ({ AuthReducer: { accessToken: '' }, UserInfo: { isServerDown: false } }) },
}));

// An empty module: the session's real code isn't loaded, and a test that needed one of its
// functions would fail.
jest.mock('./session', () => ({}));

/**
 * One spy for the whole document of tests; it also records the calls that the last table reads.
 */
const fetching = jest.spyOn(globalThis, 'fetch');

/**
 * Queues the answer to one request. Call it twice for an operation that makes two; the status is
 * that of HTTP, not a field of the body.
 */
const answers = (body: unknown, status = 200) =>
  fetching.mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

const join = () => joinMatch('m1', { user_id: 'u1', index: 1, joined_type: 'Invited' });
const place = { latitude: 12.9, longitude: 77.5 };

/**
 * Its answer below has no id, so the expected 'b1' can only come from the first argument.
 */
const move = () => rescheduleBooking('b1', { user_id: 'u1' } as RescheduleRequest);

describe('an answer becomes what callers read', () => {
  // Each row holds a title, the body of the answer, the call, and the data expected from it.
  it.each([
    [
      'an order in a list',
      { data: [{ _id: 'b1', order_id: 'o1' }] },
      () => bookFacility({} as BookingRequest),
      { _id: 'b1', order_id: 'o1' },
    ],
    [
      'an order by itself',
      { data: { _id: 'b1', order_id: 'ZERO_AMOUNT_BOOKING' } },
      () => bookFacility({} as BookingRequest),
      { _id: 'b1', order_id: 'ZERO_AMOUNT_BOOKING' },
    ],
    [
      'an order with a status of success',
      { data: { _id: 'm1', order_id: 'o1', HttpStatus: 201 } },
      () => createMatch({} as MatchRequest),
      { _id: 'm1', order_id: 'o1', HttpStatus: 201 },
    ],
    ['a seat that costs nothing', { message: 'Success' }, join, {}],
    ['a move that costs nothing', { message: 'Success' }, move, { _id: 'b1' }],
    [
      'times with seconds',
      { data: { upcoming_booings: [{ start_time: '19:00:00', booking_slots: [{ endTime: '19:30:00' }] }] } },
      getBookings,
      [{ start_time: '19:00', booking_slots: [{ endTime: '19:30' }] }],
    ],
    [
      'a pass to pay',
      { data: { id: 'o1', amount: 99900 } },
      () => purchasePackage({} as PlanPurchaseRequest),
      { _id: 'o1', order_id: 'o1', amount: 99900 },
    ],
    [
      'a membership to pay',
      { data: { _id: 'p1', razorpay_order_id: 'o1', price: 99900 } },
      () => purchaseMembership({} as PlanPurchaseRequest),
      { _id: 'p1', order_id: 'o1', amount: 99900 },
    ],
    [
      'a pair, registered under its second player',
      {
        data: {
          registrationOfPlayer: [
            {
              seeding: 2,
              players_details: [
                { _id: 'u1', full_name: 'Asha Rao', registeration_id: 'r1' },
                { _id: 'u2', full_name: 'Ben Paul', registeration_id: 'r2' },
              ],
            },
          ],
        },
      },
      () => getRegistrationPlayer('c1', 't1'),
      [{ registration_id: 'r2', id1: 'u1', name1: 'Asha Rao', id2: 'u2', name2: 'Ben Paul', seeding: 2 }],
    ],
  ])('%s', async (_, body, call, data) => {
    answers(body);
    // toEqual fails on any additional defined field, so an order's HttpStatus of 201 has to be
    // listed in its row.
    expect(await call()).toEqual({ ok: true, status: 200, data });
  });
});

// What an order carries may be what the booking was paid with before.
it.each([
  ['pay_1', 'before', 'pay_1', 'to pay'],
  ['PACKAGE_BOOKING', 'before', 'PACKAGE_BOOKING', 'to pay'],
  ['pay_1', 'before', 'pay_2', 'paid'],
  ['pay_1', 'moved', 'pay_1', 'paid'],
  ['pay_2', 'moved', 'pay_2', 'paid'],
])('of a booking with %s, %s, an order with %s is %s', async (own, at, carried, expected) => {
  const slot_ids = [{ court_id: 'c1', date: '2026-07-12', startTime: '18:00' }];
  // The move asks for 18:00. A booking found there has moved; one still at 10:00 has not.
  const booked_slot = at === 'moved' ? slot_ids : [{ ...slot_ids[0], startTime: '10:00' }];
  answers({ data: { _id: 'b1', order_id: 'o1', razor_id: carried } });
  // The second answer is the booking as looked up. Here 'b1' is its booking_id and its id is 'x';
  // the free moves below have 'b1' as id, so both fields have to be matched.
  answers({ data: [{ id: 'x', booking_id: 'b1', razor_id: own, booked_slot }] });
  const answer = await rescheduleBooking('b1', { user_id: 'u1', slot_ids } as RescheduleRequest);
  // A payment counts when it is new or the booking has moved. With 'pay_1' on both and the booking
  // still at 10:00, it is the old one and becomes 'NA'; 'pay_2' on the order, or a booking at
  // 18:00, keeps what the order carries.
  expect(answer).toMatchObject({ ok: true, data: { razor_id: expected === 'paid' ? carried : 'NA' } });
});

// Its order may be the one that the booking had before, or one for a fee that has come since.
it.each([
  ['has moved', '18:00', true],
  ['has not moved', '10:00', false],
  ['can not be looked up', undefined, true],
])('a free move whose answer names an order, of a booking that %s', async (_, startTime, ok) => {
  const slot_ids = [{ court_id: 'c1', date: '2026-07-12', startTime: '18:00' }];
  const booked_slot = [{ ...slot_ids[0], startTime }];
  answers({ data: { order_id: 'o1', razor_id: 'pay_1' } });
  // Without a start time the lookup fails with 500, and the move is still taken as done.
  answers({ data: [{ id: 'b1', razor_id: 'pay_1', booked_slot }] }, startTime ? 200 : 500);
  // The false flag marks the move as free. An order in its answer is then refused with
  // 'PRICE_CHANGED' only when the booking is known to be at its old time.
  const request = { user_id: 'u1', slot_ids, requireRazorPayId: false } as RescheduleRequest;
  expect(await rescheduleBooking('b1', request)).toMatchObject(
    ok ? { ok, data: { _id: 'b1' } } : { ok, code: 'PRICE_CHANGED' },
  );
});

// These bodies all arrive with HTTP status 200, so the refusal has to be read from the body. Codes
// come out as text: 404 becomes '404'.
describe('a refusal inside an answer that looks like a success', () => {
  it.each([
    [
      'a taken court',
      { message: 'Success', data: { err_code: 'SLOTS_ALREADY_BOOKED' } },
      () => bookFacility({} as BookingRequest),
      { code: 'SLOTS_ALREADY_BOOKED' },
    ],
    [
      'times that are gone',
      { data: { HttpStatus: 404 } },
      () => createMatch({} as MatchRequest),
      { code: '404' },
    ],
    [
      'a taken seat',
      { message: 'Success', data: { err_code: 400, message: { message: 'The seat is taken' } } },
      join,
      { code: '400', message: 'The seat is taken' },
    ],
    [
      'a player who has paid',
      { data: { err_code: 'PAID_PLAYER' } },
      () => removePlayerFromMatch({ userId: 'u2', bookingId: 'm1' }),
      { code: 'PAID_PLAYER' },
    ],
    [
      'a partner who can’t be invited',
      { data: 'Already registered' },
      () => getCheckInvite({ tournament_id: 'e1', mobile: '9000000002' }),
      { message: 'Already registered' },
    ],
    [
      'a club that isn’t there',
      { message: 'Success', result: null },
      () => getFacilityById('f1'),
      { message: 'Something went wrong' },
    ],
  ])('%s', async (_, body, call, failure) => {
    answers(body);
    // Only the listed fields are compared, so a row may leave out the code or the message.
    expect(await call()).toMatchObject({ ok: false, ...failure });
  });
});

describe('what is asked for', () => {
  // Only the game is chosen. Given as a filter, its empty fields vanish from the query; without a
  // filter the same names are sent empty.
  const filter = { name: '', city: '', price: '', checkBoxValue: 'padel' };

  it.each([
    ['userid=&city=&lat=undefined&lon=undefined&sport=', () => getFacilityList()],
    [
      'page=1&limit=20&lat=12.9&lon=77.5&sport_type=all',
      () => getMatchesFilter(place, { page: 1, limit: 20, city: '' }),
    ],
    ['city=&coach=c1', () => getCoachProgramFilter({ coach: 'c1', sport: 'All' })],
    [
      'page=1&limit=40&tag=All&keyword=&lat=12.9&lon=77.5&name=&city=&price=',
      () => getEventList({ page: 1, tag: 'All', place }),
    ],
    [
      'page=1&limit=40&tag=All&keyword=&lat=12.9&lon=77.5&game=padel',
      () => getEventList({ page: 1, tag: 'All', place, filter }),
    ],
    ['tournament_id=t1&date=2025-10-11', () => getSlots('t1', '2025-10-11', 'none')],
    ['category_id=c1&tournament_id=t1&group_id=g1', () => getLeaderBoard('c1', 't1', 'g1')],
    ['tournament_id=t1&match_type=Knockout', () => matchList('t1', knockouts._id)],
  ])('%s', async (query, call) => {
    // The body is empty because only the request matters here; the result is ignored.
    answers({});
    await call();
    // The spy still holds calls of earlier tests, hence the last one. The text after the question
    // mark is compared whole, so the order of the parameters counts too.
    expect(String(fetching.mock.lastCall?.[0]).split('?')[1]).toBe(query);
  });
});

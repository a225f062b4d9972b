import type { Person } from '../../services/accounts';
import type { Match, MatchSeat } from '../../services/matches';
import { cancelQuestion, costIn } from './details/cancelWords';
import { hasHalfSet, playedSets, sheetToSave, validateScore } from './details/scoreSheet';
import { joinRequest } from './join/joinRequest';
import { seating } from './join/seating';
import { matchWith, minutesIn } from './match.testing';
import { firstFreeExtraSeat, matchRights } from './matchRights';
import { hasPaid, winnerOf } from './matchView';
import { exitQuestion, owedTo } from './seats/exit';

// The owner has been swapped out of the first seat.
const evening = (more?: Partial<Match>) =>
  matchWith({ 0: 'payer', 1: 'guest', 2: 'owner', 4: 'extra', 6: 'other' }, ['owner', 'payer'], more);
const deeds = [
  'isOpen',
  'owesShare',
  'invites',
  'canEdit',
  'canSeat',
  'canChange',
  'canExtend',
  'canScore',
] as const;

test.each<[string, number, Partial<Match>, string]>([
  ['owner', -60, {}, 'isOpen invites canEdit canSeat canChange canExtend'],
  ['owner', -0.9, {}, 'isOpen invites canEdit canSeat canExtend'],
  ['owner', 89, {}, 'isOpen invites canEdit canExtend'],
  ['owner', 90, {}, 'invites canScore'],
  ['owner', -60, { status: 'Confirmed' }, 'invites canEdit'],
  ['payer', -60, {}, 'isOpen invites'],
  ['payer', 90, { match_score_approved: true }, 'invites'],
  ['guest', -60, {}, 'isOpen owesShare'],
  ['guest', -60, { split_amount: 0 }, 'isOpen invites'],
  ['guest', -60, { status: 'Released' }, ''],
  ['extra', -60, {}, 'isOpen'],
  ['extra', 90, { match_mode: 'private' }, 'invites'],
  ['stranger', -60, { match_mode: 'private' }, 'isOpen'],
  ['stranger', 90, {}, ''],
])('the %s, %d minutes into %j: %s', (who, minutes, more, allowed) => {
  const rights = matchRights(evening(more), who, minutesIn(minutes));
  expect(deeds.filter(deed => rights[deed]).join(' ')).toBe(allowed);
});

test.each([
  ['payer', 250_00, 'Invited', true],
  ['guest', 250_00, 'Accepted', false],
  ['guest', 0, undefined, true],
  ['guest', 0, 'Accepted', true],
  ['guest', 0, 'Invited', false],
  ['guest', 0, 'Rejected', false],
  ['extra', 0, undefined, false],
])(
  'the %s of a match with shares of %d, whose invitation is %s, has joined it: %s',
  (who, share, invite, isIn) => {
    const match = evening({ split_amount: share });
    const booking_players = match.booking_players?.map(seat => ({ ...seat, invite }));
    expect(matchRights({ ...match, booking_players }, who, minutesIn(-60)).isIn).toBe(isIn);
  },
);

test.each([
  ['NA', 300_00, false],
  ['pay_1', 0, false],
  ['MEMBERSHIP_BOOKING', 300_00, true],
])('a seat with %s and the price %d is paid: %s', (razor_id, price, isPaid) => {
  const match = { booking_players: [{ user_id: { _id: 'player' }, razor_id, price }] } as Match;
  expect(hasPaid(match, 'player')).toBe(isPaid);
});

test('the next extra player gets the first seat that is really free', () => {
  expect(firstFreeExtraSeat(evening())).toBe(5);
});

test.each([
  ['stranger', undefined, undefined, undefined, 'payer guest owner -'],
  ['stranger', 3, 3, undefined, 'payer guest owner stranger'],
  ['stranger', 0, undefined, undefined, 'payer guest owner -'],
  ['guest', undefined, 1, undefined, 'payer guest owner -'],
  ['guest', 3, 3, undefined, 'payer - owner guest'],
  ['owner', 3, 2, 3, 'payer guest owner -'],
])('the %s who taps seat %s has seat %s and invites to %s', (_id, tapped, chosen, inviteTo, row) => {
  const rights = matchRights(evening(), _id, minutesIn(-60));
  const seated = seating(evening(), { _id } as Person, rights, tapped);
  expect(seated).toMatchObject({ chosen, inviteTo });
  expect([0, 1, 2, 3].map(at => seated.players[at]?._id ?? '-').join(' ')).toBe(row);
});

test.each([
  [{}, 250_00, 0, 'none', 'payment'],
  [{ coins: 200_00 }, 50_00, 200_00, 'partial', 'payment'],
  [{ coins: 900_00 }, 0, 250_00, 'full', 'quillocoins'],
  [{ coins: 200_00, membershipId: 'plan' }, 250_00, 0, 'none', 'payment'],
])('a share paid with %j', (way, amount, quillocoin_used, quillocoin_paid_type, payment_type) => {
  expect(joinRequest(evening(), 'stranger', 3, way)).toMatchObject({
    user_id: 'stranger',
    amount,
    quillocoin_used,
    quillocoin_paid_type,
    payment_type,
  });
});

const atClub = (rules: object) => evening({ facility: { _id: 'club', name: 'Club', ...rules } });

test.each([
  ['payer', -361, 20, 'Are you sure'],
  ['payer', -360, 20, 'Rs. 200 (80%)'],
  ['payer', -360, 0, 'Rs. 250 (100%)'],
  ['payer', -360, 100, 'non-refundable'],
  ['guest', -360, 100, undefined],
  ['extra', -360, 100, 'Are you sure'],
  ['member', -360, 20, 'Are you sure'],
  ['member', -360, 100, 'Are you sure'],
])('removing the %s at %d minutes with a fee of %d asks: %s', (who, minutes, fee, words) => {
  const match = atClub({ match_exit_cut_off_time: 360, match_exit_fee_percentage: fee });
  const seat = { index: 3, user_id: { _id: 'member' }, razor_id: 'MEMBERSHIP_BOOKING', price: 250_00 };
  match.booking_players?.push(seat as MatchSeat);
  expect(exitQuestion(match, who, minutesIn(minutes))).toEqual(words && expect.stringContaining(words));
});

test.each([
  [{ razor_id: 'pay_1' }, 0, 250],
  [{ razor_id: 'QUILLOCOINS_BOOKING' }, 250, 0],
  [{ razor_id: 'MEMBERSHIP_BOOKING' }, 0, 0],
  [{ razor_id: 'pay_1', quillocoin_used: 100_00 }, 100, 150],
  [{ razor_id: 'pay_1', quillocoin_used: 100_00, amount_paid_after_quillocoin: 50_00 }, 100, 50],
])('of a payment that tells %j a refund names %d coins and %d in cash', (told, coins, cash) => {
  const { match_payment = [] } = evening();
  const match = evening({ match_payment: match_payment.map(payment => ({ ...payment, ...told })) });
  const { refund } = owedTo(match, 'payer')!;
  expect([refund.quillocoin_used, refund.amount_paid_after_quillocoin]).toEqual([coins, cash]);
});

test.each([
  [{ pay_now: 250 }, false, 100, 'You are about', true],
  [{ pay_now: 250 }, true, 20, 'Rs. 200 (80%)', true],
  [{ pay_now: 250 }, true, 100, 'non-refundable', false],
  [{ pay_now: 0 }, false, 20, 'You are about', false],
])('cancelling after paying %j, late: %s, with a fee of %d', (cost, isLate, fee, words, promises) => {
  const { description, note } = cancelQuestion(atClub({ cancellation_fee_percentage: fee }), cost, isLate);
  expect([description, note !== undefined]).toEqual([expect.stringContaining(words), promises]);
});

// Where the services price only courts, the match itself tells what its owner has paid.
test.each([
  [{ total_amount: 1000_00 }, 'Rs. 800 (80%)'],
  [
    { total_amount: 800_00, quillocoin_paid_type: 'partial', quillocoin_used: 200_00 },
    'Rs. 640 and 160 Quillo',
  ],
  [{ total_amount: 1000_00, quillocoin_paid_type: 'full', quillocoin_used: 1000_00 }, 'receive 800 Quillo'],
] as const)('cancelling a match late that tells %j: %s', (paid, words) => {
  const match = { ...atClub({ cancellation_fee_percentage: 20 }), ...paid };
  expect(cancelQuestion(match, costIn(match), true).description).toContain(words);
});

test.each([
  ['9', 'Padel', '7'],
  ['64', 'padel', '4'],
  ['.', 'padel', ''],
  ['11', 'pickleball', '11'],
  ['1x15', 'pickleball', '11'],
])('%s typed in %s reads %s', (typed, game, shown) => {
  expect(validateScore(typed, game)).toBe(shown);
});

test('a set that was never played is no fault and decides nothing; half a set is one', () => {
  const won = { score1: '6', score2: '4' };
  const sheet = sheetToSave([won, { score1: '', score2: '' }]);
  expect([hasHalfSet(sheet), winnerOf(playedSets(sheet))]).toEqual([false, 'Team 1']);
  expect(hasHalfSet(sheetToSave([{ ...won, score2: '' }]))).toBe(true);
});

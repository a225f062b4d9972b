/*
 * Checks the money of a move in three tables: the cost worked out from a quote and the cells, the
 * rows shown for it, and the sums sent to the services. Quotes and prices are in rupees, costs and
 * requests in paise, so 118_00 stands for ₹118.
 */
import type { BookedSlot } from '../../../services/bookings';
import { moveCost, moveLines } from './moveCost';
import { moveRequest } from './moveRequest';

// Jest lifts this above the imports, so the mock is in place before `moveRequest` loads the
// booking service.
jest.mock('../../../services/client', () => ({ send: jest.fn() }));

/**
 * The cost depends on nothing but the prices of the cells.
 */
const cells = (...prices: number[]) => prices.map(price => ({ price }));

// Coins for a part: 118 + (650 - 500) = 268 is due, and 100 in coins leaves 168. Some quotes hold
// text, since amounts may come as strings. In the last row two cells dearer by 0.01 each bring
// 23.60 to 23.62.
it.each([
  ['free, at the same price', 0, 0, [500, 500], [500, 500], { due: 0, coins: 0, pending: 0 }],
  ['a fee', 118, 0, [500], [500], { due: 118_00, coins: 0, pending: 118_00 }],
  ['dearer times without a fee', 0, 0, [500, 500], [650, 650], { due: 300_00, coins: 0, pending: 300_00 }],
  ['a fee and dearer times', '118', 0, [500], [650], { due: 268_00, coins: 0, pending: 268_00 }],
  ['cheaper times lower the fee', 118, 0, [500], [450], { due: 68_00, coins: 0, pending: 68_00 }],
  ['and pay nothing back', 118, 0, [900], [450], { due: 0, coins: 0, pending: 0 }],
  ['coins pay a part', 118, '100', [500], [650], { due: 268_00, coins: 100_00, pending: 168_00 }],
  ['or all of it', 118, 118, [500], [500], { due: 118_00, coins: 118_00, pending: 0 }],
  ['never more than is due', 118, 200, [500], [450], { due: 68_00, coins: 68_00, pending: 0 }],
  ['to the paisa', 23.6, 0, [333.33, 333.33], [333.34, 333.34], { due: 23_62, coins: 0, pending: 23_62 }],
])('%s', (_, total, quillocoins_used, before, after, cost) =>
  expect(
    moveCost({ penalty: 0, gst: 0, total, quillocoins_used }, cells(...before), cells(...after)),
  ).toMatchObject(cost),
);

// In the second case the times are 300 cheaper, but the fee is only 174.05. The extra row
// therefore stops at -174.05, and the rows still add up to the total of 0.
it.each([
  ['dearer times', 800, ['₹147.50', '₹26.55', '₹300.00', '₹474.05', '100', '₹374.05']],
  [
    'times that are cheaper by more than the fee',
    200,
    ['₹147.50', '₹26.55', '-₹174.05', '₹0.00', '0', '₹0.00'],
  ],
])('the rows add up with %s', (_, price, amounts) => {
  const quote = { penalty: 147.5, gst: 26.55, total: 174.05, quillocoins_used: 100 };
  const lines = moveLines(quote, moveCost(quote, cells(500), cells(price)));
  expect(lines.map(({ amount }) => amount)).toEqual(amounts);
});

// The services open their order over both together.
it.each([
  ['a fee', 118, 0, 500, { penalty: 118_00, total_amount: 0 }],
  ['a fee and dearer times', 118, 0, 650, { penalty: 118_00, total_amount: 150_00 }],
  ['cheaper times', 118, 0, 450, { penalty: 68_00, total_amount: 0 }],
  ['coins for a part', 118, 200, 650, { penalty: 68_00, total_amount: 0 }],
  ['coins for all of it', 118, 268, 650, { penalty: 118_00, total_amount: 150_00 }],
  ['nothing due', 118, 0, 200, { penalty: 118_00, total_amount: -300_00 }],
])('a request with %s', (_, total, quillocoins_used, price, sums) => {
  // The cast lets the slot leave out other fields. Date and times must be there, because the
  // request makes timestamps of them.
  const slots = [{ date: '2026-07-12', startTime: '18:00', endTime: '18:30', price }] as BookedSlot[];
  const cost = moveCost({ penalty: 0, gst: 0, total, quillocoins_used }, cells(500), slots);
  const request = { cells: slots, cost, withCoins: quillocoins_used > 0, userId: 'u', clubId: 'c' };
  // Coins for a part: 268 is due and 200 is paid in coins, so 68 is left. That is less than the
  // fee of 118 and goes into `penalty` whole.
  expect(moveRequest(request)).toMatchObject(sums);
});

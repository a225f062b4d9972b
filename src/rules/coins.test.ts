import { quilloCoinCalculation, quilloCoinPaymentType } from './coins';

it.each([
  // coins, amount, balance, needPayment, paymentType
  [0, 100, 100, true, 'partial'],
  [95000, 106201, 11201, true, 'partial'],
  [100, 100, 0, false, 'full'],
  [150, 100, -50, false, 'overpaid'],
])('%i coins against %i', (quilloCoinUsed, amount, balance, needPayment, paymentType) =>
  expect(quilloCoinCalculation(quilloCoinUsed, amount)).toEqual({
    quilloCoinUsed,
    balance,
    needPayment,
    paymentType,
  }),
);

it.each([
  [true, true, 'partial'],
  [true, false, 'full'],
  [false, true, 'none'],
  [false, false, 'none'],
])('with coins %s and a payment needed %s: %s', (withCoins, needPayment, type) =>
  expect(quilloCoinPaymentType(withCoins, needPayment)).toBe(type),
);

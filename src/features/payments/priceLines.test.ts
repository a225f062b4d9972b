import { bookingLines, priceLines } from './priceLines';

const told = (lines: ReturnType<typeof priceLines>) =>
  lines.map(({ label, note = '', amount }) => `${label}${note}: ${amount}`);

it('puts GST before the total, and after the discount when there is one', () => {
  expect(told(priceLines({ price: 1000, gst: 180, total: 1180 }))).toEqual([
    'Slot Price: ₹1000.00',
    'GST(18%): ₹180.00',
    'Total: ₹1180.00',
  ]);
  const entry = { price: 1416, gst: 216, total: 1200, grandtotal: 1416 };
  expect(told(priceLines(entry, { players: '2' }))).toEqual([
    '2 x Players (incl. GST): ₹1416.00',
    'GST(18%): ₹216.00',
    'Total: ₹1416.00',
  ]);
  const reduced = { price: 1000, gst: 162, discount: 100, total: 900, grandtotal: 1062 };
  const coins = { used: 200, cash: 862 };
  expect(told(priceLines(reduced, { couppercent: 10, coins }))).toEqual([
    'Slot Price: ₹1000.00',
    'Discount (10%): -₹100.00',
    'Sub Total: ₹900.00',
    'GST(18%): ₹162.00',
    'Total: ₹1062.00',
    'Quillo Coins Used: 200',
    'Paid Cash: ₹862.00',
  ]);
  expect(told(priceLines(reduced))[1]).toBe('Discount: -₹100.00');
  expect(told(priceLines({ price: 50, gst: 9, total: 59 }, { isPanelty: true }))[0]).toBe(
    'Penalty amount: ₹50.00',
  );
});

it.each([
  [{}, 'Total: ₹1180.00'],
  [{ share: 295 }, 'Amount for 1 player: ₹295.00'],
  [{ share: 295, coins: { used: 200, cash: 95, cashLabel: 'Pay Cash' } }, 'Pay Cash: ₹95.00'],
  [{ atClub: { percentNow: 50, now: 590, later: 590 } }, 'Pay now (50%): ₹590.00'],
  [
    { atClub: { percentNow: 50, now: 590, later: 590 }, coins: { used: 200, cash: 390 } },
    'Paid Cash: ₹390.00',
  ],
])('with %j it ends with what is charged, and nothing else is as large', (options, last) => {
  const lines = priceLines({ price: 1000, gst: 180, total: 1180 }, options);
  expect(told(lines).at(-1)).toBe(last);
  expect(told(lines.filter(({ isTotal }) => isTotal))).toEqual([last]);
});

it('leaves out what an existing booking did not cost, also when the service writes 0 as a text', () => {
  const lines = bookingLines({
    booking_slot_price: 1000,
    extended_slot_price: '0.0',
    reschedule_slot_price: 236,
    discount: '0.0',
    sub_total: 1236,
    gst: 180,
    total: 1416,
    pay_now: '1216',
    pay_now_remaining: 0,
    quillocoins_used: 200,
  });
  expect(told(lines)).toEqual([
    'Slot Price: ₹1000.00',
    'Reschedule Charges: ₹236.00',
    'GST(18%): ₹180.00',
    'Total: ₹1416.00',
    'Quillo Coins Used: 200',
    'Paid: ₹1216.00',
  ]);

  const half = { total: 1180, pay_now: 590, pay_now_remaining: 590 };
  expect(told(bookingLines(half)).at(-1)).toBe('Pay at Facility: ₹590.00');
  expect(told(bookingLines(half, { isCancelled: true })).at(-1)).toBe('Paid: ₹590.00');
  const unpaid = { ...half, quillocoins_used: 200 };
  expect(told(bookingLines(unpaid, { isCancelled: true, isUnpaid: true })).at(-1)).toBe('Total: ₹1180.00');
});

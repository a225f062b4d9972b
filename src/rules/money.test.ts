import { calculateSettlement, calculateTotal, formatRupees, toPaise, twoDecimals } from './money';

describe('toPaise', () => {
  it.each([
    [1982.4, 198240],
    ['499.5', 49950],
    [10.075, 1008],
    [0.1 + 0.2, 30],
    [-12.34, -1234],
  ])('%s rupees are %i paise', (rupees, paise) => expect(toPaise(rupees)).toBe(paise));
});

it('writes amounts with two decimals', () => {
  expect(twoDecimals(5)).toBe('0.05');
  expect(formatRupees(198240)).toBe('₹1982.40');
  expect(formatRupees(-42000)).toBe('-₹420.00');
});

describe('calculateSettlement', () => {
  it.each([
    // total, base, gst, cut, settlement
    [0, 0, 0, 0, 0],
    [118000, 100000, 18000, 2180, 97820],
    [50000, 42373, 7627, 924, 41449],
    [1, 1, 0, 0, 1],
    [2950, 2500, 450, 55, 2446], // the cut is exactly 54.5
    [99901, 84662, 15239, 1846, 82816],
  ])('%i paise', (partnerAmount, baseAmount, gstAmount, platformCutAmount, partnerSettlement) =>
    expect(calculateSettlement(partnerAmount)).toEqual({
      partnerAmount,
      baseAmount,
      gstAmount,
      platformCutAmount,
      partnerSettlement,
    }),
  );

  it('has a base and a GST that add up to the total', () => {
    const totals = Array.from({ length: 20_000 }, (_, total) => calculateSettlement(total));
    expect(totals.filter(split => split.baseAmount + split.gstAmount !== split.partnerAmount)).toEqual([]);
  });
});

describe('calculateTotal', () => {
  it.each([
    ['numbers and texts', [{ price: 500 }, { price: '249.50' }], 749.5],
    ['absent and empty prices as 0', [{}, { price: '' }, { price: 300 }], 300],
    ['without stray fractions', [{ price: 0.1 }, { price: 0.2 }], 0.3],
    ['no price where one is not a number', [{ price: 500 }, { price: 'free' }], NaN],
    ['nothing to 0', [], 0],
    ['no list to nothing', undefined, undefined],
  ])('adds %s', (_, list: { price?: number | string }[] | undefined, total) =>
    expect(calculateTotal(list, 'price')).toBe(total),
  );
});

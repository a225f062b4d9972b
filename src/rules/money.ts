// Money is counted in whole paise: the services' rupees come in through toPaise and leave through toRupees.
import type { Numeric } from '../services/clubs';

// 10.075 * 100 falls a hair short of its half: 15 digits put it back.
export const toPaise = (rupees: Numeric) => Math.round(Number((Number(rupees) * 100).toPrecision(15)));

export const toRupees = (paise: number) => paise / 100;

// '1982.40'
export const twoDecimals = (paise: number) => toRupees(paise).toFixed(2);

// '₹1982.40', '-₹420.00'
export const formatRupees = (paise: number) => `${paise < 0 ? '-' : ''}₹${twoDecimals(Math.abs(paise))}`;

// How the price of a plan is shared out. Each part is rounded by itself, so they may miss the total by a paisa.
export interface SettlementSplit {
  partnerAmount: number; // what the buyer pays, with GST
  baseAmount: number;
  gstAmount: number;
  platformCutAmount: number;
  partnerSettlement: number; // what the club receives
}

// In hundredths of a per cent: whole numbers keep an exact half exact.
const WHOLE = 100_00;
const WITH_GST = 118_00;
const PLATFORM_CUT = 2_18;

export function calculateSettlement(total: number): SettlementSplit {
  const share = (part: number) => Math.round((total * part) / WITH_GST);
  return {
    partnerAmount: Math.round(total),
    baseAmount: share(WHOLE),
    gstAmount: share(WITH_GST - WHOLE),
    platformCutAmount: share(PLATFORM_CUT),
    partnerSettlement: share(WHOLE - PLATFORM_CUT),
  };
}

// The sum of a rupee field, such as the prices of the chosen slots. No list, no sum: nothing was loaded.
export function calculateTotal<Item>(list: readonly Item[], key: keyof Item): number;
export function calculateTotal<Item>(list: readonly Item[] | undefined, key: keyof Item): number | undefined;
export function calculateTotal<Item>(list: readonly Item[] | undefined, key: keyof Item) {
  return list && toRupees(list.reduce((paise, item) => paise + toPaise(Number(item[key] ?? 0)), 0));
}

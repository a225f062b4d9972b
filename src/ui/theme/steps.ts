import { Colors } from './colors';
import { Fonts } from './fonts';

// Every distance in the app is one of these.
export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 } as const;

// Screens keep this much of their width free on either side.
export const edge = '5%';

export const radius = { cell: 5, button: 10, field: 10, card: 12, sheet: 20, round: 999 } as const;

export const height = { header: 56, tabBar: 60, button: 44, row: 56, touch: 44 } as const;

export const textLooks = {
  title: { fontFamily: Fonts.bold, fontSize: 24, lineHeight: 30 },
  heading: { fontFamily: Fonts.semiBold, fontSize: 18, lineHeight: 24 },
  strong: { fontFamily: Fonts.medium, fontSize: 16, lineHeight: 22 },
  entry: { fontFamily: Fonts.regular, fontSize: 16, lineHeight: 22 }, // what stands in a field
  body: { fontFamily: Fonts.regular, fontSize: 14, lineHeight: 20 },
  note: { fontFamily: Fonts.regular, fontSize: 12, lineHeight: 16 },
} as const;

export const textTones = {
  first: Colors.text,
  second: Colors.light_blueGrey,
  third: Colors.blueGrey,
} as const;

// The longest that any movement takes, in milliseconds.
export const moveTime = 250;

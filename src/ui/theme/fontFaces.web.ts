import outfitLight from '@fontsource/outfit/files/outfit-latin-300-normal.woff2';
import outfitRegular from '@fontsource/outfit/files/outfit-latin-400-normal.woff2';
import outfitMedium from '@fontsource/outfit/files/outfit-latin-500-normal.woff2';
import outfitSemiBold from '@fontsource/outfit/files/outfit-latin-600-normal.woff2';
import outfitBold from '@fontsource/outfit/files/outfit-latin-700-normal.woff2';

import rupeeLight from '../../../assets/fonts/rupee-300.woff2';
import rupeeRegular from '../../../assets/fonts/rupee-400.woff2';
import rupeeMedium from '../../../assets/fonts/rupee-500.woff2';
import rupeeSemiBold from '../../../assets/fonts/rupee-600.woff2';
import rupeeBold from '../../../assets/fonts/rupee-700.woff2';
import { Fonts } from './fonts';

// Outfit has no "₹": each face takes Inter's, which is all that the rupee files hold.
const files = {
  light: [outfitLight, rupeeLight],
  regular: [outfitRegular, rupeeRegular],
  medium: [outfitMedium, rupeeMedium],
  semiBold: [outfitSemiBold, rupeeSemiBold],
  bold: [outfitBold, rupeeBold],
} as const;

// The first screen is written in these, so they are fetched before it is drawn. The others come when a text needs them.
const early = new Set(['regular', 'medium', 'semiBold']);

export function addFontFaces() {
  for (const weight of Object.keys(Fonts) as (keyof typeof Fonts)[]) {
    const [outfit, rupee] = files[weight];
    const faces = [
      new FontFace(Fonts[weight], `url(${outfit})`, { display: 'block' }),
      new FontFace(Fonts[weight], `url(${rupee})`, { display: 'block', unicodeRange: 'U+20B9' }),
    ];
    faces.forEach(face => document.fonts.add(face));
    if (early.has(weight)) faces[0]?.load().catch(() => {});
  }
}

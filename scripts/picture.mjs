// Takes the README's picture anew: four screens of the demo world, side by side.
import { chromium } from '@playwright/test';

import { openPhone } from '../bench/phone.mjs';
import { startSandbox } from '../sandbox/main.ts';
import { ownAddress } from './ownAddress.mjs';
import { seededId } from '../sandbox/seededId.ts';
import { findBrowser } from './browser.mjs';
import { build } from './build.mjs';
import { serve } from './serve.mjs';

/**
 * Each address comes with words that show that its screen has been drawn. The ids are derived from
 * the names of the demo world's entries by the sandbox's own function, so a renamed entry needs
 * its new name here.
 */
const screens = [
  ['/home', 'Top Clubs'],
  [`/FacilityDetails/${seededId('club Baseline Padel Club')}`, 'Amenities'],
  [`/MatchDetails/${seededId('match his own')}`, 'Kavya'],
  [`/EventDraw/${seededId('tournament Harvest Knockout')}`, 'BYE'],
];

/**
 * The app and the sandbox share this address, which on a Mac is 127.0.0.1.
 */
const host = ownAddress('127.0.0.98');
const folder = process.env.QUILLO_BUILD ?? 'dist/preview';
if (!process.argv.includes('--built')) build('web', { sandbox: true, output: folder });
const server = await serve({ host, port: 8080, folder });
const stopSandbox = await startSandbox({ host, data: ':memory:' });
const browser = await chromium.launch({ executablePath: findBrowser() });

const pictures = [];
// One after the other, so the pictures stand on the sheet in the order of the list.
for (const [address, words] of screens) {
  const { page } = await openPhone(browser, host, { mobile: '9000000001' });
  await page.goto(address);
  // The words may occur more than once, and Playwright refuses to wait for a locator with several
  // matches, hence first().
  await page.getByText(words).first().waitFor();
  await page.waitForTimeout(2000); // its pictures
  pictures.push((await page.screenshot()).toString('base64'));
}

/**
 * Four pictures of 290 and three gaps of 16 take 1208, which fits the width of 1240. At a scale of
 * 1.25 the file becomes 1550 pixels wide.
 */
const sheet = await browser.newPage({ viewport: { width: 1240, height: 640 }, deviceScaleFactor: 1.25 });
await sheet.setContent(`
  <body style="margin: 0; display: flex; gap: 16px; justify-content: center">
    ${pictures.map(picture => `<img src="data:image/png;base64,${picture}" style="width: 290px; border-radius: 20px">`).join('')}
  </body>`);
// Without a background the rounded corners stay transparent.
await sheet.locator('body').screenshot({ path: 'docs/screens.png', omitBackground: true });

// The browser goes first, as its open connections could hold up the closing of the server.
await browser.close();
server.close();
await stopSandbox();

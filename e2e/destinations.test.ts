// Whatever can lead somewhere does: the links, the pushes, and what the demo world offers to press.
import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import type { PushData } from '../src/platform/push/records';
import { destinationOf, firstOfTab, pushes, type Destination } from '../src/shell/destinations';
import { mayBeNamed } from '../src/shell/destinations/byName';
import { links } from '../src/shell/destinations/links';
import { expect, test } from './quillo';
import { screens, shown } from './screens';

const rohan = '9000000001';

test.use({ reducedMotion: 'reduce' });
test.slow(); // many visits in each

const visitOf = (name: string) => screens[name as keyof typeof screens];
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

/**
 * A destination without a screen becomes "nowhere", so the check of the address fails and prints
 * what was pressed or pushed. The progress bars must be gone before the last check, because a
 * failure to load shows only after the loading has ended.
 */
async function arrives(page: Page, destination: Destination | undefined, from: unknown) {
  const screen = destination && 'screen' in destination ? destination.screen : 'nowhere';
  const stays = screen === 'TabIntro' ? 'home' : screen; // whoever has seen the tour is led home
  await expect(page, JSON.stringify(from)).toHaveURL(new RegExp(`/${stays}\\b`));
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  await expect(shown(page, /did not load|Please try once more/), screen).toHaveCount(0);
}

// The rows of an answer that the page is about to ask for.
async function rowsOf<Row>(page: Page, path: RegExp): Promise<Row[]> {
  // Start this before or together with the visit that causes the request, as an answer that has
  // already come is not found again. The rows stand under data in some answers and under result in
  // others.
  const { data, result } = await (
    await page.waitForResponse(answer => path.test(answer.url()) && answer.request().method() === 'GET')
  ).json();
  return data ?? result;
}

/**
 * One push carries the ids of all these things at once, so the same shape serves whatever kind is
 * asked for. For two kinds the id is taken from a differently named visit; the others use the
 * visit of their own name, if there is one.
 */
const aboutAll = (kind: string): PushData => ({
  notificationFor: kind,
  redirectURL: 'MyBookings',
  id: { Profile: screens.profile1.id, EventDetails: screens.EventDetails.id }[kind] ?? visitOf(kind)?.id,
  matchId: screens.MatchDetails.id,
  eventId: screens.EventDetails.id,
  facilityId: screens.FacilityDetails.id,
  postId: screens.postdetail.id,
  bookingDetails: JSON.stringify({ id: seededId('game among friends') }),
});

const naming = (redirectURL: string): PushData => ({ notificationFor: 'SIMPLE', redirectURL });

/**
 * Built from the app's own tables, so a kind or link added there is tested without a change here.
 * Names marked as not allowed are left out.
 */
const pushed = {
  'kind of push': Object.keys(pushes).map(aboutAll),
  link: Object.entries(links).map(([name, { id }]) =>
    naming(id === 'needed' ? `${name}/${visitOf(name).id ?? seededId('person 1')}` : name),
  ),
  'name that the operator may send': [
    ...Object.keys(firstOfTab).map(naming),
    ...Object.entries(mayBeNamed).flatMap(([name, may]) => (may ? naming(name) : [])),
  ],
};

for (const [what, all] of Object.entries(pushed)) {
  test(`every ${what} opens its screen`, async ({ page, signIn, sandbox }) => {
    await signIn(rohan);
    const isHeard = page.waitForResponse(/add-pushnotification-token/);
    await page.goto('/home');
    await isHeard;
    for (const data of all) {
      // The push to ChangeLocation first leads the page away. Otherwise two pushes in a row to the
      // same screen would pass even if the second did nothing.
      for (const push of [naming('ChangeLocation'), data]) {
        await sandbox.post('push', { mobile: rohan, data: push, opened: 'behind' });
        await arrives(page, destinationOf({ push }), push);
      }
    }
  });
}

test('every tile and banner of the demo world opens its screen', async ({ page, signIn }) => {
  await signIn(rohan);
  const [tiles, banners] = await Promise.all([
    rowsOf<never>(page, /get-all-tiles/),
    rowsOf<never>(page, /active-banners/),
    page.goto('/home'),
  ]);
  const presses = [
    ...tiles.map(tile => ({ name: `${tile['title']} ${tile['subtitle']}`, source: { tile, userId: '' } })),
    ...banners.map((banner, at) => ({ name: `News ${at + 1} of`, source: { banner } })),
  ];
  // Gives 0 if either list is empty. Without this, the loop below could pass without having
  // pressed a single tile or banner.
  expect(tiles.length && banners.length).toBeGreaterThan(0);
  for (const { name, source } of presses) {
    await page.goto('/home');
    await button(page, name).press('Enter');
    await arrives(page, destinationOf(source), name);
  }
});

test('its notices and its flyer do too', async ({ page, signIn, phone }) => {
  await page.setViewportSize({ width: 390, height: 3600 }); // all of them are drawn
  await signIn(rohan);
  const [notices] = await Promise.all([
    rowsOf<never>(page, /notifications\/get-by-user\/1\//),
    page.goto('/Notifications'),
  ]);
  // A notice with neither field leads nowhere, so it is left out.
  const leading = notices.filter(notice => notice['redirectId'] ?? notice['content_for']);
  expect(leading.length).toBeGreaterThan(2);
  for (const notice of leading) {
    await page.goto('/Notifications');
    await shown(page, String(notice['title'])).first().click();
    await arrives(page, destinationOf({ notice }), notice['title']);
  }

  const ananya = await phone('9000000002', '/home');
  await button(ananya, 'Book Now').click();
  await expect(ananya).toHaveURL(/FacilityDetails/);
});

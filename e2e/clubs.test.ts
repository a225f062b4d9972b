/*
 * Drives the club pages in a browser: searching and liking clubs, the map, a club's own page, and
 * choosing and moving the times of a booking. Each test signs in before it opens a page. Through
 * the sandbox a test delays or fails the answers to a path, sets the clock and reads back what was
 * ordered and paid. A fault has to be posted before the step that asks for the answer, so the
 * order of posts and presses matters.
 */
import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';

import { expect, test } from './quillo';

/**
 * Tied to the start of the name, the pattern finds a card whose name goes on after the club's, but
 * not its heart, whose name starts with "Add" or "Remove".
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

async function openSlots(page: Page, club: string) {
  await page.goto('/Play');
  await page.getByLabel('Search for a club').fill(club);
  await card(page, club).click();
  await page.getByRole('button', { name: 'Book Court' }).click();
}

/**
 * A string matches part of a name, so '19:00' would also find a slot that reads '19:00, over'.
 * Pass the longer text to insist on that state.
 */
const slot = (page: Page, time: string) => page.getByRole('button', { name: time });

test('a club is found, liked and opened with what the list knew', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await page.goto('/Play');
  await expect(card(page, 'Baseline Padel Club')).toBeVisible();
  // The wait for a card comes first because a count of nought passes at once while the list is
  // still empty.
  await expect(page.getByText('Testing', { exact: true })).toHaveCount(0);

  const search = page.getByLabel('Search for a club');
  await search.fill('hsr layout');
  await expect(card(page, 'Night Owl Pickleball')).toBeVisible();
  await expect(card(page, 'Baseline Padel Club')).toHaveCount(0);
  await page.getByRole('button', { name: 'Add Night Owl Pickleball to favourites' }).click();
  await expect(
    page.getByRole('button', { name: 'Remove Night Owl Pickleball from favourites' }),
  ).toBeVisible();
  await expect(card(page, 'Baseline Padel Club')).toHaveCount(0);
  await search.fill('nowhere');
  await expect(page.getByText('Facility not found.')).toBeVisible();

  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText('Please select any one option')).toBeVisible();
  await page.getByLabel('City').fill('Bengaluru');
  await page.getByRole('checkbox', { name: 'Pickleball' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  // The search still said "nowhere", which finds nothing, so this card can show only if applying
  // the filter has put that search aside.
  await expect(card(page, 'Jayanagar Sports House')).toBeVisible();
  await expect(card(page, 'Baseline Padel Club')).toHaveCount(0);

  await page.getByRole('button', { name: 'Show the map' }).click();
  await expect(page.getByRole('button', { name: 'Baseline Padel Club' })).toBeAttached();
  await expect(page.getByRole('button', { name: 'Sarjapur Smash Arena' })).toHaveCount(0); // not listed yet
  await page.getByRole('button', { name: 'Show the list' }).click();

  // The club's details take 3000 ms to come, but the text below has 1000 ms to appear, so it must
  // come from what the list had already fetched.
  await sandbox.post('faults', { path: 'facilities/get-by-id', delayMs: 3000 });
  await card(page, 'Baseline Padel Club').click();
  await expect(page.getByText('Two covered courts')).toBeVisible({ timeout: 1000 });
  await expect(page.getByText('Current')).toBeVisible(); // the player's own membership
  await page.getByRole('button', { name: 'Add Baseline Padel Club to favourites' }).click();
  await page.reload();
  await expect(
    page.getByRole('button', { name: 'Remove Baseline Padel Club from favourites' }),
  ).toBeVisible();
});

test('hearts that were set on another phone show on the pages that home opens', async ({
  page,
  phone,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/home');
  // A page visited earlier may stay in the document, hidden. Without the visible filter the name
  // could match several hearts, and Playwright refuses to act on more than one.
  const heart = (on: Page, does: string) =>
    on.getByRole('button', { name: `${does} Baseline Padel Club` }).filter({ visible: true });
  await expect(heart(page, 'Add')).toBeVisible();

  const other = await phone('9000000001', '/Play');
  await heart(other, 'Add').click();
  await expect(heart(other, 'Remove')).toBeVisible();
  await card(page, 'Baseline Padel Club').click();
  await expect(heart(page, 'Remove')).toBeVisible();

  await page.goBack();
  await expect(page).toHaveURL(/home$/);
  // The first page last showed this heart as set. It stands on home while the other phone takes
  // the heart back, and the list it opens next must show the change.
  await heart(other, 'Remove').click();
  await expect(heart(other, 'Add')).toBeVisible();
  await page.getByRole('button', { name: /Top Clubs/ }).click();
  await expect(heart(page, 'Add')).toBeVisible();
});

test('the filter shows what is in force, and cancelling it keeps the search', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/Play');
  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByLabel('City').fill('pune ');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText(/^Pune/)).toBeVisible();
  await expect(card(page, 'Baseline Padel Club')).toHaveCount(0);

  await page.getByLabel('Search for a club').fill('hsr');
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await expect(page.getByLabel('City')).toHaveValue('');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByLabel('Search for a club')).toHaveValue('hsr');
});

test('the map of all clubs goes along with the player until they move it', async ({ page, signIn }) => {
  const walkTo = (latitude: number) => page.context().setGeolocation({ latitude, longitude: 77.6 });
  await page.context().grantPermissions(['geolocation']);
  await walkTo(12.91);
  await signIn('9000000001');
  await page.goto('/Play');
  await page.getByRole('button', { name: 'Show the map' }).click();
  const place = async (part: Locator) => (await part.boundingBox())?.y;
  const club = page.getByRole('button', { name: 'Baseline Padel Club' });
  const player = page.getByRole('group', { name: 'Clubs' }).locator('> div');
  await expect(player).toBeVisible();

  const first = await place(club);
  await walkTo(12.92);
  await expect.poll(() => place(club)).not.toBe(first);

  await page.getByRole('button', { name: 'Zoom out' }).click();
  const [ofClub, ofPlayer] = [await place(club), await place(player)];
  await walkTo(12.93);
  await expect.poll(() => place(player)).not.toBe(ofPlayer);
  // The player's marker has to move first, as that shows the new position has arrived. Checked any
  // earlier, the club would stand still merely because nothing had happened yet.
  expect(await place(club)).toBe(ofClub);

  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(150, 350, { steps: 3 });
  await page.mouse.up();
  expect(await place(club)).not.toBe(ofClub);
  await club.press('Enter');
  await expect(page).toHaveURL(/FacilityDetails/);
});

test("what stands on a club's page stays in its place, whatever answers last", async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/Play');
  await card(page, 'Baseline Padel Club').waitFor();
  await sandbox.post('faults', { path: 'coach', delayMs: 800, times: 2 });
  // Not awaited yet: the watch must be running before the card is pressed, to catch the first
  // frame with the heading. It survives the press only as long as that loads no new document.
  const places = page.evaluate(async () => {
    const seen = new Set<number>();
    // seen.size && 1 is 0 until the heading has been seen and 1 from then on, so the 120 frames
    // count from the first sighting. At 60 frames a second they last about 2 seconds, well past
    // the 800 ms by which the coaches are late.
    for (let frames = 0; frames < 120; frames += seen.size && 1) {
      await new Promise(requestAnimationFrame);
      const heading = [...document.querySelectorAll('[role=heading]')].find(
        one => one.textContent === 'Amenities',
      );
      if (heading) seen.add(heading.getBoundingClientRect().top);
    }
    return [...seen];
  });
  await card(page, 'Baseline Padel Club').click();
  expect(await places).toHaveLength(1);
  await expect(page.getByRole('heading', { name: 'Coaches' })).toBeVisible();
});

test('a page opened by a link says when its club does not load', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await page.goto('/Play');
  await card(page, 'Baseline Padel Club').click();
  const address = page.url();
  await sandbox.post('faults', { path: 'facilities/get-by-id', status: 500, times: 2 });
  await page.goto(address);
  await expect(page.getByText('The club did not load')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Book Court' })).toHaveCount(0);
  // With times: 2 a failure may still be waiting, and it would hit the press on "Try Again".
  await sandbox.endFaults();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByRole('heading', { name: 'Baseline Padel Club' })).toBeVisible();
});

/**
 * Gives the date in India as year-month-day, the order of the en-CA locale, ready to be joined to
 * a time. At 20:00 UTC it is already 01:30 of the next day there, so inDays(0) gives that next
 * day. The sandbox's clock has no effect on it.
 */
const inDays = (days: number) =>
  new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-CA', { timeZone: 'Asia/Kolkata' });

test('a booking moves once its fee is paid, and only then', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await sandbox.post('clock', { now: `${inDays(3)}T09:00:00+05:30` }); // on the booking's day: too late for free
  await page.goto('/MyBookings');
  await page.getByRole('button', { name: '07:00pm - 08:00pm' }).click();
  await page.getByRole('button', { name: 'Reschedule' }).click();
  await expect(slot(page, '19:30')).toHaveAttribute('aria-pressed', 'true');

  await page.getByRole('radio').nth(4).click();
  await slot(page, '18:00').click();
  await page.getByRole('button', { name: /^Court 1/ }).click();
  // Runs once before the payment is broken off and once after. 20 % of 1180 is 236, and 18 % tax
  // on that makes 278.48. The double click must not order twice.
  const confirm = async () => {
    await page.getByRole('button', { name: 'Reschedule' }).click();
    const charges = page.getByRole('dialog', { name: 'Confirmation' });
    await expect(charges.getByText('₹278.48')).toHaveCount(2); // 20 % of ₹1180 with its tax, all in cash
    await charges.getByRole('button', { name: 'Reschedule' }).dblclick();
  };
  await confirm();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Payment Failed')).toBeVisible();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await confirm();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(page.getByText('Rescheduled successfully')).toBeVisible();
  await expect(page.getByText('06:00pm - 07:00pm')).toBeVisible();

  // Two rounds with a double click in each leave one order, so the second attempt pays for the
  // order that the first one made. The payment is logged in paise: 27848 is ₹278.48.
  expect(await sandbox.log('orders')).toHaveLength(1);
  expect((await sandbox.log('payments')).map(({ amount }) => amount)).toEqual([278_48]);
});

for (const timezoneId of ['Asia/Kolkata', 'Europe/London']) {
  test.describe(`with the browser in ${timezoneId}`, () => {
    test.use({ timezoneId });

    test('a run of times and a court lead to the checkout', async ({ page, sandbox, signIn }) => {
      // Nearly midnight in India, and still the evening before in London.
      const time = `${inDays(1)}T23:40:00+05:30`;
      const nextDay = dayjs(inDays(2));
      // The sandbox and the browser get the same moment, both before signIn, so that they agree on
      // which slots are over.
      await sandbox.post('clock', { now: time });
      await page.clock.install({ time });
      await signIn('9000000001');
      await openSlots(page, 'Whitefield Racket Park');

      await expect(slot(page, '23:30')).toBeEnabled(); // it ends on the next day
      // At 23:40 the half hour from 23:00 has ended, while the one from 23:30 still has 20 minutes
      // to run.
      await expect(slot(page, '23:00, over')).toBeDisabled();
      await page.getByRole('radio', { name: nextDay.format('ddd DD MMM') }).click();
      await slot(page, '16:30').click();
      // One press takes a whole hour, so 16:30 brings 17:00 along; 17:30 then makes it 90 minutes.
      await expect(slot(page, '17:00')).toHaveAttribute('aria-pressed', 'true');
      await slot(page, '17:30').click();
      await slot(page, '19:00').click(); // not next to the others
      await expect(slot(page, '19:00')).toHaveAttribute('aria-pressed', 'false');

      await page.getByRole('button', { name: /^Court 10/ }).click();
      await expect(page.getByRole('button', { name: /^Court 10/ })).toContainText('₹ 2000 (90 mins)');
      await page.getByRole('button', { name: 'Book Court' }).click();
      await expect(page.getByRole('heading', { name: 'Booking Summary' })).toBeVisible();
      await expect(page.getByText(`${nextDay.format('ddd, DD MMM')}, 04:30 pm - 06:00 pm`)).toBeVisible();
    });

    test("a day that fails to load never shows another day's times", async ({ page, sandbox, signIn }) => {
      await signIn('9000000001');
      await openSlots(page, 'Jayanagar Sports House');
      await expect(slot(page, '19:00')).toBeVisible();

      const days = page.getByRole('radio');
      // Without times the fault is spent on one request, so "Try Again" succeeds though nothing
      // ends the faults.
      await sandbox.post('faults', { path: 'facilities/', status: 500 });
      await days.nth(1).click();
      await expect(page.getByText('The slots did not load')).toBeVisible();
      await expect(slot(page, '19:00')).toHaveCount(0);
      await page.getByRole('button', { name: 'Try Again' }).click();
      await expect(slot(page, '19:00')).toBeVisible();

      // The later press wins, whatever answers first.
      await sandbox.post('faults', { path: 'facilities/', delayMs: 1500 });
      await days.nth(2).click();
      await days.nth(3).click();
      await slot(page, '19:00').click();
      // The first of the two presses met the delay of 1500 ms. After 2000 ms its answer is in, and
      // it must have changed neither the day nor the chosen time.
      await page.waitForTimeout(2000);
      await expect(days.nth(3)).toBeChecked();
      await expect(slot(page, '19:00')).toHaveAttribute('aria-pressed', 'true');
    });
  });
}

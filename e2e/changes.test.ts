// Picking times, and moving or cancelling a booking, when the answers are late, old or lost, or the page is left open.
import type { Page } from '@playwright/test';

import { expect, inBothVoices, test } from './quillo';
import { button } from './screens';

test.use({ viewport: { width: 360, height: 640 } });

const day = (page: Page, index: number) => page.getByRole('radio', { name: /^\w{3} \d\d \w+$/ }).nth(index);

async function openClub(page: Page, name: string) {
  await page.goto('/Play');
  await page.getByLabel('Search for a club').fill(name);
  await button(page, new RegExp(`^${name}`)).click();
}

async function openSlots(page: Page, club: string) {
  await openClub(page, club);
  await button(page, 'Book Court').click();
  await expect(page.getByRole('heading', { name: 'Slots Selection' })).toBeVisible();
}

// The one that is three days ahead, by way of home.
async function openBooking(page: Page) {
  await page.goto('/home');
  await button(page, /^Bookings/).click();
  await button(page, /07:00pm - 08:00pm/).click();
}

test('the button stands from the start, and the courts come into view above it', async ({ page, signIn }) => {
  await signIn('9000000001');
  await openSlots(page, 'Whitefield Racket Park');
  await expect(button(page, 'Book Court')).toBeDisabled();
  await day(page, 1).click();
  await button(page, '09:00').click();
  await expect(button(page, /^Court 1\D/)).toBeInViewport({ ratio: 1 });
  await expect(button(page, '09:00')).toBeInViewport();
});

test('nothing is booked from times that can not be asked for again', async ({ page, context, signIn }) => {
  await signIn('9000000001');
  await openSlots(page, 'Baseline Padel Club');
  for (const index of [1, 2]) {
    await day(page, index).click();
    await expect(button(page, '18:00')).toBeVisible();
  }
  await context.setOffline(true);
  await day(page, 1).click();
  await expect(page.getByText('The slots did not load')).toBeVisible();
  await expect(button(page, '18:00')).toHaveCount(0);
  await expect(button(page, 'Try Again')).toBeVisible();
  await context.setOffline(false);
  await expect(button(page, '18:00')).toBeVisible();
});

test('the fee of an earlier look is not the fee of now', inBothVoices, async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await openBooking(page);
  await button(page, 'Reschedule').click();
  await expect(button(page, /^Court 1/)).toBeVisible(); // the only one, chosen without a press
  await page.waitForTimeout(500); // whatever scrolls by itself has done so
  await expect(day(page, 4)).toBeInViewport({ ratio: 1 });
  await day(page, 4).click();
  await button(page, '18:00').click();
  await expect(button(page, /^Court 1/)).toBeInViewport({ ratio: 1 });
  await button(page, /^Court 1/).click();
  await button(page, 'Reschedule').click();
  const charges = page.getByRole('dialog', { name: 'Confirmation' });
  const confirm = charges.getByRole('button', { name: 'Reschedule' });
  await expect(confirm).toBeEnabled();
  await expect(charges.getByText('Pending Amt:')).toBeInViewport({ ratio: 1 });

  const itsDay = new Date(Date.now() + 3 * 86_400_000).toLocaleDateString('en-CA', {
    timeZone: 'Asia/Kolkata',
  });
  await sandbox.post('clock', { now: `${itsDay}T09:00:00+05:30` });
  await confirm.click();
  await expect(page.getByText('The price has changed.')).toBeVisible();
  expect(await sandbox.log('orders')).toEqual([]);
  await expect(charges).toHaveCount(0);

  await sandbox.post('faults', { path: 'bookings/reschedule-calculations', delayMs: 2000 });
  await button(page, 'Reschedule').click();
  await expect(charges).toBeVisible();
  expect(await confirm.isDisabled()).toBe(true);
  await expect(charges.getByText('₹278.48')).toHaveCount(2);
  await confirm.click();
  const gateway = page.getByRole('dialog', { name: 'Test payment' });
  await expect(gateway).toContainText('₹278.48');
  await button(gateway, 'Pay').click();
  await expect(page.getByText('Rescheduled successfully')).toBeVisible();
  expect(await sandbox.log('payments')).toEqual([expect.objectContaining({ amount: 278_48 })]);
  await sandbox.post('faults', { path: 'bookings/user-bookings', status: 500, times: 100 });
  await button(page, 'Go To My Bookings').click();
  await expect(button(page, /06:00pm - 07:00pm.*Rescheduled/)).toBeVisible();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/Accounts/); // nobody goes back into what is done
});

test('a cancellation whose connection goes is looked up', async ({ page, context, sandbox, signIn }) => {
  await signIn('9000000001');
  await openBooking(page);
  await sandbox.post('faults', { path: 'bookings/v2/cancel', delayMs: 2000, loseAnswer: true });
  await button(page, 'Cancel').click();
  await button(page, 'Yes').click();
  await expect.poll(() => sandbox.log('refunds')).toHaveLength(1);
  await context.setOffline(true);
  await expect(page.getByText('We are looking up whether your booking was cancelled')).toBeInViewport();
  await context.setOffline(false);
  await expect(page.getByText('Booking cancelled successfully and refund initiated')).toBeVisible();
  await expect(button(page, /07:00pm - 08:00pm/)).toContainText('Refunded');
});

test('what can be pressed in the details stays where it came', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await sandbox.post('faults', { path: 'bookings/booking-players-list', delayMs: 1000 });
  await sandbox.post('faults', { path: 'bookings/booking-calculation', delayMs: 2000 });
  await openBooking(page);
  const first = await button(page, 'Cancel').boundingBox();
  await expect(page.getByText('Paid:', { exact: true })).toBeVisible();
  expect((await button(page, 'Cancel').boundingBox())?.y).toBe(first?.y);
});

test('a picker keeps its club when a push shows another one', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await openClub(page, 'Night Owl Pickleball');
  await expect(page).toHaveURL(/FacilityDetails/);
  const facilityId = page.url().split('/').at(-1);

  await openBooking(page);
  await expect(page).toHaveURL(/BookingDetails/);
  await page.reload(); // by its address it opens in the first tab, as the push does
  await button(page, 'Extend Slots').click();
  await button(page, '20:00').click();
  const data = { notificationFor: 'FACILITY_DETAILS', facilityId };
  await sandbox.post('push', { mobile: '9000000001', title: 'New', body: 'Courts', data, opened: 'behind' });
  await button(page, 'Book Court').click();
  await expect(page).toHaveURL(/CourtSlotBooking/);
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/FacilityDetails/);
  await button(page, 'Back').click();
  await button(page, 'Extend').click();
  await expect(page.getByRole('heading', { name: 'Booking Summary' })).toBeVisible();
  await expect(page.getByText('Baseline Padel Club').filter({ visible: true })).toBeVisible();
  await expect(page.getByText('₹590.00', { exact: true }).first()).toBeVisible();
});

const see = (page: Page, visibilityState: 'hidden' | 'visible') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibilityState);

async function lookAwayFor(page: Page, time: string) {
  await see(page, 'hidden');
  await page.clock.fastForward(time);
  await see(page, 'visible');
}

test('who comes back after a while sees what the other phone has done', async ({ page, signIn, phone }) => {
  await signIn('9000000001');
  await page.clock.install();
  await openBooking(page);
  await expect(button(page, 'Extend Slots')).toBeVisible();

  const other = await phone('9000000001', '/home');
  await openBooking(other);
  await button(other, 'Cancel').click();
  await button(other, 'Yes').click();
  await expect(other.getByText('Booking cancelled successfully and refund initiated')).toBeVisible();

  // A failure changes nothing, and is no maintenance.
  let lost = 0;
  await page.route(/\/vantor\/api\//, route => route.abort().then(() => lost++));
  await lookAwayFor(page, '02:00');
  await expect.poll(() => lost).toBeGreaterThan(3);
  await page.clock.runFor(1000);
  await expect(page.getByText('Under Maintenance')).toHaveCount(0);
  await expect(button(page, 'Extend Slots')).toBeVisible();

  await page.unrouteAll();
  await lookAwayFor(page, '02:00');
  await expect(button(page, 'Extend Slots')).toHaveCount(0);
});

test('who comes back to a page that a newer build has replaced is asked once about each, and not while paying', async ({
  page,
  baseURL,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/packagesDetail');
  await button(page, 'Buy Hourly Pass').click();
  const payment = page.getByRole('dialog', { name: 'Test payment' });
  await expect(payment).toBeVisible();
  let build = 2;
  let looks = 0;
  await page.route(`${baseURL}/`, async route => {
    const served = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'text/html', body: served.replace(/index-\w+/, `index-${build}`) });
    looks++;
  });
  const question = page.getByText('Update available');
  const comeBack = async () => {
    await see(page, 'hidden');
    await see(page, 'visible');
  };
  const isNotAsked = async (look: number) => {
    await comeBack();
    await expect.poll(() => looks).toBe(look);
    await page.waitForTimeout(500);
    await expect(question).toHaveCount(0);
  };
  await isNotAsked(1);
  await payment.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL(/PaymentFailed/);
  await comeBack();
  await button(page, 'Later').click();
  await isNotAsked(3);
  build = 3;
  await comeBack();
  await expect(question).toBeVisible();
});

test('what stays open over midnight goes on to the new day', async ({ page, signIn, sandbox }) => {
  const now = new Date(Date.now() + 86_400_000).toISOString().replace(/T.*/, 'T23:58:00+05:30');
  await sandbox.post('clock', { now });
  await signIn('9000000001');
  await page.clock.install({ time: now });
  await openSlots(page, 'Baseline Padel Club');
  const tomorrow = (await day(page, 1).getAttribute('aria-label'))!;
  await expect(day(page, 0)).toBeChecked();
  await page.clock.fastForward('03:00');
  await expect(day(page, 0)).toHaveAccessibleName(tomorrow);
  await expect(day(page, 0)).toBeChecked();

  await page.clock.setSystemTime(now);
  await page.goto('/Matches');
  await button(page, 'Filter').click();
  const today = page.getByRole('radio', { name: /^Today/ });
  await today.click();
  await page.clock.fastForward('03:00');
  await expect(today).toHaveAccessibleName(tomorrow.replace(/^\w+/, 'Today'));
  await expect(day(page, 0)).toBeChecked(); // the one that was chosen
});

test('a tab that the operator hides goes after a while away, the open one once it is left, and no page with it', async ({
  page,
  signIn,
}) => {
  await signIn('9000000001');
  await page.clock.install();
  await page.goto('/feed');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await expect(tab('Events')).toBeVisible();

  const bottomTabShow = { home: true, chat: true, profile: true };
  await page.route(/config\/fe/, route => route.fulfill({ json: { data: { bottomTabShow } } }));
  await lookAwayFor(page, '02:00');
  await expect(tab('Events')).toHaveCount(0);
  await expect(tab('Feed').first()).toBeVisible();
  await tab('Play').click();
  await expect(tab('Feed')).toHaveCount(0);
  await page.goto('/feed');
  await expect(page.getByRole('heading', { name: 'Feed' })).toBeVisible();
  await expect(tab('Play')).toHaveAttribute('aria-selected', 'true');
});

test('a time that has passed since it was chosen is not booked', async ({ page, signIn, sandbox }) => {
  const morning = new Date(Date.now() + 86_400_000).toISOString().replace(/T.*/, 'T09:00:00+05:30');
  await sandbox.post('clock', { now: morning });
  await signIn('9000000001');
  await page.clock.install({ time: morning });
  await openSlots(page, 'Baseline Padel Club');
  await button(page, '10:00').click();
  await button(page, /^Court 2/).click();
  await button(page, 'Book Court').click();
  await expect(button(page, 'Confirm Booking')).toBeEnabled();
  await page.clock.fastForward('09:10:00');
  await expect(page.getByText('This time is over.')).toBeVisible();
  await expect(button(page, 'Confirm Booking')).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(button(page, '17:30, over')).toBeDisabled();
  await expect(button(page, 'Book Court')).toBeDisabled();
});

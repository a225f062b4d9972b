import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inBothVoices, inSecondVoice, test } from './quillo';
import { savedSession, savedUnder } from './session.mjs';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

interface Choice {
  club?: string;
  time?: string;
  court?: string;
  inDays?: number;
  isInList?: boolean; // the page shows the clubs already
}

// From the list of clubs to the checkout, for tomorrow unless told.
async function choose(
  page: Page,
  { club = 'Baseline Padel Club', time = '18:00', court = 'Court 1', inDays = 1, isInList }: Choice = {},
) {
  if (!isInList) await page.goto('/Play');
  await page.getByRole('button', { name: new RegExp(`^${club}`) }).click();
  await press(page, 'Book Court');
  await page
    .getByRole('radio', { name: /^\w{3} \d\d \w+$/ })
    .nth(inDays)
    .click();
  await press(page, time);
  await page.getByRole('button', { name: new RegExp(`^${court}`) }).click();
  await press(page, 'Book Court');
  await expect(page.getByRole('heading', { name: 'Booking Summary' })).toBeVisible();
}

const sheet = (page: Page) => page.getByRole('dialog', { name: 'Test payment' });
const confirmed = (page: Page) => page.getByText('Yay! Booking Confirmed');
const total = (page: Page, amount: string) =>
  expect(page.getByText(amount, { exact: true }).last()).toBeVisible();

test('a court is booked, paid once, listed and taken', inBothVoices, async ({ page, sandbox, signIn }) => {
  await signIn('9000000016');
  await choose(page);
  await total(page, '₹1180.00');
  await page.getByRole('button', { name: 'Confirm Booking' }).dblclick();
  await expect(sheet(page)).toContainText('₹1180.00');
  await press(page, 'Pay');
  await expect(confirmed(page)).toBeVisible();
  await press(page, 'Go To My Bookings');
  await page.getByRole('button', { name: /06:00pm - 07:00pm/ }).click();
  await total(page, '₹1180.00');
  await expect(page.getByText('Zoya (Host)')).toBeVisible(); // who has no last name
  expect(JSON.stringify(await sandbox.log('analytics'))).not.toContain('undefined');
  await expect
    .poll(() => sandbox.log('payments'))
    .toEqual([expect.objectContaining({ amount: 118000, captured: true, mobile: '9000000016' })]);
  expect(await sandbox.log('orders')).toHaveLength(1);

  await page.goto('/Play');
  await page.getByRole('button', { name: /^Baseline Padel Club/ }).click();
  await press(page, 'Book Court');
  await page
    .getByRole('radio', { name: /^\w{3} \d\d \w+$/ })
    .nth(1)
    .click();
  await press(page, '18:00');
  await expect(page.getByRole('button', { name: /^Court 2/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Court 1/ })).toHaveCount(0);
});

test('who comes back to a checkout that was paid meanwhile reads no price to pay', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000004');
  await choose(page);
  await press(page, 'Confirm Booking');
  await sandbox.post('faults', { method: 'PATCH', path: 'bookings/', delayMs: 2000 });
  await press(page, 'Pay');
  const data = { notificationFor: 'MATCH_DETAILS', matchId: seededId('match his own') };
  await sandbox.post('push', { mobile: '9000000004', title: 'Your match', data, opened: 'behind' });
  await expect(page.getByText('Your payment is confirmed.')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Go To My Bookings' })).toBeVisible();
  await expect(page.getByText(/^(To pay now|Total Payable to|APPLY)/)).toHaveCount(0);
});

test('on a small phone the court and its price are in sight, and then the booking', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn('9000000001');
  await choose(page);
  await expect(page.getByText('Court 1', { exact: true }).last()).toBeInViewport();
  await expect(page.getByText('To pay now').locator('..')).toHaveText('To pay now₹1180.00');
  await expect(page.getByText('To pay now')).toBeInViewport();
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await press(page, 'Go To My Bookings');
  await expect(page.getByRole('button', { name: /06:00pm - 07:00pm/ })).toBeInViewport({ ratio: 0.9 });
});

test(
  'coupon, coins and paying at the club make the price that is charged',
  inSecondVoice,
  async ({ page, sandbox, signIn }) => {
    await signIn('9000000001');
    await choose(page);
    const code = page.getByRole('textbox', { name: 'Coupon code' });
    await code.fill('NOTHING');
    await press(page, 'APPLY');
    await expect(page.getByText('This coupon code is not valid.')).toBeVisible();
    await code.fill('SAVE10');
    await press(page, 'APPLY');
    await expect(page.getByText('Coupon Applied Successfully')).toBeVisible();
    await total(page, '₹1062.00');

    await page.getByRole('switch', { name: 'Pay at Facility' }).click();
    await press(page, 'Cancel');
    await expect(code).toHaveValue('SAVE10');
    await page.getByRole('switch', { name: 'Pay at Facility' }).click();
    await press(page, 'OK');
    await expect(code).toHaveCount(0);
    await expect(page.getByText('₹590.00', { exact: true }).first()).toBeVisible();
    await page.getByRole('switch', { name: 'Pay at Facility' }).click();
    await total(page, '₹1180.00');

    // A price that is late is never another choice's.
    await sandbox.post('faults', { path: 'bookings/matchmaking', delayMs: 1500 });
    await page.getByRole('switch', { name: 'Pay by Quillo Coins' }).click();
    await expect(page.getByRole('progressbar', { name: 'The price is calculated' })).toBeVisible({
      timeout: 1000,
    });
    await expect(page.getByRole('button', { name: 'Confirm Booking' })).toBeDisabled();
    await code.fill('SAVE10');
    await press(page, 'APPLY');
    await expect(page.getByText('Paid Cash:')).toBeVisible();
    await total(page, '₹862.00');
    await press(page, 'Confirm Booking');
    await expect(sheet(page)).toContainText('₹862.00');
    await press(page, 'Pay');
    await expect(confirmed(page)).toBeVisible();
    expect(await sandbox.log('payments')).toEqual([expect.objectContaining({ amount: 86200 })]);
  },
);

test('a closed checkout leaves the order open, and paying it later books the court', async ({
  page,
  phone,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await choose(page);
  await press(page, 'Confirm Booking');
  await press(page, 'Close');
  await expect(page.getByText('Payment Failed')).toBeVisible();
  expect(await sandbox.log('payments')).toEqual([]);
  const list = await phone('9000000001', '/MyBookings');
  await list.getByRole('button', { name: /06:00pm - 07:00pm/ }).click();
  await expect(list.getByRole('heading', { name: 'Amount', exact: true })).toBeVisible();
  await press(page, 'Try Again');
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await expect(confirmed(page)).toBeVisible();
  expect(await sandbox.log('orders')).toHaveLength(1);
});

test('going back leads neither to a failed checkout nor to a paid one', async ({ page, signIn }) => {
  await signIn('9000000001');
  for (const [button, ending] of [
    ['Close', 'Payment Failed'],
    ['Pay', 'Yay! Booking Confirmed'],
  ] as const) {
    await choose(page);
    await press(page, 'Confirm Booking');
    await press(page, button);
    await expect(page.getByText(ending)).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL(/home$/);
    await expect(page.getByText('Book a court', { exact: true })).toBeVisible();
  }
});

test('a form that waits under a checkout holds nobody back there, and keeps its entries', async ({
  page,
  sandbox,
  signIn,
}) => {
  const name = page.getByRole('textbox', { name: 'Tournament Name' });
  await signIn('9000000001');
  await page.goto('/TournamentForm');
  await name.fill('Monsoon Cup');
  const data = { notificationFor: 'SIMPLE', redirectURL: 'Play' };
  await sandbox.post('push', { mobile: '9000000001', data, opened: 'behind' });
  await choose(page, { isInList: true });
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await expect(confirmed(page)).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/AllEvent$/);
  await press(page, 'Create Tournament');
  await expect(name).toHaveValue('Monsoon Cup');
});

test('"Payment Failed" covers no page that was chosen since, and holds nobody back', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await choose(page);
  await press(page, 'Confirm Booking');
  await expect(sheet(page)).toBeVisible();
  await sandbox.post('faults', { method: 'POST', path: 'bookings', delayMs: 2000 });
  await press(page, 'Close');
  await press(page, 'Back');
  await expect(page.getByText('The payment was not made.')).toBeVisible();
  await expect(page).toHaveURL(/CourtSlotBooking/);

  await choose(page);
  await press(page, 'Confirm Booking');
  await press(page, 'Close');
  await expect(page.getByText('Payment Failed')).toBeVisible();
  const data = { notificationFor: 'KnockOutHome', id: seededId('tournament Harvest Knockout') };
  await sandbox.post('push', { mobile: '9000000001', data, opened: 'behind' });
  await expect(page).toHaveURL(/KnockOutHome/);
  await expect(page.getByText('Harvest Knockout').first()).toBeVisible();
});

test('money that has arrived is never asked for again, also after a restart', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await choose(page);
  await sandbox.post('faults', { path: 'gateway/notice' });
  await sandbox.post('faults', { method: 'PATCH', path: 'bookings/', status: 500, times: 50 });
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await expect(page.getByRole('dialog', { name: 'Payment received' })).toBeVisible();
  await page.reload();
  await sandbox.endFaults();
  await expect(page.getByText('Your payment is confirmed.')).toBeVisible();
  await page.goto('/MyBookings');
  await expect(page.getByRole('button', { name: /06:00pm - 07:00pm/ })).toContainText('Success');
  await expect(page.getByText('Pending')).toHaveCount(0);
  await expect
    .poll(() => sandbox.log('payments'))
    .toEqual([expect.objectContaining({ amount: 118000, captured: true })]);
});

const withPass = { club: 'Jayanagar Sports House', court: 'Padel 1' };
const confirmButton = (page: Page) => page.getByRole('button', { name: 'Confirm Booking' });
const option = (page: Page, name: string) => page.getByRole('switch', { name });

test(
  'who has a pass is shown no cash price while it is late',
  inBothVoices,
  async ({ page, sandbox, signIn }) => {
    await signIn('9000000001');
    await sandbox.post('faults', { path: 'packages/list-user-facility', delayMs: 2000, times: 5 });
    await choose(page, withPass);
    await page.waitForTimeout(700);
    expect(await confirmButton(page).isDisabled()).toBe(true);
    expect(await page.getByText('Total:').count()).toBe(0);
    await expect(option(page, 'Redeem Hourly Pass')).toBeChecked();
    await press(page, 'Confirm Booking');
    await expect(confirmed(page)).toBeVisible();
    expect(await sandbox.log('orders')).toEqual([]);

    // No notice covers the tick that says the same.
    expect(await sandbox.log('pushes')).toEqual([expect.objectContaining({ title: 'Your court is booked' })]);
    expect(await page.getByText('Your court is booked').count()).toBe(0);
  },
);

test('plans that did not load are named beside the price, and can be asked for again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await sandbox.post('faults', { path: 'packages/list-user-facility', times: 5 });
  await sandbox.post('faults', { path: 'imemberships/list-user-facility', times: 5 });
  await choose(page, withPass);
  await expect(page.getByText('Your hourly passes and memberships did not load.')).toBeVisible();
  await total(page, '₹413.00');
  await expect(confirmButton(page)).toBeEnabled();
  await sandbox.endFaults();
  await press(page, 'Try Again');
  await expect(option(page, 'Redeem Hourly Pass')).toBeChecked();
  await expect(option(page, 'Individual Membership')).toBeVisible();
  await total(page, '₹0.00');
  await expect(page.getByText('did not load')).toHaveCount(0);
});

test('the ways to pay keep their places until the coins are known', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await sandbox.post('faults', { path: 'profile/profiles-internal', delayMs: 4000, times: 5 });
  await choose(page);
  await expect(page.getByRole('textbox', { name: 'Coupon code' })).toBeVisible();
  await total(page, '₹1180.00');
  expect(await page.getByRole('switch').count()).toBe(0);
  const below = async () => (await page.getByText('Total Payable to').boundingBox())?.y;
  const before = await below();
  await expect(option(page, 'Pay by Quillo Coins')).toBeVisible();
  expect(await below()).toBe(before);
});

test(
  'after a lost answer the confirmation shows what was paid',
  inSecondVoice,
  async ({ page, sandbox, signIn }) => {
    await signIn('9000000001');
    await choose(page);
    await option(page, 'Pay by Quillo Coins').click();
    await press(page, 'Confirm Booking');
    await expect(sheet(page)).toContainText('₹980.00');

    // The payment is made and this page hears nothing of it.
    await sandbox.post('faults', { path: 'gateway/orders', loseAnswer: true, times: 5 });
    await sandbox.post('faults', { path: 'bookings/v2/new-booking' });
    await press(page, 'Pay');
    await expect(sheet(page)).toContainText('No answer');
    await press(page, 'Close');
    await press(page, 'OK');
    await expect(page.getByText('₹980.00')).toHaveCount(0); // the coins are spent

    await press(page, 'Confirm Booking');
    await expect(confirmed(page)).toBeVisible();
    await expect(page.getByText('Paid Cash:').locator('..')).toContainText('980');
    await expect(page.getByText('Quillo Coins Used:').locator('..')).toContainText('200');
    expect(await sandbox.log('payments')).toEqual([expect.objectContaining({ amount: 98000 })]);
  },
);

test('a free booking whose answer is lost is confirmed, though its coupon is used up', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await choose(page);
  await page.getByRole('textbox', { name: 'Coupon code' }).fill('FREEGAME');
  await press(page, 'APPLY');
  await total(page, '₹0.00');
  await sandbox.post('faults', { path: 'bookings/v2/new-booking', loseAnswer: true });
  await press(page, 'Confirm Booking');
  await expect(confirmed(page)).toBeVisible();
  await expect(page.getByText('You have already used this coupon.')).toHaveCount(0);
});

test('two players want one court: only the first one is asked to pay', async ({
  page,
  browser,
  host,
  signIn,
}) => {
  await signIn('9000000004');
  await choose(page);

  const context = await browser.newContext({ baseURL: `http://${host}:8080` });
  const session = await savedSession(host, '9000000001');
  await context.addInitScript(([key, text]) => localStorage.setItem(key!, text!), [savedUnder, session]);
  const faster = await context.newPage();
  await choose(faster);
  await press(faster, 'Confirm Booking');
  await expect(sheet(faster)).toBeVisible();

  await press(page, 'Confirm Booking');
  await expect(page.getByText('Slot already being selected by another person.')).toBeVisible();
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Confirm Booking' })).toBeEnabled();
  await context.close();
});

test('a booking gains a player and half an hour', inBothVoices, async ({ page, sandbox, signIn, voice }) => {
  await signIn('9000000001');
  await page.goto('/MyBookings');
  await page.getByRole('button', { name: /07:00pm - 08:00pm/ }).click();
  await page.getByRole('button', { name: '+ Add Player' }).click();
  await page.getByLabel('Search Players').fill('priya');
  await page.getByRole('button', { name: /^Priya Nair/ }).click();
  await press(page, 'Add Player');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Priya Nair')).toBeVisible();
  await expect(page.getByText('Invited')).toBeVisible();

  await press(page, 'Extend Slots');
  await press(page, '20:00');
  await press(page, 'Extend');
  await total(page, '₹590.00');
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await expect(confirmed(page)).toBeVisible();

  await press(page, 'Go To My Bookings');
  await expect(page.getByRole('button', { name: /07:00pm - 08:30pm.*Extended/ })).toBeVisible();
  expect(await sandbox.log('payments')).toEqual([expect.objectContaining({ amount: 59000 })]);
  const asked = (await sandbox.log('requests')).filter(({ path }) => /v2\/extend\/court-/.test(String(path)));
  expect(asked).toHaveLength(voice === 'second' ? 1 : 0); // by its number, where it has one
});

test('a late cancellation names what comes back, and brings it', async ({ page, sandbox, signIn }) => {
  await signIn('9000000001');
  await choose(page, { inDays: 2 });
  await press(page, 'Confirm Booking');
  await press(page, 'Pay');
  await press(page, 'Go To My Bookings');
  await page.getByRole('button', { name: /06:00pm - 07:00pm/ }).click();

  // The free time ends while the page is open.
  const day = new Date(Date.now() + 48 * 3600_000 + 330 * 60_000).toISOString().slice(0, 10);
  await sandbox.post('clock', { now: `${day}T10:00:00+05:30` });
  await press(page, 'Cancel');
  await press(page, 'Yes');
  await expect(
    page.getByText('you will receive Rs. 708 (60%) of your booking amount as refund.'),
  ).toBeVisible();
  await press(page, 'Yes');
  await expect(page.getByText('Booking cancelled successfully and refund initiated')).toBeVisible();
  await expect(page.getByText('Refunded')).toBeVisible();
  expect(await sandbox.log('refunds')).toEqual([expect.objectContaining({ amount: 70800 })]);
});

test('the invoice of a played game is a PDF, and saves only a company that was typed', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto('/MyBookings');
  await page.getByRole('button', { name: /06:00pm - 07:30pm/ }).click();
  await press(page, 'Invoice');
  const saving = page.waitForEvent('download');
  await press(page, 'Download');
  const file = await saving;
  expect(file.suggestedFilename()).toMatch(/^Quillo_Invoice_\d\d_\d\d_\d{4}\.pdf$/);
  expect(
    readFileSync(await file.path())
      .subarray(0, 5)
      .toString(),
  ).toBe('%PDF-');
  await expect(page.getByText('Invoice downloaded successfully')).toBeVisible();

  await press(page, 'Invoice');
  await page.getByRole('radio', { name: /^Yes/ }).click();
  const fields = ['GST Number', 'Company Name', 'Street Address 1', 'Street Address 2', 'City', 'State'];
  for (const name of fields) await page.getByLabel(`${name}*`).fill('29ABCDE1234F1Z5');
  await page.getByLabel('Company Name*').fill('रैकेट क्लब');
  for (const company of ['typed', 'untouched']) {
    const again = page.waitForEvent('download');
    await press(page, 'Download');
    // What the PDF's own letters can't write is drawn: the page is one picture.
    expect(readFileSync(await (await again).path()).includes('/Width 2382')).toBe(true);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    const saves = (await sandbox.log('requests')).filter(({ path }) => /edit-user/.test(String(path)));
    expect(saves, company).toHaveLength(1);
    await press(page, 'Invoice');
  }
});

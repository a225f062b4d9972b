import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, test } from './quillo';
import { button, shown } from './screens';

const press = (page: Page, name: string | RegExp) => button(page, name).click();
const card = (page: Page, name: RegExp) => page.getByRole('radio', { name });
const sheet = (page: Page) => page.getByRole('dialog', { name: 'Test payment' });
const sees = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();

const baseline = seededId('club Baseline Padel Club');

async function chooseCourt(page: Page) {
  await page.goto(`/FacilityDetails/${baseline}`);
  await press(page, 'Book Court');
  await card(page, /^\w+ \d\d \w+/)
    .nth(2)
    .click();
  await press(page, /^18:00/);
  await press(page, /^Court 1/);
  await press(page, 'Book Court');
}

test('a pass is bought once, and its hours go with a booking and come back', async ({
  page,
  sandbox,
  signIn,
}) => {
  test.slow(); // a purchase, a booking and its cancellation
  await signIn('9000000004');
  await page.goto(`/FacilityDetails/${baseline}`);
  await press(page, 'View all: Hourly Passes');
  await press(page, 'View Details: Ten Hours');
  await expect(card(page, /quarterly/i)).toBeChecked();

  // The first plan has more to say than the others: the cards stay where they are.
  await card(page, /45 Days/).scrollIntoViewIfNeeded();
  const place = await card(page, /45 Days/).boundingBox();
  await card(page, /monthly/i).click();
  await expect(page.getByRole('heading', { name: 'weekday mornings Pass' })).toBeVisible();
  expect((await card(page, /45 Days/).boundingBox())?.y).toBe(place?.y);

  await card(page, /45 Days/).click();
  await button(page, 'Buy Hourly Pass').dblclick();
  await press(page, 'Close');
  await press(page, 'Try Again');
  await expect(card(page, /45 Days/)).toBeChecked();
  await press(page, 'Buy Hourly Pass');
  await expect(sheet(page)).toContainText('₹6750.00');
  await press(page, 'Pay');
  await sees(page, 'Yay! Hourly Pass Confirmed');
  const [order, ...others] = await sandbox.log('orders');
  expect(others).toEqual([]);
  await sees(page, `Your Hourly Pass ID is ${order?.order_id}`);
  for (const amount of ['₹5720.34', '₹1029.66', '₹6750.00']) await sees(page, amount);

  await press(page, 'Go To Hourly Passes');
  await press(page, /Long Weekends/);
  await sees(page, 'Available 12 hrs');
  const ofPass = page.url();

  await chooseCourt(page);
  await expect(page.getByRole('switch', { name: 'Redeem Hourly Pass' })).toBeChecked();
  await press(page, 'Confirm Booking');
  await sees(page, 'Yay! Booking Confirmed');
  await page.goto(ofPass);
  await sees(page, 'Available 11 hrs');

  await page.goto('/MyBookings');
  await press(page, /06:00pm - 07:00pm/);
  await press(page, /^Cancel/);
  await page.getByRole('dialog').getByRole('button').first().click();
  await expect(button(page, 'Reschedule')).toHaveCount(0);
  await page.goto(ofPass);
  await sees(page, 'Available 12 hrs');
  await page.setViewportSize({ width: 360, height: 640 });
  await expect(page.getByText('Available 12 hrs')).toBeInViewport({ ratio: 1 });
  await press(page, 'View History');
  await expect(page.getByText(/^[+-] \d+ hrs$/)).toHaveText(['+ 1 hrs', '- 1 hrs', '+ 12 hrs']);
  expect(await sandbox.log('payments')).toEqual([
    expect.objectContaining({ amount: 6750_00, captured: true }),
  ]);
});

test('a membership whose record fails for a while is paid once, also over a restart', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto(`/MembershipDetails/${baseline}`);
  await expect(page.getByRole('radio')).toHaveText([
    /^CurrentOne Month/,
    /^BuyOne Season/,
    /^BuyThe Whole Year/,
  ]);
  await sandbox.post('faults', { path: 'gateway/notice' });
  await sandbox.post('faults', { path: 'memberships/membership-purchase-payment-return', times: 100 });
  const buySeason = async () => {
    await card(page, /One Season/).click();
    await press(page, 'Buy Membership');
  };
  await buySeason();
  await press(page, 'Pay');
  await sees(page, 'Payment received');

  await page.reload();
  await buySeason();
  await sees(page, 'Payment received');
  await sandbox.endFaults();
  await expect(shown(page, /^Your Membership ID is #[\dA-F]{10}$/)).toBeVisible({ timeout: 20_000 });
  expect(await sandbox.log('payments')).toEqual([
    expect.objectContaining({ amount: 6900_00, captured: true }),
  ]);

  await page.reload(); // nothing is left of the confirmation
  await press(page, /One Season/);
  await sees(page, /^[01]\/90 Days$/);
  await page.goto(`/MembershipDetails/${baseline}`);
  await expect(page.getByRole('radio')).toHaveText([/^Buy/, /^CurrentOne Season/, /^Buy/]);
});

test('who goes elsewhere before a payment is recorded hears there that it worked, and stays', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000004');
  await page.goto(`/MembershipDetails/${baseline}`);
  await sandbox.post('faults', { path: 'memberships/membership-purchase-payment-return', delayMs: 3000 });
  await press(page, 'Buy Membership');
  await press(page, 'Pay');
  await page.getByRole('tab', { name: 'Chat' }).click();
  await sees(page, 'Your payment is confirmed.');
  await expect(page).toHaveURL(/ChatList/);
});

test('only what has loaded for the chosen club can be bought, and no pass beside a usable one', async ({
  page,
  sandbox,
  signIn,
}) => {
  const chooseClub = async (name: RegExp) => {
    await press(page, /^Club: /);
    await card(page, name).click();
  };
  await signIn('9000000001');
  await page.goto('/packagesDetail');
  await expect(card(page, /45 Days/)).toBeVisible();

  await sandbox.post('faults', { path: 'packages/filter-app' });
  await chooseClub(/Whitefield/);
  await sees(page, 'The hourly passes did not load');
  await expect(card(page, /45 Days/)).toHaveCount(0);
  await expect(button(page, 'Buy Hourly Pass')).toHaveCount(0);
  await press(page, 'Try Again');
  await card(page, /₹2400/).click();
  const asked = async () =>
    (await sandbox.log('requests')).filter(({ path }) => String(path).startsWith('packages/list-user'))
      .length;
  const before = await asked();
  await press(page, 'Buy Hourly Pass');
  await sees(page, 'This pass is no longer on sale.');
  await expect.poll(asked).toBeGreaterThan(before); // a refusal asks again for all that is in view

  // There a used-up pass is listed before the usable one.
  await sandbox.post('faults', { path: 'packages/list-user-facility' });
  await chooseClub(/Jayanagar/);
  await sees(page, 'Your passes at this club did not load.');
  await press(page, 'Try Again');
  await sees(page, 'Package active for this facility!!');
  await expect(button(page, 'Buy Hourly Pass')).toBeDisabled();
  expect(await sandbox.log('orders')).toEqual([]);
});

test('a price from an earlier look can not be bought', async ({ page, sandbox, signIn }) => {
  await signIn('9000000004');
  await page.goto(`/MembershipList/${baseline}`);
  await expect(button(page, 'View Details: One Season')).toBeVisible();
  await sandbox.post('faults', { path: 'membership/filter' });
  await press(page, 'View Details: One Season');
  await sees(page, 'The present prices did not load.');
  await expect(button(page, 'Buy Membership')).toHaveCount(0);
  await press(page, 'Try Again');
  await press(page, 'Buy Membership');
  await expect(sheet(page)).toContainText('₹6900.00');
});

test('the coin history adds up over its pages, also while an order waits', async ({
  page,
  sandbox,
  signIn,
}) => {
  await page.setViewportSize({ width: 390, height: 4400 }); // all rows at once
  await signIn('9000000001');
  await chooseCourt(page);
  await page.getByRole('switch', { name: 'Pay by Quillo Coins' }).click();
  await sees(page, '₹980.00');
  await press(page, 'Confirm Booking');
  await expect(sheet(page)).toBeVisible();

  await sandbox.post('faults', { path: 'profile/quillocoins-txn-history' });
  await page.goto('/home');
  await press(page, 'Coins');
  await sees(page, 'Your transactions did not load');
  await expect(shown(page, 'Bal:')).toHaveCount(0);
  await press(page, 'Try Again');
  await sees(page, 'Welcome Gift');

  const numbers = async (text: RegExp) =>
    (await shown(page, text).allTextContents()).map(words => Number(words.replace('Bal: ', '')));
  const [present, ...balances] = await numbers(/^Bal: \d+$/);
  expect([present, balances[0], balances.length]).toEqual([200, 200, 46]);
  expect(await numbers(/^[+-]\d+$/)).toEqual(balances.map((coins, at) => coins - (balances[at + 1] ?? 0)));
  expect(JSON.stringify(await sandbox.log('analytics'))).not.toContain('"QuilloCoins":0');
});

test('on the narrowest phone no price is cut', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await signIn('9000000001');
  await page.goto(`/MembershipDetails/${baseline}`);
  const prices = shown(page, /^₹\d+\/-$/);
  await expect(prices).toHaveText(['₹2500/-', '₹6900/-', '₹19200/-']);
  const cut = await prices.evaluateAll(all => all.filter(one => one.scrollWidth > one.clientWidth).length);
  expect(cut).toBe(0);
});

test('a friend signs up with the shared code, and the reward stands on top', async ({
  page,
  browser,
  baseURL,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await sandbox.post('faults', { method: 'POST', path: 'profile', times: 100 });
  await page.goto('/referral/somebody');
  await sees(page, 'Your referral code did not load');
  await expect(button(page, 'Share Link')).toBeDisabled();
  await sandbox.endFaults();
  await press(page, 'Try Again');
  await sees(page, 'You will get 50 quillocoins when your friend joins Quillo app');
  await press(page, 'Share Link');
  await press(page, 'More');
  await expect.poll(async () => JSON.stringify(await sandbox.log('shares'))).toContain('/rf/ROH001');

  const friend = await browser.newPage({ baseURL, viewport: page.viewportSize() });
  await friend.goto('/referral/ROH001');
  await press(friend, 'Skip');
  await friend.getByPlaceholder('Enter Phone number').fill('9845012345');
  await press(friend, 'Continue');
  await friend.getByRole('textbox', { name: 'Code' }).fill('123456');
  await press(friend, 'Continue');
  const person = {
    'First Name*': 'Asha',
    'Last Name*': 'Menon',
    'Email*': 'asha@quillo.example',
    'Pincode*': '560038',
  };
  for (const [label, text] of Object.entries(person)) await friend.getByLabel(label).fill(text);
  await card(friend, /Female/).click();
  await press(friend, 'Continue');
  await expect(friend.getByRole('heading', { name: 'Play' })).toBeVisible();
  await friend.close();

  await page.goto('/quillocoins');
  await expect(shown(page, /^Bal: /).first()).toHaveText('Bal: 250');
  await expect(shown(page, /^[+-]\d+$/).first()).toHaveText('+50');
});

/*
 * Takes players through finding events, entering them alone or with a partner, paying, and
 * changing partners afterwards. Screens are driven through the small helpers below, prices are
 * compared as shown text, and the sandbox's logs of orders, payments and requests tell whether
 * something was charged or sent twice. Further people get a page of their own with a stored
 * session, so an invitation sent on one phone can be answered on another. Faults are posted before
 * the step they are to hit, and the order of those lines is part of the test.
 */
import type { Browser, Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inBothVoices, inSecondVoice, test } from './quillo';
import { button, shown } from './screens';
import { savedSession, savedUnder } from './session.mjs';

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const sheet = (page: Page) => page.getByRole('dialog', { name: 'Test payment' });
/**
 * Goes from the label to its parent, so the text holds label and amount run together, as in "To
 * pay now₹566.40".
 */
const due = (page: Page) => page.getByText('To pay now').locator('..');
const openEvent = (page: Page, name: string) => page.goto(`/EventDetails/${seededId(`event ${name}`)}`);

/**
 * browser.newPage() makes a context of its own, so this session doesn't overwrite that of the main
 * page. The init script stores it before the app's scripts run and does so again on later loads.
 * Key and text are passed as an argument because the function runs in the page and can't see
 * variables from here. The tests close these pages themselves.
 */
async function phoneOf(browser: Browser, host: string, mobile: string) {
  const page = await browser.newPage();
  const session = [savedUnder, await savedSession(host, mobile)];
  await page.addInitScript(([key, text]) => localStorage.setItem(key!, text!), session);
  return page;
}

/**
 * The name becomes the start of a pattern, so a button that goes on after the name still matches;
 * a name with special pattern characters would need escaping. The last argument is for choosers
 * whose button isn't called "Save".
 */
async function pick(page: Page, name: string, done = 'Save') {
  await press(page, new RegExp(`^${name}`));
  await press(page, done);
}

async function goSolo(page: Page) {
  await page.getByRole('checkbox', { name: /solo player/ }).click();
  await press(page, 'I Agree');
}

async function applyCoupon(page: Page, code: string) {
  await page.getByRole('textbox', { name: 'Coupon code' }).fill(code);
  await press(page, 'APPLY');
}

async function openEntry(page: Page, event: string) {
  await page.goto('/myEvents');
  await press(page, event);
}

test('events are found by tab, search and filter, and the latest choice wins', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Events' }).click();
  await see(page, 'Garden City Knockout');

  // The next list request is that of Corporate, and it is held for 1.5 seconds. Its answer comes
  // after History has been chosen and must not replace the list of History.
  await sandbox.post('faults', { method: 'GET', path: 'tournament-v2', delayMs: 1500 });
  await page.getByRole('tab', { name: 'Corporate' }).click();
  await page.getByRole('tab', { name: 'History' }).click();
  await see(page, 'Spring Shield');
  await page.getByRole('searchbox', { name: 'Search event name' }).fill('marina ');
  await see(page, 'Marina Summer Smash');
  await expect(shown(page, /Spring Shield|Tech Park Cup/)).toHaveCount(0);

  await press(page, 'Filter');
  await press(page, 'Apply');
  await see(page, 'Please select any one category');
  await page.getByRole('checkbox', { name: 'Padel' }).click();
  await press(page, 'Apply');
  await see(page, 'No Events Available');
});

test('what is chosen among the events outlives a look at one, and ends with the visit', async ({
  page,
  signIn,
}) => {
  // A locator is looked up anew at each use, so this one goes on working after the screen was left
  // and opened again.
  const search = page.getByRole('searchbox', { name: 'Search event name' });
  await signIn('9000000001');
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Events' }).click();
  await page.getByRole('tab', { name: 'History' }).click();
  await search.fill('spring');
  await press(page, 'Spring Shield');
  await see(page, 'Registration');
  await press(page, 'Back');
  await see(page, 'Spring Shield');
  await expect(page.getByRole('tab', { name: 'History' })).toHaveAttribute('aria-selected', 'true');
  await expect(search).toHaveValue('spring');

  await page.getByRole('tab', { name: 'Play' }).click();
  // Coming in through "View all" is a new visit, so the search text from before must be gone,
  // whereas Back from an event had to keep it.
  await press(page, 'View all: Events');
  await see(page, 'Garden City Knockout');
  await expect(search).toHaveValue('');
});

test('a partner declines, another accepts', async ({ page, browser, host, sandbox, signIn }) => {
  test.slow(); // three phones
  await signIn('9000000001');
  await openEvent(page, 'Pickle and Pancakes');
  await press(page, 'Register Now - 354 INR');
  await see(page, '₹354.00');
  await press(page, 'Confirm and Pay');
  await see(page, 'Please select a player or go solo.');
  await press(page, '+ Add Player');
  await pick(page, 'Vikram Shetty');
  await applyCoupon(page, 'EVENT20');
  // Two places at ₹354.00 make ₹708.00; the coupon takes 20 percent, ₹141.60, and leaves ₹566.40.
  await see(page, '₹566.40');
  await expect(due(page)).toHaveText('To pay now₹566.40');
  // Holds the creation of the entry for 1.5 seconds, in which both the second click and the
  // attempt to remove the partner take place.
  await sandbox.post('faults', { method: 'POST', path: 'UTRegistration/create', delayMs: 1500 });
  await button(page, 'Confirm and Pay').dblclick();
  // Forcing skips Playwright's wait for a button that can be clicked, so the click is tried even
  // if the button is disabled by now. The sheet must still ask for the amount for two.
  await button(page, 'REMOVE').click({ force: true }); // too late: the order is on its way
  await expect(sheet(page)).toContainText('₹566.40');
  // Asks for presence in the page, not visibility, as the payment sheet is open over it.
  await expect(page.getByText('-₹141.60')).toBeAttached();
  await press(page, 'Pay');
  await see(page, 'Booking Confirmed.');
  await see(page, /^Invited$/);

  const vikram = await phoneOf(browser, host, '9000000003');
  await vikram.goto('/Notifications');
  await press(vikram, /^Reject/);
  await see(vikram, 'Invitation Rejected.');

  // The declined place comes back to the one who invited, and a new partner is added from that
  // notification without another payment.
  await page.goto('/Notifications');
  await press(page, /^Add Player/);
  await press(page, '+ Add Player');
  await pick(page, 'Arjun Rao');
  await expect(page).toHaveURL(/myEvents/);

  const arjun = await phoneOf(browser, host, '9000000005');
  await arjun.goto('/Notifications');
  await press(arjun, /^View Details/);
  await see(arjun, 'You are invited by Rohan Mehta to play');
  await press(arjun, 'Accept');
  await see(arjun, 'Thanks for Accepting the Match Request');
  await openEvent(arjun, 'Pickle and Pancakes');
  await see(arjun, 'Already Registered');

  await openEntry(page, 'Pickle and Pancakes');
  await see(page, 'Arjun Rao');
  await see(page, '₹566.40');
  await expect(shown(page, /^Invited$/)).toHaveCount(0);
  // The underscore separates rupees from paise: 566_40 is the number 56640. A list with exactly
  // one payment shows that the change of partner charged nothing more.
  expect(await sandbox.log('payments')).toEqual([
    expect.objectContaining({ amount: 566_40, captured: true }),
  ]);
  await Promise.all([vikram.close(), arjun.close()]);
});

test(
  'a free event is entered without a payment, once, though its answer is lost',
  inSecondVoice,
  async ({ page, sandbox, signIn }) => {
    await signIn('9000000004');
    await openEvent(page, 'First Serve Morning');
    await press(page, 'Register For Free');
    await goSolo(page);
    // The entry is stored but the app doesn't hear of it. It has to find out by itself, and the
    // list below must hold the event once.
    await sandbox.post('faults', { method: 'POST', path: 'UTRegistration/free-event', loseAnswer: true });
    await press(page, 'Confirm and Pay');
    await press(page, 'Go To My Events');
    await expect(button(page, 'First Serve Morning')).toHaveCount(1);
    expect(await sandbox.log('orders')).toEqual([]);
    await press(page, 'First Serve Morning');
    await see(page, 'Success');
    await see(page, 'Amount Paid');
  },
);

test('nothing is offered or entered on what did not load', async ({ page, sandbox, signIn }) => {
  await signIn('9000000004');
  // Has to be set before the event opens, since the screen asks for the registration while it
  // loads. An unknown registration is reported, not taken for "not registered".
  await sandbox.post('faults', {
    method: 'POST',
    path: 'UTRegistration/user-tournament-filter',
    status: 500,
  });
  await openEvent(page, 'Pickle and Pancakes');
  await see(page, 'We could not see whether you are registered.');
  // Set before the retry, so the price is already failing when the booking screen first asks for
  // it.
  await sandbox.post('faults', { method: 'POST', path: 'UTRegistration/utr-calculations', status: 500 });
  await press(page, 'Try Again');
  await press(page, /^Register Now/);
  await see(page, 'The price did not load');
  await expect(due(page)).toHaveText('To pay nowdid not load');
  await goSolo(page);
  // Even with the player settled, nothing can be confirmed while the price is unknown.
  await expect(button(page, 'Confirm and Pay')).toBeDisabled();
  await press(page, 'Try Again');

  await applyCoupon(page, 'FREEENTRY');
  // The coupon takes the whole ₹354.00, so nothing is left to pay. The entry is confirmed and no
  // order is opened for it.
  await see(page, '-₹354.00');
  await press(page, 'Confirm and Pay');
  await see(page, 'Booking Confirmed.');
  expect(await sandbox.log('orders')).toEqual([]);
});

test(
  'without a connection the price stays; a closed checkout, then paid, with a partner invited by phone',
  inBothVoices,
  async ({ page, phone, sandbox, signIn }) => {
    await signIn('9000000004');
    await openEvent(page, 'Pickle and Pancakes');
    await press(page, /^Register Now/);
    await press(page, 'Invite Partner');
    await page.getByRole('textbox', { name: 'Full Name' }).fill('Zoya Khan');
    // This is the number of the signed-in player, which must be refused as a partner's.
    await page.getByRole('textbox', { name: 'Phone Number' }).fill('9000000004');
    await press(page, 'Continue');
    await see(page, 'You can not be your own partner.');
    await page.getByRole('textbox', { name: 'Phone Number' }).fill('9845012345');
    await press(page, 'Continue');
    await see(page, 'will be notified');
    await press(page, 'Continue');
    await expect(due(page)).toHaveText('To pay now₹708.00');

    // Cuts off the whole context of the page. The price already shown must stay, and the button
    // must remain usable for another try.
    await page.context().setOffline(true);
    await press(page, 'Confirm and Pay');
    await see(page, 'Internet connection is unavailable.');
    await expect(button(page, 'Confirm and Pay')).toBeEnabled();
    await expect(due(page)).toHaveText('To pay now₹708.00');
    await page.context().setOffline(false);

    await press(page, 'Confirm and Pay');
    await sheet(page).getByRole('button', { name: 'Close' }).click();
    await see(page, 'Payment Failed');
    // A second phone of the same player looks at the entry while it is unpaid: it is listed, but
    // shows neither a partner as invited nor an amount as paid.
    const unpaid = await phone('9000000004', '/myEvents');
    await press(unpaid, 'Pickle and Pancakes');
    await see(unpaid, 'Amount');
    await expect(shown(unpaid, /^(Invited|Amount Paid)$/)).toHaveCount(0);
    await press(page, 'Try Again');
    await see(page, 'Zoya Khan');
    // Makes the update that follows the payment fail once; the confirmation and the partner must
    // appear all the same.
    await sandbox.post('faults', { method: 'PUT', path: 'UTRegistration/edit-by-id', status: 500 });
    await press(page, 'Confirm and Pay');
    await press(page, 'Pay');
    await see(page, 'Booking Confirmed.');
    await see(page, 'Zoya Khan');
    // The checkout was opened twice, once closed and once paid, yet one order of ₹708.00 exists,
    // so the second try must use the first one's order.
    expect(await sandbox.log('orders')).toEqual([expect.objectContaining({ amount: 708_00 })]);

    // Going back from the confirmation must lead neither to the booking nor to the confirmation
    // again, where a paid entry could be started anew.
    await page.goBack();
    await expect(page).not.toHaveURL(/Event(Booking|Confirmation)/);

    await openEntry(page, 'Pickle and Pancakes');
    await press(page, 'Edit the players');
    await press(page, 'Remove Zoya Khan');
    await see(page, '+ Add Player');
  },
);

test('who has paid is registered, also before the services know', async ({ page, sandbox, signIn }) => {
  await signIn('9000000004');
  await openEvent(page, 'Pickle and Pancakes');
  await press(page, /^Register Now/);
  await goSolo(page);
  // With this and the next fault, neither the gateway's notice nor the app's own update tells the
  // services of the payment. Nine failures also cover repeated updates, so "Already Registered"
  // has to rest on what the phone knows.
  await sandbox.post('faults', { method: 'POST', path: 'gateway/notice' });
  await sandbox.post('faults', { method: 'PUT', path: 'UTRegistration/edit-by-id', status: 500, times: 9 });
  await press(page, 'Confirm and Pay');
  await press(page, 'Pay');
  await press(page, 'Continue in the app');
  await openEvent(page, 'Pickle and Pancakes');
  await see(page, 'Already Registered');
  await page.goto(`/EventBooking/${seededId('event Pickle and Pancakes')}`);
  await see(page, 'You are already registered.');
  await expect(shown(page, /^(Amount Payable to|APPLY|To pay now)/)).toHaveCount(0);
});

test('a package covers three categories, and the fourth is left', async ({ page, sandbox, signIn }) => {
  await signIn('9000000004');
  await openEvent(page, 'Bengaluru Padel Open');
  await press(page, 'Register Now');
  await press(page, /^Category/);
  await page.getByRole('radio', { name: 'Open Doubles' }).click();
  await applyCoupon(page, 'EVENT500');
  await page.getByRole('radio', { name: /Any three/ }).click();
  await see(page, '₹3040.00');
  await press(page, 'Confirm and Pay');
  // The package covers three categories and one is chosen, so 3 - 1 = 2 are missing.
  await see(page, 'Please select 2 more free category');
  await press(page, 'Add More Categories');
  await press(page, 'Add Late Night Doubles');
  await press(page, 'Add Mixed Doubles');
  await press(page, '+ Add Player');
  await pick(page, 'Ananya Iyer');
  await press(page, 'Confirm and Pay');
  await press(page, 'Pay');
  await see(page, 'Selected Package');
  expect(await sandbox.log('payments')).toEqual([expect.objectContaining({ amount: 3040_00 })]);

  await openEvent(page, 'Bengaluru Padel Open');
  await press(page, 'Register In More Category');
  await press(page, /^Category/);
  // A list of texts must match in number and order, so this proves that a single category is left
  // of the four. The click below can then do without a name.
  await expect(page.getByRole('radio')).toHaveText(['Open Singles']);
  await page.getByRole('radio').click();
  await press(page, 'Confirm and Pay');
  await press(page, 'Pay');
  await see(page, 'Main Category');

  await page.goto(`/EventCheckout/${seededId('event Bengaluru Padel Open')}`);
  await see(page, 'You are already registered.');
  await expect(shown(page, 'Choose Category')).toHaveCount(0);
});

test('the host change is sent once and read; the new host can find another partner', async ({
  page,
  browser,
  host,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn('9000000001');
  await page.goto('/');
  await press(page, /^My Events/);
  await press(page, 'Sunday Ladder');
  await press(page, 'Edit the players');
  // The host change is made by a GET, so the fault names that method, and the log is later
  // filtered by path and not by method.
  await sandbox.post('faults', { method: 'GET', path: 'UTRegistration/host-change', status: 500 });
  await press(page, 'Make Priya Nair the host');
  await press(page, 'I Agree');
  await see(page, 'This went wrong on purpose.');
  await press(page, 'Make Priya Nair the host');
  await button(page, 'I Agree').dblclick();
  await expect(page).toHaveURL(/myEvents/);
  // Waiting for another entry first shows that the list has loaded; on an empty screen the check
  // for the missing one would pass too early.
  await see(page, 'Kitchen Line Open');
  await expect(shown(page, 'Sunday Ladder')).toHaveCount(0);
  const changes = (await sandbox.log('requests')).filter(({ path }) => String(path).includes('host-change'));
  // The first attempt failed and the double click sent one request, not two.
  expect(changes.map(({ status }) => status)).toEqual([500, 200]);

  const priya = await phoneOf(browser, host, '9000000004');
  await priya.goto('/Notifications');
  await press(priya, /^Go to My Event/);
  await press(priya, 'Sunday Ladder');
  await see(priya, '+ Add Player');
  await priya.close();
});

test('two who entered alone pair up and part; a partner withdraws', async ({
  page,
  browser,
  host,
  signIn,
}) => {
  test.slow();
  await signIn('9000000004');
  await openEntry(page, 'Sunday Ladder');
  await press(page, 'Edit the players');
  await press(page, 'Withdraw as partner');
  await expect(page).toHaveURL(/myEvents/);
  await see(page, 'Tech Park Cup');
  await expect(shown(page, 'Sunday Ladder')).toHaveCount(0);

  const rohan = await phoneOf(browser, host, '9000000001');
  await openEntry(rohan, 'Tech Park Cup');
  await press(rohan, 'PAIR');
  await pick(rohan, 'Priya Nair');
  await expect(rohan).toHaveURL(/myEvents/);
  await page.goto('/Notifications');
  await press(page, /^Accept/);
  await see(page, 'You are successfully paired up!');

  // Rohan's list is still open from before the acceptance, so opening the entry from there has to
  // show him as paired.
  await press(rohan, 'Tech Park Cup');
  await press(rohan, 'Edit the players');
  await press(rohan, 'UNPAIR');
  await expect(rohan).toHaveURL(/myEvents/);
  await openEntry(page, 'Tech Park Cup');
  await expect(button(page, 'PAIR')).toBeVisible();
  await rohan.close();
});

test("a tournament's category is entered with a partner, and can't be paid again", async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/AllEvent');
  await press(page, 'Garden City Knockout');
  await press(page, 'Register');
  // Stands in for the coupon's real answer during two checks. With ₹1180.00 as the full price, 20
  // percent off gives ₹944.00; the sandbox's own answer then brings ₹1062.00, which is 10 percent
  // off. The change must be told before money is taken.
  const body = { result: { coupon_name: 'SAVE10', coupon_type: 'Booking', percentage: 20 } };
  await sandbox.post('faults', { path: 'coupons/full-filter', status: 200, body, times: 2 }); // what it gave until now
  const check = page.waitForRequest(/coupons\/full-filter/);
  await applyCoupon(page, 'SAVE10');
  expect((await check).postDataJSON()).toMatchObject({ facility_id: seededId('club Baseline Padel Club') });
  await see(page, '₹944.00');
  await press(page, 'Pay');
  await see(page, 'Add your partner');
  await press(page, 'Add Player');
  // Rohan Mehta is the signed-in player himself, so he already counts as part of the team and is
  // refused.
  await pick(page, 'Rohan Mehta', 'Add');
  await see(page, 'Player already exists');
  await pick(page, 'Priya Nair', 'Add');
  await press(page, 'Pay');
  await see(page, 'The price has changed.');
  await see(page, '₹1062.00');
  await press(page, 'Pay');
  // The button is looked for inside the sheet, because the screen behind has a "Pay" of its own.
  await sheet(page).getByRole('button', { name: 'Pay', exact: true }).click();
  await see(page, 'Tournament Successfully!!');
  await press(page, 'Close');
  await expect(shown(page, /^(Total Payable to|APPLY|REMOVE|Pay$)/)).toHaveCount(0);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'View Tournament Details');
  await expect(page).toHaveURL(/KnockOutHome/);
  expect(await sandbox.log('payments')).toEqual([
    expect.objectContaining({ amount: 1062_00, captured: true }),
  ]);
});

test("a tournament's fee that is paid counts as an entry until it goes back; who may not enter pays none", async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  const headers = { 'access-control-allow-origin': '*' };
  // The handler below reads this variable at each request, so assigning a new record later changes
  // the answer without another route.
  let record = { status: 500, headers, json: {} };
  await page.route(/update-user-registration/, route => route.fulfill(record));
  await sandbox.post('faults', { path: 'gateway/notice' });
  await page.goto('/AllEvent');
  await press(page, 'Garden City Knockout');
  await page.getByRole('radio', { name: /^Open Single/ }).click();
  await press(page, 'Register');
  await press(page, 'Pay');
  await sheet(page).getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, 'Continue in the app');
  await page.getByRole('tab', { name: 'Events' }).click();
  await press(page, 'Garden City Knockout');
  await see(page, 'Registered');
  await expect(button(page, 'Register')).toHaveCount(0);

  // Until now the registration failed with status 500, which leaves the paid fee counting as an
  // entry. This answer says that the money went back, so the entry must end and "Register" return.
  record = { status: 409, headers, json: { code: 'PAYMENT_REFUNDED' } };
  await expect(page.getByText('Payment refunded')).toBeVisible({ timeout: 30_000 }); // it is told again ever more rarely
  await press(page, 'OK');
  await press(page, 'Register');
  await expect(button(page, 'Pay')).toBeEnabled();
  // Changes the sandbox's real answer instead of inventing one. The pattern wants a path that ends
  // in a 24-character id, so lists are left alone. The screen was loaded before this, hence it
  // still offers "Pay" until the refusal below makes it find out.
  await page.route(/tournament-v2\/\w{24}$/, async route => {
    const response = await route.fetch();
    const text = (await response.text()).replaceAll('"is_eligible":true', '"is_eligible":false');
    await route.fulfill({ response, body: text });
  });
  await sandbox.post('faults', { path: 'tournament-v2/register-player', status: 403 });
  await press(page, 'Pay');
  await see(page, 'Not Eligible');
  await expect(button(page, 'Pay')).toHaveCount(0);
});

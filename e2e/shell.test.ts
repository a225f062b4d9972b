import type { Route } from '@playwright/test';

import { expect, test } from './quillo';
import { screens, shown } from './screens';
import { savedSession, savedUnder } from './session.mjs';

test('a signed-in user starts inside, stays in after a restart, and leaves nothing behind', async ({
  page,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();

  await page.goto('/Accounts');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Logout Account' }).click();
  await expect(page.getByText('Login', { exact: true })).toBeVisible();
  const saved = await page.evaluate(key => localStorage.getItem(key), savedUnder);
  expect(JSON.parse(saved!)).toMatchObject({
    AuthReducer: { accessToken: '' },
    UserInfo: { user: null, privateChats: [], publicGroups: [] },
  });
});

test('a session that the services have ended leads to the login, and pushes stop', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto('/Accounts');
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();
  const pushAddress = () => page.evaluate(() => localStorage.getItem('mmkv.default\\pushToken'));
  await expect.poll(pushAddress).toBeTruthy();
  const before = await pushAddress();

  await sandbox.post('expire', { mobile: '9000000001' });
  await page.reload();
  await expect(page.getByText('Login', { exact: true })).toBeVisible();
  await expect.poll(pushAddress).not.toBe(before); // the old one would still be the user's

  await sandbox.post('push', { mobile: '9000000001', title: 'Not for you', body: 'any more', data: {} });
  await page.waitForTimeout(1000); // long enough for one that does arrive
  await expect(page.getByText('Not for you')).toHaveCount(0);
});

test('pushes: shown and counted in front, opened once from behind and from closed', async ({
  page,
  signIn,
  sandbox,
}) => {
  const push = (data: object, opened?: string) =>
    sandbox.post('push', {
      mobile: '9000000001',
      title: 'Court 2 is free',
      body: 'Tonight at 8',
      data,
      opened,
    });
  const clicks = async () =>
    (await sandbox.log('requests')).filter(({ path }) => String(path).includes('click-count')).length;

  await signIn('9000000001');
  await page.goto('/home');
  await expect
    .poll(async () =>
      (await sandbox.log('requests')).some(({ path }) => String(path).includes('pushnotification-token')),
    )
    .toBe(true);

  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p1' });
  await expect(page.getByText('Court 2 is free')).toBeVisible();
  await expect.poll(clicks).toBe(1);
  await expect(page).toHaveURL(/home/);

  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p2' }, 'behind');
  await expect(page).toHaveURL(/Accounts/);
  await expect.poll(clicks).toBe(2);

  await page.goto('about:blank');
  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p3' }, 'closed');
  await page.goto('/home');
  await expect(page).toHaveURL(/Accounts/);
  await expect.poll(clicks).toBe(3);
  await page.goto('/home');
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/home/);
});

test('Back closes what lies over a page before it leaves the page', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Rohan' }).click();
  await page.getByRole('tab', { name: 'Play' }).click();
  const filter = page.getByRole('button', { name: 'Sport filter' });
  const choice = page.getByRole('radio', { name: 'Pickleball' });

  await filter.click();
  await expect(choice).toBeVisible();
  await page.goBack();
  await expect(choice).toHaveCount(0);
  await expect(page).toHaveURL(/home/);

  await filter.click();
  await page.keyboard.press('Escape');
  await expect(choice).toHaveCount(0);
  await expect(page).toHaveURL(/home/);
});

test('Back leads through every page that was left before it leads out', async ({ page, signIn, sandbox }) => {
  await signIn('9000000001');
  await page.goto('/home');
  await page.getByRole('button', { name: /^Bookings/ }).click();
  await expect(page).toHaveURL(/profile1/);
  await page.goBack();
  await expect(page).toHaveURL(/Accounts/);
  await page.goBack();
  await expect(page).toHaveURL(/home/);

  const push = (data: object) => sandbox.post('push', { mobile: '9000000001', data, opened: 'behind' });
  await push({ notificationFor: 'PLAYER_JOINED_IN_MATCH', matchId: screens.MatchDetails.id });
  await sandbox.post('faults', { path: 'bookings/remove-player', delayMs: 2000 });
  await page
    .getByRole('button', { name: /^Remove/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Please wait')).toBeVisible();
  await push({ notificationFor: 'FACILITY_DETAILS', facilityId: screens.FacilityDetails.id });
  await expect(page).toHaveURL(/FacilityDetails/);
  await expect(page.getByText('Please wait')).toHaveCount(0);
  await page.goBack();
  await expect(page).toHaveURL(/MatchDetails/);
});

test('a share that a chat refuses can be sent again, and one that is late closes no other sheet', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto('/home');
  await page.getByRole('button', { name: 'Share' }).first().click();
  const friend = page.getByRole('dialog').getByRole('button', { name: 'Ananya Iyer' });

  await sandbox.post('faults', {
    method: 'POST',
    path: 'chat/send-message',
    status: 500,
    body: { message: 'The chat is full' },
  });
  await friend.click();
  await expect(page.getByText('The chat is full')).toBeVisible();
  await friend.click();
  await expect(page.getByRole('heading', { name: 'Chats' })).toBeVisible();
  await expect(friend).toHaveCount(0);

  await page.getByRole('tab', { name: 'Play' }).click();
  await page.getByRole('button', { name: 'Share' }).first().click();
  await sandbox.post('faults', { method: 'POST', path: 'chat/send-message', delayMs: 2000 });
  await friend.click();
  await page.goBack();
  await expect(friend).toHaveCount(0);
  await page.getByRole('button', { name: 'Share' }).first().click();
  await expect(page.getByText('Shared successfully')).toBeVisible();
  await expect(friend).toBeVisible();
  await expect(page).toHaveURL(/home/);
});

test('what was about to be shared ends with the session', async ({ page, signIn, sandbox }) => {
  await signIn('9000000001');
  await page.goto('/home');
  const body = { code: 'AUTH_TOKEN_EXPIRED', message: 'Please sign in again' };
  await sandbox.post('faults', { path: 'chat/send-message', status: 401, body });
  await page.getByRole('button', { name: 'Share' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Ananya Iyer' }).click();

  await page.getByPlaceholder('Enter Phone number').fill('9000000004');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('textbox', { name: 'Code' }).fill('123456');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('tab', { name: 'Priya' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a page that crashes takes nothing along, and is asked for anew the next time', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  const body = { code: 'SUCCESS', data: { _id: 'odd', title: { en: 'Odd' } } };
  await sandbox.post('faults', { path: 'offers/', status: 200, body, times: 1000 });
  await page.goto(`/OfferDetails/${screens.OfferDetails.id}`);
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();

  await sandbox.endFaults();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page).toHaveURL(/home$/);
  const data = { notificationFor: 'SIMPLE', redirectURL: `OfferDetails/${screens.OfferDetails.id}` };
  await sandbox.post('push', { mobile: '9000000001', title: 'Look', body: 'Here', data, opened: 'behind' });
  await expect(page.getByRole('heading', { name: /^Early Birds/ })).toBeVisible();
});

test('the maintenance notice shows after five seconds of silence, and goes when the services are back', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.clock.install();
  const notice = page.getByRole('dialog', { name: 'Maintenance' });
  const fallSilent = async () => {
    await sandbox.post('faults', { loseAnswer: true, times: 1000 });
    await page.goto('/Play');
    await expect(page.getByText('The clubs did not load')).toBeVisible();
    await expect(notice).toHaveCount(0);
  };
  await fallSilent();
  await sandbox.endFaults();
  await page.clock.runFor(5000);
  await expect(shown(page, 'The Glass Court')).toBeVisible();
  await expect(notice).toHaveCount(0);

  await fallSilent();
  await page.clock.runFor(5000);
  await expect(notice).toBeVisible();
  await sandbox.endFaults();
  await page.clock.fastForward(10_000);
  await expect(notice).toHaveCount(0);
  await expect(shown(page, 'The Glass Court')).toBeVisible();
});

test('a page gets the one answer that was lost, and is not covered for one that never comes', async ({
  page,
  signIn,
}) => {
  await signIn('9000000001');
  await page.clock.install();
  const clubs = /v2\/facilityfav/;
  let lost = 0;
  const lose = async (route: Route) => {
    await page.waitForTimeout(1000); // all others have their answers
    lost++;
    await route.abort();
  };
  await page.route(clubs, lose, { times: 1 });
  await page.goto('/Play');
  await expect(shown(page, 'The Glass Court')).toBeVisible();
  expect(lost).toBe(1);

  await page.route(clubs, lose);
  await page.route(/active-banners/, route => route.fulfill({ status: 500 })); // an answer too
  await page.reload();
  await expect.poll(() => lost).toBe(3);
  await expect(page.getByText('The clubs did not load')).toBeVisible();
  await page.clock.runFor(5000);
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog', { name: 'Maintenance' })).toHaveCount(0);
});

test('a window that finds another session starts over', async ({ page, context, host, signIn }) => {
  await signIn('9000000001');
  await page.goto('/Accounts');
  await expect(page.getByRole('tab', { name: 'Rohan' })).toBeVisible();

  const other = await context.newPage();
  await other.goto('/favicon.ico');
  const session = await savedSession(host, '9000000004');
  await other.evaluate(([key, text]) => localStorage.setItem(key!, text!), [savedUnder, session]);
  await expect(page.getByRole('tab', { name: 'Priya' })).toBeVisible();
  expect(await other.evaluate(key => localStorage.getItem(key), savedUnder)).toContain('Priya');
});

test('a long notice covers no page', async ({ page, signIn, sandbox }) => {
  await signIn('9000000001');
  await page.goto('/home');
  await expect(shown(page, 'Top Clubs')).toBeVisible();
  await sandbox.post('push', {
    mobile: '9000000001',
    title: 'Long',
    body: 'All about it. '.repeat(200),
    data: {},
  });
  expect((await page.getByText('All about it.').boundingBox())?.height).toBeLessThan(200);
});

/*
 * Takes a player's account through the browser: registering, signing in, editing the profile and
 * its photo, inviting friends and signing out. Tests that are about signing in go through the
 * forms, with askForCode and then enterCode; the others begin with the signIn fixture. Where
 * something has to go wrong, a test tells the sandbox to delay, refuse or lose an answer, or to
 * move its clock. Such a fault must be posted before the press whose request it is to meet.
 */
import type { Page } from '@playwright/test';

import { expect, inBothVoices, test } from './quillo';

/**
 * The name has to match in full, so that Continue or Close does not also find a longer name that
 * contains it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/**
 * Ends when the form for the code is there, so enterCode can follow directly.
 */
async function askForCode(page: Page, number: string) {
  await page.getByPlaceholder('Enter Phone number').fill(number);
  await press(page, 'Continue');
  await expect(page.getByRole('heading', { name: 'Enter Code' })).toBeVisible();
}

async function enterCode(page: Page, code: string) {
  await page.getByRole('textbox', { name: 'Code' }).fill(code);
  await press(page, 'Continue');
}

test('a new number becomes one player, whatever goes wrong on the way', async ({ page, sandbox }) => {
  // What reached the server under one path, read from the sandbox's log. It shows repeated
  // requests that the screen would not.
  const requests = async (path: string) => (await sandbox.log('requests')).filter(row => row.path === path);

  // The invitation's code comes in with the address and has to survive the welcome screens and the
  // sign-in: it is looked for in the form further down.
  await page.goto('/referral/ROH001');
  await press(page, 'Next');
  await press(page, 'Skip');

  // The half second keeps the first request open while the second click of the double click
  // arrives. One request in the log shows that this click sent nothing.
  await sandbox.post('faults', { path: 'auth/getotp', delayMs: 500 });
  await page.getByPlaceholder('Enter Phone number').fill('9845012345');
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await expect(page.getByText('+91 9845012345 via SMS')).toBeVisible();
  expect(await requests('auth/getotp')).toHaveLength(1);

  await enterCode(page, '111111');
  await expect(page.getByText('This code is not right. Please check it and try again.')).toBeVisible();
  // A wrong code stays in the field, so that it can be corrected.
  await expect(page.getByRole('textbox', { name: 'Code' })).toHaveValue('111111');
  await enterCode(page, '123456');

  await expect(page.getByLabel('Referral Code')).toHaveValue('ROH001');
  await page.getByLabel('First Name*').fill('Asha');
  await page.getByLabel('Last Name*').fill('Menon');
  await page.getByLabel('Email*').fill('asha@mail.club.online');
  // Four digits are too few: with all else filled in, the button stays disabled until the pincode
  // has six.
  await page.getByLabel('Pincode*').fill('5600');
  await page.getByRole('radio', { name: 'Female' }).press('Space'); // as without a mouse
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  await page.getByLabel('Pincode*').fill('560038');

  // The server registers the player but its answer gets lost, so the app has to offer another try
  // without knowing that the first one worked.
  await sandbox.post('faults', { path: 'auth/new-register', loseAnswer: true });
  await press(page, 'Continue');
  await expect(page.getByText('Quillo does not answer right now. Please try again.')).toBeVisible();
  await press(page, 'Continue');

  await expect(page.getByRole('heading', { name: 'Play' })).toBeVisible();
  await page.goBack(); // nobody who is signed in gets back to the forms
  await expect(page.getByRole('heading', { name: 'Play' })).toBeVisible();
  // Each Next leads to the following stop of the tour; the one after the last leads home.
  for (const stop of ['Events', 'Chat', 'Account']) {
    await press(page, 'Next');
    await expect(page.getByRole('heading', { name: stop })).toBeVisible();
  }
  await press(page, 'Next');
  await expect(page).toHaveURL(/\/home$/);
  // The session has to outlast a reload. The tab bears the player's first name.
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Asha' })).toBeVisible();

  // The repeated registration gets a 201 as well, not a refusal because the number is already
  // taken.
  const [first, second] = await requests('auth/new-register');
  expect([first?.status, second?.status]).toEqual([201, 201]);
  await page.goto('/AccountPanel');
  await expect(page.getByText('asha@mail.club.online')).toBeVisible();
});

test('a code that comes too late says so, and a new one works', async ({ page, sandbox }) => {
  await page.goto('/LoginScreen');
  await press(page, 'Skip');
  // The page's clock must be in the test's hands before the code is asked for, as the wait for
  // Resend Code starts then.
  await page.clock.install();
  await askForCode(page, '9000000002');
  // This is the server's clock, apart from the page's. Twenty minutes on, the code has expired for
  // the server while the page has noticed nothing.
  await sandbox.post('clock', { now: new Date(Date.now() + 20 * 60_000).toISOString() });
  await enterCode(page, '123456');
  await expect(page.getByText('This code has expired. Please ask for a new one.')).toBeVisible();

  // Fires the page's timers for 31 s without waiting that long, after which a new code can be
  // asked for.
  await page.clock.runFor(31_000);
  await page.getByRole('link', { name: 'Resend Code' }).click();
  await expect(page.getByText('We have sent you a code.')).toBeVisible();
  // Unlike a wrong code, an expired one is cleared when the new one is sent.
  await expect(page.getByRole('textbox', { name: 'Code' })).toHaveValue('');
  await enterCode(page, '123456');
  await expect(page.getByText('Signed in successfully')).toBeVisible();
});

test('from abroad: one request for a code at a time, and a postcode with letters', async ({
  page,
  sandbox,
}) => {
  await page.goto('/LoginScreen');
  await press(page, 'Skip');
  await page.clock.install();
  await page.getByRole('button', { name: 'Country: India' }).click();
  await page.getByLabel('Search by name or code').fill('United Kingdom');
  await page.getByRole('button', { name: 'United Kingdom' }).click();
  await askForCode(page, '7400123456');
  // Resend Code has to be on offer first, or its absence during the sign-in would prove nothing.
  await page.clock.runFor(31_000);
  const resend = page.getByRole('link', { name: 'Resend Code' });
  await expect(resend).toBeVisible();
  await sandbox.post('faults', { path: 'auth/new-login', delayMs: 1500 });
  await enterCode(page, '123456');
  // count() looks once, while the sign-in is still held up by its 1.5 s. An expectation that
  // retries would also pass later, when the form has gone.
  expect(await resend.count()).toBe(0);

  await page.getByLabel('First Name*').fill('Tom');
  await page.getByLabel('Last Name*').fill('Hale');
  await page.getByLabel('Email*').fill('tom@mail.club.online');
  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  // Typed key by key, as a person would, so the letters and the space meet whatever the field does
  // with each key.
  await page.getByLabel('Pincode*').pressSequentially('SW1A 1AA');
  await expect(page.getByLabel('Pincode*')).toHaveValue('SW1A 1AA');
  await press(page, 'Continue');
  await page.getByRole('dialog', { name: 'A tour of Quillo' }).getByRole('button', { name: 'Skip' }).click();

  // The news may open at any step. The handler closes it when it gets in the way, so the steps
  // need not expect it.
  await page.addLocatorHandler(page.getByRole('dialog', { name: 'News' }), () => press(page, 'Close'));
  await page.goto('/AccountPanel');
  await press(page, 'Edit Profile');
  await page.getByLabel('Pincode').fill('SW1A 1AA');
  // Holds the save open long enough to see that the fields are locked meanwhile.
  await sandbox.post('faults', { path: 'auth/save-profile', delayMs: 1500 });
  await press(page, 'Save');
  await expect(page.getByLabel('About', { exact: true })).not.toBeEditable(); // it would be lost
  await expect(page.getByText('SW1A 1AA')).toBeVisible();
});

test('a photo that is replaced under its old address shows at once, and after a restart', async ({
  page,
  signIn,
}) => {
  await page.addLocatorHandler(page.getByRole('dialog', { name: 'News' }), () => press(page, 'Close'));
  await signIn('9000000001');
  await page.goto('/editProfile');
  const photo = page.getByRole('button', { name: 'Your photo', exact: true }).locator('img');
  // Tells the colour of the photo from its top left pixel, the one that fits on a canvas of 1 by
  // 1. While there is no photo to read it gives undefined, and the poll asks again.
  const redness = () =>
    photo
      .evaluate(async ({ src }: HTMLImageElement) => {
        const pen = new OffscreenCanvas(1, 1).getContext('2d')!;
        pen.drawImage(await createImageBitmap(await (await fetch(src)).blob()), 0, 0);
        // Red has 255 in this channel and gives 1, blue has 0 and gives 0. Rounding forgives a
        // small shift, such as 254.
        return Math.round(pen.getImageData(0, 0, 1, 1).data[0]! / 255);
      })
      .catch(() => undefined);
  const openSheet = async () => {
    await press(page, 'Replace your photo');
    await expect(page.getByRole('button', { name: 'Upload from Camera' })).toBeInViewport({ ratio: 1 }); // it has risen
  };
  const upload = async (color: string) => {
    // A screenshot with the whole body masked makes a picture of one colour, without a file for
    // it.
    const buffer = await page.screenshot({ mask: [page.locator('body')], maskColor: color });
    // The wait begins before the press that opens the chooser, or the event could pass unheard. It
    // is awaited further down for the same reason.
    const chooser = page.waitForEvent('filechooser');
    await openSheet();
    await press(page, 'Choose from Library');
    await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };

  // Closing the sheet without a choice must leave it able to open again.
  await openSheet();
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Blue first and red second: a picture kept from the first upload would still read 0 after the
  // second.
  await upload('blue');
  await expect.poll(redness).toBe(0);
  await upload('red');
  await expect.poll(redness).toBe(1);
  await page.reload();
  await expect.poll(redness).toBe(1);
});

test('a browser that can not share copies the invitation, and says so', async ({ page, signIn }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  // Removed before the page's own scripts run, so the app finds a browser without sharing from the
  // start.
  await page.addInitScript(() => Reflect.deleteProperty(Navigator.prototype, 'share'));
  await signIn('9000000001');
  await page.goto('/invites');
  await press(page, 'Invite Friends');
  await expect(page.getByText('Copied!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('I want to invite you');
});

test('a legal page that does not load says so, and comes when asked again', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  // Nine failures are enough to cover requests that the app repeats by itself, so that the message
  // has to show. endFaults lifts what is left of them before the page is asked for again.
  await sandbox.post('faults', { path: 'pages/', status: 500, times: 9 });
  await page.goto('/terms');
  await expect(page.getByText('The page did not load')).toBeVisible();
  await sandbox.endFaults();
  await press(page, 'Try Again');
  await expect(page.frameLocator('iframe').getByText('Who we are')).toBeVisible();
});

test(
  'what a player saves is there after signing out and in, and nobody else sees it',
  inBothVoices,
  async ({ page, signIn, sandbox }) => {
    await page.addLocatorHandler(page.getByRole('dialog', { name: 'News' }), () => press(page, 'Close'));
    await signIn('9000000001');
    await page.goto('/Accounts');
    await press(page, 'Menu');
    await press(page, 'Edit Profile');

    await page.getByLabel('Firstname').fill('Rohit');
    await page.getByLabel('About', { exact: true }).fill('Plays on both sides.');
    await page.getByLabel('Pincode').fill('400050');
    // The server's own words have to reach the player, and what was typed has to stay in the form
    // for another try.
    await sandbox.post('faults', { path: 'auth/save-profile', status: 500, body: { message: 'Not now.' } });
    await press(page, 'Save');
    await expect(page.getByText('Not now.')).toBeVisible();
    await expect(page.getByLabel('Firstname')).toHaveValue('Rohit');

    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Replace your photo');
    await press(page, 'Choose from Library');
    await (await chooser).setFiles('assets/app-icon.png');
    // The sheet has gone once the photo is taken over; Save is pressed after that.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await sandbox.post('faults', { path: 'user-match-details', status: 500, times: 9 }); // a save needs no statistics
    await press(page, 'Save');

    await press(page, 'Change Pickleball Single level');
    await page.getByRole('radio', { name: /Experienced/ }).click();
    await expect(page.getByText('Your skill level has been updated.')).toBeVisible();

    await press(page, 'Logout');
    await press(page, 'Logout Account');
    await expect(page.getByText('Logged out successfully.')).toBeVisible();

    // Signs in through the forms. The signIn fixture would pass by what signing out has left
    // behind in this browser.
    const enter = async (number: string) => {
      await askForCode(page, number);
      await enterCode(page, '123456');
      await expect(page).toHaveURL(/\/home$/);
    };
    await enter('9000000002');
    await page.goto('/AccountPanel');
    // Waiting for the second player's name comes first: on a page that is still empty, the check
    // for the missing text would pass at once.
    await expect(page.getByText('Ananya Iyer')).toBeVisible();
    await expect(page.getByText('Plays on both sides.')).toHaveCount(0);

    await press(page, 'Logout');
    await press(page, 'Logout Account');
    await enter('9000000001');
    await page.goto('/AccountPanel');
    await expect(page.getByText('Rohit Mehta')).toBeVisible();
    await expect(page.getByText('Plays on both sides.')).toBeVisible();
    await expect(page.getByText('400050')).toBeVisible();
    await expect(page.getByText('Experienced')).toBeVisible();
    // A field without a value must not show up as the word null.
    await expect(page.getByText('null')).toHaveCount(0);
    // The photo has to come from the server's folder for profiles, which shows that it was
    // uploaded and not just kept on the page.
    await expect(page.locator('img[src*="/media/profiles/"]:visible').first()).toBeVisible();
  },
);

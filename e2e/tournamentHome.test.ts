import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inBothVoices, test } from './quillo';
import { button, search, shown } from './screens';

const organiser = '9000000003';

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const category = (page: Page, name: string) => page.getByRole('radio', { name: new RegExp(`^${name}`) });
const idOf = (name: string) => seededId(`tournament ${name}`);
const homeOf = (name: string) => `/KnockOutHome/${idOf(name)}`;
const gardenCity = homeOf('Garden City Knockout');

async function pick(page: Page, ...names: string[]) {
  for (const name of names) await press(page, new RegExp(`^${name}`));
}

async function enterAlone(page: Page) {
  await category(page, 'Open Single').click();
  await press(page, 'Register');
  await press(page, 'Pay');
  await page
    .getByRole('dialog', { name: 'Test payment' })
    .getByRole('button', { name: 'Pay', exact: true })
    .click();
  await page.getByRole('dialog').getByRole('button', { name: 'View Tournament Details' }).click();
}

test(
  'from a shared link to registered; the organiser counts one more, takes the player out and pays back',
  inBothVoices,
  async ({ page, signIn, phone, sandbox }) => {
    await signIn('9000000001');
    await page.goto(gardenCity);
    await category(page, 'Womens Doubles').click();
    await expect(category(page, 'Womens Doubles')).toContainText('Not Eligible');
    await expect(button(page, /^(Register|Add Player|Invite Player|Tournament options)$/)).toHaveCount(0);

    await enterAlone(page);
    await expect(category(page, 'Open Single')).toContainText('Registered');
    await expect(category(page, 'Open Single')).toBeChecked();
    await expect(button(page, 'Register')).toHaveCount(0);
    await page.goBack();
    await expect(page).not.toHaveURL(/DetailSummary|KnockOutHome/);

    const desk = await phone(organiser, gardenCity);
    await expect(category(desk, 'Open Single')).toContainText('1/16');
    await category(desk, 'Open Single').click();
    await press(desk, 'Add Player');
    await press(desk, 'Remove team Rohan Mehta');
    await expect(desk.getByRole('dialog')).toContainText('Rohan Mehta');
    await press(desk, 'Remove');
    await see(desk, 'Team Removed');
    await expect(shown(desk, 'Already Added Player')).toHaveCount(0);
    expect(await sandbox.log('refunds')).toEqual([expect.objectContaining({ amount: 590_00 })]);
    await press(desk, 'Back');
    await expect(category(desk, 'Open Single')).toContainText('0/16');
  },
);

test('the foot follows the chosen category; a place without a position is shared by its address', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto(homeOf('Banyan Doubles'));
  for (const [name, says, buttons] of [
    ['Mixed Doubles', 'Registered', ['Share']],
    ['Open Doubles', 'Registration Full', ['Share']],
    ['Open Single', 'Closed', []],
    ['Mens Doubles', 'Join Now', ['Share', 'Register']],
  ] as const) {
    await category(page, name).click();
    await expect(category(page, name)).toContainText(says);
    await expect(button(page, /^(Share|Register)$/)).toHaveText([...buttons]);
    await expect(shown(page, 'Registration is now closed')).toHaveCount(buttons.length ? 0 : 1);
  }
  await expect(page.getByLabel('Show on the map')).toHaveCount(1);

  await page.goto(homeOf('Terrace Open'));
  await press(page, 'Share location');
  await expect(page.getByLabel('Show on the map')).toHaveCount(0);
  await press(page, /^More/);
  await expect
    .poll(async () => JSON.stringify(await sandbox.log('shares')))
    .toContain('q=12th%20Main%20Road');
});

test('ticked contacts are invited in one request, each number once; a refusal keeps the ticks', async ({
  page,
  signIn,
  sandbox,
}) => {
  const sent: unknown[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().includes('invite-players'))
      sent.push(request.postDataJSON());
  });
  await signIn(organiser);
  await page.goto(gardenCity);
  await press(page, 'Invite Player');
  await pick(page, 'Suresh Krishnan');
  await press(page, 'Invite player');
  await see(page, 'No contacts selected');
  await press(page, 'OK');

  await pick(page, 'Priya Nair', 'Arjun Rao');
  await press(page, 'Search contacts');
  await page.getByRole('searchbox').fill('KAV');
  await expect(shown(page, 'Arjun Rao')).toHaveCount(0);
  await pick(page, 'Kavya Reddy');
  const body = { message: 'Not today.' };
  await sandbox.post('faults', { method: 'POST', path: 'tournament-v2/invite', status: 400, body });
  await press(page, 'Invite player');
  await see(page, 'Not today.');
  await press(page, 'OK');
  await sandbox.post('faults', { method: 'POST', path: 'tournament-v2/invite', delayMs: 500 });
  await button(page, 'Invite player').dblclick();
  await see(page, 'Player invited successfully!');
  await press(page, 'OK');

  await press(page, 'Invite Player');
  await pick(page, 'Ananya Iyer');
  await press(page, 'Invite player');
  await see(page, 'Player invited successfully!');
  const three = { mobileNumbers: ['9000000004', '9000000005', '8041234567'] };
  expect(sent).toEqual([three, three, { mobileNumbers: ['9000000002'] }]);
});

test('a ticked contact is invited by the number that the phone has now', async ({ page, signIn }) => {
  await signIn(organiser);
  let numbers: string[] = [];
  await page.route('**/contacts', route =>
    route.fulfill({
      json: [{ _id: '1', name: 'Meera', numbers }],
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await page.goto(gardenCity);
  await press(page, 'Invite Player');
  await pick(page, 'Meera');
  await page.keyboard.press('Escape');

  numbers = ['98765 43210'];
  await press(page, 'Invite Player');
  await see(page, '98765 43210');
  const sent = page.waitForRequest(
    request => request.method() === 'POST' && request.url().includes('invite-players'),
  );
  await press(page, 'Invite player');
  expect((await sent).postDataJSON()).toEqual({ mobileNumbers: ['9876543210'] });
});

test('the players stay where they are when the teams come late', async ({ page, signIn }) => {
  await signIn(organiser);
  for (const name of ['Garden City Knockout', 'Lakeview Knockout']) {
    await page.goto(homeOf(name));
    const teams = Promise.withResolvers<void>();
    await page.route('**/get-registration-of-player*', route => teams.promise.then(() => route.continue()));
    await press(page, 'Add Player');
    const top = async () => (await button(page, /^Rohan Mehta/).boundingBox())!.y;
    const before = await top();
    teams.resolve();
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    expect(await top()).toBe(before);
  }
});

test('the second category stays chosen behind another screen, and players are added to it', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(organiser);
  await page.goto(gardenCity);
  await category(page, 'Open Single').click();
  await press(page, /^Register Users/);
  await expect(page).toHaveURL(/registeredUser/);
  await press(page, 'Back');

  await press(page, 'Add Player');
  await expect(category(page, 'Open Single')).toBeChecked();
  await expect(shown(page, 'even number')).toHaveCount(0);
  await search(page.getByRole('searchbox'), '9000000004', shown(page, 'Rohan Mehta'));
  await pick(page, 'Priya Nair');
  await sandbox.post('faults', { method: 'POST', path: 'tournament-v2/add-player', loseAnswer: true });
  await sandbox.post('faults', { method: 'GET', path: `tournament-v2/${idOf('Garden City Knockout')}` });
  await press(page, 'Add Player(1)');
  await see(page, 'Player added successfully');
  await press(page, 'OK');
  await expect(category(page, 'Open Single')).toContainText('1/16');
  await expect(category(page, 'Main Draw')).toContainText('0/16');
});

test('three players are refused for a doubles category, two are added and hear of it', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(organiser);
  await page.goto(gardenCity);
  await press(page, 'Add Player');
  await pick(page, 'Rohan Mehta');
  await category(page, 'Womens Doubles').click();
  await expect(button(page, 'Add Player')).toBeDisabled();
  await pick(page, 'Priya Nair', 'Ananya Iyer', 'Kavya Reddy');
  await expect(shown(page, 'Rohan Mehta')).toHaveCount(0);
  await press(page, 'Add Player(3)');
  await see(page, 'Please select an even number of players.');
  await press(page, 'OK');
  await pick(page, 'Kavya Reddy');
  await press(page, 'Add Player(2)');
  await press(page, 'OK');

  await press(page, 'Add Player');
  await see(page, 'Priy/Anan');
  const data = { notificationFor: 'KnockOutHome', id: idOf('Garden City Knockout') };
  expect(await sandbox.log('pushes')).toMatchObject([
    { mobile: '9000000004', data },
    { mobile: '9000000002', data },
  ]);
});

test('nothing of one tournament shows in the next, and one that does not load says so', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(organiser);
  await page.goto(gardenCity);
  await category(page, 'Open Single').click();
  const other = page.getByRole('button', { name: /^(?!Share).*(Knockout|Championship|Groups)$/ }).first();
  const name = (await other.getAttribute('aria-label'))!;
  await sandbox.post('faults', { method: 'GET', path: `tournament-v2/${idOf(name)}`, status: 500 });
  await other.click();
  await see(page, 'The tournament did not load');
  await expect(shown(page, /Garden City|Add Player/)).toHaveCount(0);

  await press(page, 'Try Again');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(name);
  await page.getByRole('radio').last().click();
  await page.goBack();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Garden City Knockout');
  await expect(category(page, 'Open Single')).toBeChecked();
});

test('a refused last day or banner is kept for another try', async ({ page, signIn, sandbox }) => {
  const body = { message: 'Not today.' };
  const refuse = () =>
    sandbox.post('faults', { method: 'PATCH', path: 'tournament-v2/update', status: 400, body });
  await signIn(organiser);
  await page.goto(gardenCity);

  await press(page, 'Edit last date');
  await press(page, 'Confirm');
  await see(page, /New Last date Will be \S+ at 07:59/);
  await refuse();
  await press(page, 'Confirm last date');
  await see(page, 'Not today.');
  await press(page, 'OK');
  await press(page, 'Confirm last date');
  await see(page, 'updated sucessfully');
  await press(page, 'OK');
  const day = new Date().toLocaleDateString('en-GB', { day: '2-digit', timeZone: 'Asia/Kolkata' });
  await see(page, new RegExp(`^${day} \\w+ 07:59AM`));
  await expect(shown(page, 'New Last date')).toHaveCount(0);

  await refuse();
  await press(page, 'Tournament options');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Choose from library' }).click();
  await (await chooser).setFiles('assets/app-icon.png');
  await see(page, 'This banner is not saved');
  await press(page, 'Try Again');
  await see(page, 'Image updated sucessfully');
  await press(page, 'OK');
  const banner = page.locator('img[src*="chats/images"]');
  await expect(banner).toBeVisible();

  await press(page, 'Tournament options');
  await page.getByRole('menuitem', { name: 'Remove Image' }).click();
  await press(page, 'Yes');
  await see(page, 'Image updated sucessfully');
  await press(page, 'OK');
  await expect(banner).toHaveCount(0);

  await press(page, 'Tournament options');
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await expect(page).toHaveURL(`/editUgt/${idOf('Garden City Knockout')}`);
});

test('the organiser on record writes to the players and edits, though the services flag them as none', async ({
  page,
  signIn,
}) => {
  await signIn(organiser);
  await page.route(`**/tournament-v2/${idOf('Garden City Knockout')}`, async route => {
    const response = await route.fetch();
    const body = await response.json();
    await route.fulfill({ response, json: { ...body, data: { ...body.data, isOrgainser: false } } });
  });
  await page.goto(gardenCity);
  await press(page, 'Notify users');
  await expect(button(page, 'Send')).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Tournament options');
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await expect(button(page, 'Update')).toBeVisible();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('the tabs keep their place under the finger, and the focus', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(gardenCity);
  await see(page, 'Categories');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const top = async () => Math.round((await tab('Information').boundingBox())!.y);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 100);
  await expect.poll(top).toBe(180);
  for (const name of ['Fixtures', 'Information']) {
    await tab(name).click();
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
    await expect(tab(name)).toBeFocused();
    expect(await top()).toBe(180);
  }
});

test('on a small phone a tab opens with its table in sight, and a swipe anywhere moves the page', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(organiser);
  await page.goto(homeOf('Harvest Groups'));
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  // The page may still glide: before a click the browser would scroll to the tab, and end that.
  const tap = (name: string) => tab(name).dispatchEvent('click');
  await tap('Standings');
  const thirdRank = page.getByRole('row').nth(3).getByRole('cell').first();
  await expect(thirdRank).toBeInViewport({ ratio: 1 });
  await tap('Update Score');
  await expect(button(page, /^Update Score:/).first()).toBeInViewport({ ratio: 1 });

  await tap('Standings');
  await expect.poll(async () => (await tab('Standings').boundingBox())?.y).toBe(84); // at rest
  const finger = await page.context().newCDPSession(page);
  const top = async () => Math.round((await tab('Group A').boundingBox())!.y);
  for (const part of [
    page.getByRole('columnheader', { name: 'Teams' }),
    tab('Group B'),
    button(page, /^Category/),
    tab('Standings'),
  ]) {
    const before = await top();
    const { x, y } = (await part.boundingBox())!;
    for (const yDistance of [60, -60]) {
      await finger.send('Input.synthesizeScrollGesture', { x: x + 20, y: y + 20, yDistance, speed: 400 });
      await expect.poll(top).toBe(before + Math.max(0, yDistance));
    }
  }
});

test("a referee's tab comes late and moves no other", async ({ page, signIn }) => {
  await signIn('9000000002');
  const toScore = Promise.withResolvers<void>();
  await page.route('**/get-update-score*', route => toScore.promise.then(() => route.continue()));
  await page.goto(homeOf('Harvest Round Robin'));
  await button(page, 'Close').click(); // she is shown a flyer
  const tabs = page.getByRole('tablist').filter({ hasText: 'Information' }).getByRole('tab');
  const places = () =>
    tabs.evaluateAll(all => all.map(tab => `${tab.textContent} ${tab.getBoundingClientRect().x}`));
  await expect(tabs.first()).toBeVisible();
  const before = await places();

  toScore.resolve();
  await expect(tabs).toHaveText([
    'Information',
    'Draw',
    'Matches',
    'Standings',
    'Fixtures',
    'Update Score',
    'My Matches',
  ]);
  expect((await places()).slice(0, before.length)).toEqual(before);
});

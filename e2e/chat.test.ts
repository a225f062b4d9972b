import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { badDays } from './badDays';
import { expect, inBothVoices, inSecondVoice, test } from './quillo';
import { button, holdByFinger, shown } from './screens';

const [rohan, priya] = ['9000000001', '9000000004'];
const pair = `/MessageBox/${seededId('chat 4,1')}`;
const fridays = `/MessageBox/${seededId('chat Friday Night Padel')}`;

const field = (page: Page) => page.getByRole('textbox', { name: 'Type your message' });
const said = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
const hold = (page: Page, text: string) => said(page, text).click({ delay: 700 });

const loaded = (page: Page) => expect(button(page, /^React: /).first()).toBeVisible();

async function open(page: Page, address: string) {
  await page.goto(address);
  await loaded(page);
}

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

async function choose(page: Page, press: string) {
  const buffer = await page.screenshot({ scale: 'css' });
  const chooser = page.waitForEvent('filechooser');
  await button(page, press).click();
  await (await chooser).setFiles({ name: 'image.png', mimeType: 'image/png', buffer });
}

const sends = async (sandbox: { log: (name: string) => Promise<Record<string, unknown>[]> }, path: string) =>
  (await sandbox.log('requests')).filter(row => row.path === `chat/${path}` && Number(row.status) < 300)
    .length;

test('the other phone follows: badge, list, message, reaction, deletion', async ({ page, signIn, phone }) => {
  await signIn(rohan);
  await open(page, fridays);
  const other = await phone(priya, '/ChatList');
  await expect(button(other, /^Friday Night Padel/)).toBeVisible();

  await write(page, 'Running ten minutes late');
  await expect(other.getByRole('tab', { name: 'Chat 1 unread' })).toBeVisible();
  await button(other, /^Friday Night Padel Running ten minutes late 1 unread/).click();
  await expect(other.getByRole('tab', { name: /unread/ })).toHaveCount(0);

  await button(other, 'React: Running ten minutes late').click();
  await button(other, '👍').click();
  await button(page, '👍 on: Running ten minutes late').click();
  await expect(page.getByRole('dialog').getByText('Priya Nair')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await hold(page, 'Running ten minutes late');
  await button(page, 'Delete').click();
  await button(page, 'Delete for Everyone').click();
  for (const one of [page, other]) await expect(said(one, 'Message has been deleted.')).toBeVisible();
  await expect(other.getByRole('tab', { name: /unread/ })).toHaveCount(0);

  for (const one of [page, other]) await open(one, pair);
  await button(other, 'Rohan Mehta').click();
  await expect(other).toHaveURL(/profile1/);
  await write(page, 'I am at the gate');
  await expect(other.getByRole('tab', { name: 'Chat 1 unread' })).toBeVisible();
  await other.goBack();
  await expect(button(other, 'React: I am at the gate')).toBeVisible();
  await expect(other.getByRole('tab', { name: /unread/ })).toHaveCount(0);
});

test('a phone that was offline keeps what was typed, also over a restart, and catches up', async ({
  page,
  signIn,
  phone,
  sandbox,
}) => {
  await signIn(rohan);
  await open(page, pair);
  const other = await phone(priya, pair);
  await loaded(other);

  await page.context().setOffline(true);
  await write(page, 'In the tunnel');
  await write(page, 'Never mind');
  await expect(said(page, 'Not sent')).toHaveCount(2);
  await write(other, 'Where are you?');
  await expect(button(other, 'React: Where are you?')).toBeVisible();
  await page.context().setOffline(false);
  await expect(said(page, 'Where are you?')).toBeVisible({ timeout: 15_000 });

  await page.reload();
  await button(page, 'Discard: Never mind').click();
  await button(page, 'Send again: In the tunnel').dblclick();
  await expect(said(other, 'In the tunnel')).toHaveCount(1);
  await expect(said(page, 'Not sent')).toHaveCount(0);
  expect(await sends(sandbox, 'send-message')).toBe(2);

  const push = (title: string) =>
    sandbox.post('push', { mobile: rohan, title, body: 'News', data: { notificationFor: 'CHAT' } });
  await push('Priya Nair'); // with whom the conversation in front is
  await push('Office League');
  await expect(page.getByText('News')).toHaveCount(1);
  await expect(said(page, 'Office League')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/ChatList/);
});

test('a message whose answer is lost arrives once, and is seen to', async ({
  page,
  signIn,
  phone,
  sandbox,
}) => {
  await signIn(rohan);
  await open(page, pair);
  const other = await phone(priya, pair);
  await loaded(other);

  await sandbox.post('faults', { path: 'chat/send-message', loseAnswer: true });
  await write(page, 'On my way');
  for (const one of [page, other]) {
    await expect(button(one, 'React: On my way')).toBeVisible();
    await expect(said(one, 'On my way')).toHaveCount(1);
  }
  expect(await sends(sandbox, 'send-message')).toBe(1);
});

test('two tabs of one player keep their messages, and each is sent once', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(rohan);
  await open(page, pair);
  const beside = await page.context().newPage();
  await open(beside, pair);
  const offers = button(beside, /^Send again/);

  let letThrough = () => {};
  const held = new Promise<void>(resolve => (letThrough = resolve));
  await page.route('**/chat/send-message', async route => {
    await held;
    await route.continue();
  });
  await write(page, 'On my way');
  await expect(said(beside, 'Sending...')).toBeVisible();
  await expect(offers).toHaveCount(0);
  letThrough();
  for (const tab of [page, beside]) await expect(button(tab, 'React: On my way')).toBeVisible();

  await page.context().setOffline(true);
  await write(page, 'In the tunnel');
  await write(beside, 'Never mind');
  await expect(said(page, 'Not sent')).toHaveCount(2);
  await page.context().setOffline(false);
  await button(page, 'Discard: Never mind').click();
  await expect(offers).toHaveCount(1);
  await offers.click();
  for (const tab of [page, beside]) {
    await expect(button(tab, 'React: In the tunnel')).toBeVisible({ timeout: 15_000 });
    await expect(said(tab, 'In the tunnel')).toHaveCount(1);
    await expect(said(tab, 'Not sent')).toHaveCount(0);
  }
  expect(await sends(sandbox, 'send-message')).toBe(2);
});

test('the chat list follows a message that gets through after Back, and its deletion', async ({
  page,
  signIn,
  phone,
  sandbox,
}) => {
  await signIn(rohan);
  await page.goto('/ChatList');
  const other = await phone(priya, '/ChatList');
  await button(page, /^Friday Night Padel/).click();
  await loaded(page);

  await sandbox.post('faults', { path: 'chat/send-message', delayMs: 2000 });
  await write(page, 'Wrong group');
  await button(page, 'Back').click();
  for (const one of [page, other]) await expect(button(one, /^Friday Night Padel Wrong group/)).toBeVisible();

  await button(page, /^Friday Night Padel/).click();
  await expect(button(page, 'React: Wrong group')).toBeVisible();
  await hold(page, 'Wrong group');
  for (const press of ['Delete', 'Delete for Everyone']) await button(page, press).click();
  await expect(button(other, /^Friday Night Padel Message has been deleted/)).toBeVisible();
});

test('a video is sent with its text, and plays on the other phone', async ({ page, signIn, phone }) => {
  await signIn(rohan);
  await open(page, pair);
  const other = await phone(priya, pair);
  await loaded(other);

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Attach').click();
  await (await chooser).setFiles('sandbox/videos/rally.webm');
  await expect(button(page, 'Close preview')).toBeVisible();
  await write(page, 'Match point');
  await button(other, 'Video: Match point').click();
  const player = other.getByRole('dialog').locator('video');
  await expect(player).toHaveAttribute('src', /chats\/videos/);
  await expect(player).toHaveCount(0, { timeout: 20_000 }); // its end closes it
});

test('a short conversation shows in a browser that is slow to measure it', async ({
  page,
  signIn,
  sandbox,
}) => {
  await page.addInitScript(() => {
    const Prompt = ResizeObserver;
    window.ResizeObserver = class extends Prompt {
      constructor(tell: ResizeObserverCallback) {
        super((...measured) => void setTimeout(tell, 1000, ...measured));
      }
    };
  });
  await signIn(rohan);
  await sandbox.post('faults', { path: 'chat/get-message', delayMs: 300 }); // the list stands before its messages
  await open(page, pair);
});

test('older messages come in order; Back ends a selection first', inBothVoices, async ({ page, signIn }) => {
  await signIn(rohan);
  await page.goto('/ChatList');
  await button(page, /^Ananya Iyer/).click();
  await hold(page, '45. Yes! I will look for a court.');
  await expect(button(page, 'Delete')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Delete')).toHaveCount(0);
  await expect(page).toHaveURL(/MessageBox/);
  await hold(page, '45. Yes! I will look for a court.');
  await button(page, 'Delete').click();
  await button(page, 'Delete for me').click();
  await expect(said(page, '45. Yes! I will look for a court.')).toHaveCount(0);

  const seen = new Set<number>();
  await page.mouse.move(200, 400);
  await expect(async () => {
    const numbers = (await shown(page, /^\d+\. /).allTextContents()).map(text => parseInt(text));
    numbers.forEach(number => seen.add(number));
    await page.mouse.wheel(0, -400);
    expect(seen.size).toBe(44);
  }).toPass({ intervals: [100], timeout: 20_000 });
});

test('a group is made once by a double press, renamed, and Back leads to the chats', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(rohan);
  await page.goto('/ChatList');
  for (const name of ['New chat', /^Kavya Reddy/, /^Priya Nair(?!.*bag)/, 'Create a group'])
    await button(page, name).click();
  const name = page.getByPlaceholder('Enter group name');
  await name.fill('  ');
  await button(page, 'Create').click();
  await expect(page.getByText('Group Name is required')).toBeVisible();

  await sandbox.post('faults', { path: 'chat/create-group-chat', delayMs: 400, loseAnswer: true });
  await name.fill('Sunday Doubles');
  await button(page, 'Create').dblclick();
  await expect(field(page)).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, /^Sunday Doubles/)).toHaveCount(1);
  expect(await sends(sandbox, 'create-group-chat')).toBe(1);

  for (const press of [/^Sunday Doubles/, /tap here for group info/, 'Edit', "Replace the group's picture"])
    await button(page, press).click();
  await choose(page, 'Choose from Library');
  await page.getByPlaceholder('Enter Group Name').fill('Sunday Singles');
  await button(page, 'Save').click();
  await expect(button(page, 'Picture of Sunday Singles').locator('img')).toHaveAttribute(
    'src',
    /chats\/groups/,
  );
});

test('a removed member reads nothing more, until they are added again', async ({ page, signIn, phone }) => {
  await signIn(rohan);
  const other = await phone(priya, fridays);
  await loaded(other);
  await page.goto('/ChatList');
  const toInfo = [/^Friday Night Padel/, /tap here for group info/];
  for (const press of [...toInfo, 'Edit Members', /^Priya Nair/, 'Remove', 'Continue'])
    await button(page, press).click();
  await expect(other.getByText("you're no longer a member.")).toBeVisible();

  await button(page, /^Friday Night Padel/).click();
  await expect(said(page, 'Priya Nair removed from the group')).toBeVisible();
  await write(page, 'A surprise party for her');
  await expect(button(page, 'React: A surprise party for her')).toBeVisible();
  await other.goto('/ChatList');
  await expect(button(other, /^Friday Night Padel/)).toBeVisible();
  await expect(other.getByText('surprise')).toHaveCount(0);

  for (const press of [/tap here for group info/, 'Add Members']) await button(page, press).click();
  await page.getByPlaceholder('Search Member').fill('priya nair');
  for (const press of [/^Priya Nair/, 'Add']) await button(page, press).click();
  await button(other, /^Friday Night Padel/).click();
  await write(other, 'Back again');
  await expect(button(page, /^Friday Night Padel Back again/)).toBeVisible();
});

test('a chat that is cleared for everyone empties on both phones', async ({ page, signIn, phone }) => {
  await signIn(rohan);
  await open(page, fridays);
  const other = await phone(priya, fridays);
  await loaded(other);
  await button(page, /tap here for group info/).click();
  await page.getByPlaceholder('Search group members').fill('nobody');
  await expect(page.getByText('No data found')).toBeVisible();
  for (const press of ['Clear Chat', 'Clear Chat for Everyone']) await button(page, press).click();
  await expect(field(page)).toBeVisible();
  for (const one of [page, other]) await expect(button(one, /^React: /)).toHaveCount(0);
});

test('a refused picture stays in its preview with its text, and is sent again', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(rohan);
  await open(page, pair);
  await choose(page, 'Attach');
  await sandbox.post('faults', { path: 'uploads', status: 500, body: { message: 'The store is full' } });
  await write(page, 'Our court');
  await expect(page.getByText('The store is full')).toBeVisible();
  await expect(field(page)).toHaveValue('Our court');

  await button(page, 'Send').click();
  await expect(button(page, 'Picture: Our court')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');
  await expect(button(page, 'Close preview')).toHaveCount(0);
});

test('public groups are joined and left; a mute whose answer is lost shows as it is', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(rohan);
  await page.goto('/ChatList/1');
  await button(page, 'Rejoin: Early Birds Indiranagar').click();
  await expect(page.getByText('Group rejoined successfully')).toBeVisible();
  for (const press of ['Join: Bengaluru Pickleball', /^Early Birds/, /tap here for group info/])
    await button(page, press).click();

  const mute = page.getByRole('switch', { name: 'Mute Notification' });
  await sandbox.post('faults', { path: 'chat/mute-chat-notification', loseAnswer: true });
  await mute.click();
  await expect(mute).toBeChecked();

  await button(page, 'Exit Group').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Exit Group' }).click();
  await expect(button(page, /^(Rej|J)oin: /)).toHaveText(['Rejoin']);
});

test('the tile "Groups" opens the public groups, whatever was chosen among the chats before', async ({
  page,
  signIn,
}) => {
  await signIn(rohan);
  await page.goto('/home');
  for (const visit of ['first', 'second']) {
    await button(page, /^Groups/).click();
    await expect(said(page, 'Early Birds Indiranagar'), visit).toBeVisible();
    await page.getByRole('tab', { name: 'Private Chats' }).click();
    await expect(said(page, 'Ananya Iyer')).toBeVisible();
    await page.getByRole('tab', { name: 'Play' }).click();
  }
});

test('Back ends a selection before it leaves the tab, and a tab left in the middle of one starts afresh', async ({
  page,
  signIn,
}) => {
  await signIn(rohan);
  await page.goto('/home');
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await holdByFinger(page, button(page, /^Ananya Iyer/).getByLabel('1 unread')); // which goes under the finger
  await said(page, 'Office League').tap();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
  await page.goBack();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(page).toHaveURL(/ChatList/);
  await page.goBack();
  await expect(page).toHaveURL(/home/);

  await page.getByRole('tab', { name: /^Chat/ }).click();
  await button(page, /^Ananya Iyer/).click();
  await hold(page, '45. Yes! I will look for a court.');
  await expect(button(page, 'Delete')).toBeVisible();
  for (const tab of [/^Play/, /^Chat/]) await page.getByRole('tab', { name: tab }).click();
  await expect(page).toHaveURL(/ChatList/);
});

test('a deletion of chats that fails says so and keeps the selection', async ({ page, signIn, sandbox }) => {
  await signIn(rohan);
  await page.goto('/ChatList');
  await hold(page, 'Priya Nair');
  await said(page, 'Office League').click();
  await sandbox.post('faults', { path: 'chat/delete-chat', status: 500, body: { message: 'Not now' } });
  for (const press of ['Delete', 'Continue']) await button(page, press).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
  for (const press of ['Delete', 'Continue']) await button(page, press).click();
  await expect(shown(page, /Priya Nair|Office League/)).toHaveCount(0);

  // A row that is swiped to the left has a button of its own.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await said(page, 'Ananya Iyer').dragTo(said(page, 'Ananya Iyer'), {
    sourcePosition: { x: 200, y: 10 },
    targetPosition: { x: 60, y: 10 },
    steps: 10,
  });
  for (const press of ['Delete', 'Continue']) await button(page, press).click();
  await expect(said(page, 'Ananya Iyer')).toHaveCount(0);
});

test('who has deleted a chat can write there again', inSecondVoice, async ({ page, signIn }) => {
  await signIn(rohan);
  await page.goto('/ChatList');
  await hold(page, 'Priya Nair');
  for (const press of ['Delete', 'Continue']) await button(page, press).click();
  await expect(said(page, 'Priya Nair')).toHaveCount(0);
  await page.goto(`/profile1/${seededId('person 4')}`);
  await button(page, 'Message').click();
  await write(page, 'Back again');
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await expect(button(page, /^Priya Nair Back again/)).toBeVisible();
});

test('support, a club, a booking and a match have chats', inBothVoices, async ({ page, signIn, voice }) => {
  await signIn(rohan);
  await page.goto('/home');
  await button(page, 'Help').click();
  await expect(page.getByRole('heading', { name: 'Quillo Support' })).toBeVisible();
  await write(page, 'My refund?');
  await expect(said(page, 'Received: My refund?')).toBeVisible();
  await choose(page, 'Attach');
  await expect(button(page, 'React: Picture')).toBeVisible();
  if (voice === 'first') {
    await button(page, /tap here for group info/).click();
    await expect(shown(page, 'Admin')).toBeVisible();
    await expect(shown(page, 'Beginner')).toHaveCount(0); // support has no level
  }

  await page.goto(`/FacilityDetails/${seededId('club Baseline Padel Club')}`);
  await button(page, 'Chat').click();
  await expect(page.getByRole('heading', { name: 'Baseline Padel Club - Rohan Mehta' })).toBeVisible();

  await page.goto('/MyBookings');
  for (const press of [/07:00pm - 08:00pm/, 'Chat']) await button(page, press).first().click();
  await expect(page.getByRole('heading', { name: /^Baseline Padel Club - \d\d \w+ \d+$/ })).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, /^Quillo Support/)).toBeVisible();

  await page.goto(`/MatchDetails/${seededId('match his own')}`);
  await button(page, 'Chat').click();
  await expect(
    page.getByRole('heading', { name: /^MATCH - \d\d \w+ \d\d - \d\d:\d\d [AP]M$/ }),
  ).toBeVisible();

  await page.goto('/MessageBox/none');
  await expect(page).toHaveURL(/ChatList/);
});

test('messages that come odd or not at all break nothing', async ({ page, signIn }) => {
  await signIn(rohan);
  for (const [day, { answer, isFailure }] of Object.entries(badDays)) {
    await page.route(/get-message/, answer);
    const asked = page.waitForRequest(/get-message/);
    await page.goto(fridays);
    await asked;
    await expect(page.getByRole('progressbar').filter({ visible: true }), day).toHaveCount(0);
    await expect(field(page), day).toBeVisible();
    await expect(shown(page, /undefined|null|NaN|Invalid Date|\[object /), day).toHaveCount(0);
    if (isFailure) await expect(button(page, 'Try Again'), day).toBeVisible();
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  }
});

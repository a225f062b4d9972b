/*
 * Checks the home page and its notifications in a browser, mostly under trouble: slow, failing,
 * incomplete or absent answers, a lost network and impatient presses. Each test signs in first and
 * posts its faults to the sandbox before the step that should meet them. What the page did is then
 * read from the screen, the address or the sandbox's request log. Fixed pauses stand where
 * something must not happen, since there is no event to wait for.
 */
import type { Page } from '@playwright/test';

import { expect, hintIsSeen, test } from './quillo';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

test('a chosen city stays over a restart, a chosen sport does not', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/home');
  // The name may appear more than once, and a visibility check on several matches would fail, so
  // only its absence is ruled out.
  await expect(shown(page, 'Jayanagar Sports House')).not.toHaveCount(0);

  await press(page, 'Bengaluru');
  // Both entries end in spaces, which must not keep the city from being found.
  await page.getByLabel('Search by city').fill('new  ');
  await page.getByLabel('Search by city').fill('New Delhi ');
  await press(page, 'New Delhi');
  await expect(shown(page, 'Hauz Khas Padel Garden')).toBeVisible();
  await expect(shown(page, 'Jayanagar Sports House')).toHaveCount(0);

  await press(page, 'Sport filter');
  await page.getByRole('radio', { name: 'Pickleball' }).click();
  await expect(shown(page, 'Hauz Khas Padel Garden')).toHaveCount(0);
  await expect(shown(page, 'Leela Thomas')).not.toHaveCount(0);
  await expect(shown(page, 'Arjun Rao')).toHaveCount(0);

  // The reload is the restart: the city is still New Delhi, while the padel venue that the
  // Pickleball filter had hidden is back.
  await page.reload();
  await expect(page.getByRole('button', { name: 'New Delhi', exact: true })).toBeVisible();
  await expect(shown(page, 'Hauz Khas Padel Garden')).toBeVisible();

  await press(page, 'New Delhi');
  // With its only entry removed, the list of recent searches must lose its heading too.
  await press(page, 'Remove New Delhi');
  await expect(page.getByText('Recent Search')).toBeHidden();
});

test('an invitation is answered once, however often it is pressed', async ({ page, sandbox, signIn }) => {
  const requests = async (path: string) => (await sandbox.log('requests')).filter(row => row.path === path);
  await signIn('9000000001');
  await page.goto('/home');
  await press(page, 'Notifications');

  // From the newest: a game, a match, a partner, a pair and a score.
  const accept = page.getByRole('button', { name: /^Accept/ });
  // A locator is looked up afresh at each use, so this means the second Accept button at that
  // moment. It stays the match as long as the game above it is unanswered.
  const match = accept.nth(1);
  await sandbox.post('faults', { path: 'pushnotifications/accept-reject-match-invite', status: 500 });
  await match.click();
  await expect(page.getByText('This went wrong on purpose.')).toBeVisible();
  // A failed answer must not tell the other players that somebody joined.
  expect(await requests('pushnotifications/send-joined-match-notification')).toHaveLength(0);

  // The delay keeps the first request open while the second click of the double click arrives, so
  // a missing guard would show as an extra request.
  await sandbox.post('faults', { path: 'pushnotifications/accept-reject-match-invite', delayMs: 500 });
  await match.dblclick();
  await expect(match).toBeDisabled();
  await expect.poll(() => requests('pushnotifications/send-joined-match-notification')).toHaveLength(1);
  await expect(page).toHaveURL(/UserMatchJoinSummary/);
  await press(page, 'Back');
  await expect(match).toBeDisabled();
  // Two in all: the one that failed on purpose and a single one for the double click.
  expect(await requests('pushnotifications/accept-reject-match-invite')).toHaveLength(2);

  await page.getByRole('button', { name: 'Reject' }).nth(2).click();
  await expect(page.getByText('Invitation Rejected.')).toBeVisible();
  // An answered notice leaves the list and the next one moves up to index 2. Three answers there
  // bring the five buttons down to two, the game and the match.
  await accept.nth(2).click();
  await expect(page.getByText('You are successfully paired up!')).toBeVisible();
  await accept.nth(2).click();
  await expect(page.getByText('You accepted the score')).toBeVisible();
  await page.mouse.wheel(0, -9000);
  await expect(accept).toHaveCount(2);

  const isPage =
    (number: number) =>
    ({ path }: Record<string, unknown>) =>
      String(path).startsWith(`notifications/get-by-user/${number}/`);
  // Notices that vanish shorten the list, yet that alone must not load the second page; scrolling
  // down does.
  expect((await sandbox.log('requests')).filter(isPage(2))).toHaveLength(0);
  await page.mouse.wheel(0, 3000);
  await expect.poll(async () => (await sandbox.log('requests')).filter(isPage(2)).length).toBe(1);

  // The card was out of sight and gone meanwhile.
  await page.mouse.wheel(0, -9000);
  // The match is still disabled after its card was removed and built again, so that state has to
  // outlive the card.
  await expect(accept.and(page.locator('[aria-disabled=true]'))).toHaveCount(1);

  await accept.first().click();
  await expect(page.getByText('Game Invitation Accepted').first()).toBeVisible();
  await expect(page).toHaveURL(/home$/);
});

test('an answer on its way fetches nobody back, and a taken one is not asked for again', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/home');
  await press(page, 'Notifications');

  const accept = page.getByRole('button', { name: 'Accept' });
  // The answer itself succeeds and only the change to the notice fails. The button must stay
  // disabled, or an answer already taken could be sent twice.
  await sandbox.post('faults', { path: 'notifications/edit-by-id', status: 500 });
  const told = page.waitForResponse(/notifications\/edit-by-id/);
  await accept.nth(2).click();
  await told;
  await page.waitForTimeout(500);
  await expect(accept.nth(2)).toBeDisabled();

  // One second is enough to go back and open the courts before the answer arrives. Its message may
  // still appear, but it must not move the user to another page.
  await sandbox.post('faults', { path: 'bookings/add-player-booking-status', delayMs: 1000 });
  await accept.first().click();
  await page.goBack();
  await page.getByRole('button', { name: 'Courts near you' }).click();
  await expect(page.getByText('Game Invitation Accepted')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/Play$/);
});

test('a push moves no notice under the finger: its own comes with the next look', async ({
  page,
  sandbox,
  signIn,
}) => {
  const notices = /notifications\/get-by-user\/1\//;
  await signIn('9000000001');
  // The wait begins before the page is opened, so the first list can't slip by. Its content is
  // reused below for the altered answer.
  const listed = page.waitForResponse(notices);
  await page.goto('/home');
  const { data, ...body } = await (await listed).json();
  await press(page, 'Notifications');
  const accept = page.getByRole('button', { name: 'Accept' }).first();
  const place = await accept.boundingBox();

  // Copying a real notice keeps the fields a card needs; the new id makes it a separate entry.
  const notice = { ...data[0], _id: 'new', type: 'News', title: 'A new court' };
  // If the list is fetched from another origin, the browser lets the page read this answer only
  // with the header.
  const headers = { 'access-control-allow-origin': '*' };
  await page.route(notices, route => route.fulfill({ headers, json: { ...body, data: [notice, ...data] } }));
  // The request for the chat count serves as the sign that the push has reached the page.
  const heard = page.waitForResponse(/user-chat-count/);
  await sandbox.post('push', { mobile: '9000000001', title: 'Baseline', body: 'Come and see', data: {} });
  await heard;
  await page.waitForTimeout(500);
  // Had the new notice been put on top at once, the first Accept button would have moved down.
  expect(await accept.boundingBox()).toEqual(place);

  await press(page, 'Back');
  await page.getByRole('button', { name: /^Notifications/ }).click();
  await expect(shown(page, 'A new court')).toBeVisible();
});

test('the home page stands still while it loads, and fills up when the network returns', async ({
  page,
  context,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await sandbox.post('faults', { path: 'homescreen/get-all-tiles', delayMs: 1500 });
  await sandbox.post('faults', { path: 'banner/active-banners', delayMs: 1000 });
  await sandbox.post('faults', { path: 'bookings/get-public-matches', times: 5 });
  // The first record has an object where the second has a plain name. It must not keep the second
  // from being shown.
  const half = {
    statusCode: 0,
    result: {
      data: [
        { _id: 'odd', name: { first: 'Odd' } },
        { _id: 'half', name: 'Half a Coach' },
      ],
    },
  };
  await sandbox.post('faults', { path: 'coach/filter', status: 200, body: half, times: 5 });
  await page.goto('/home');

  const place = async () => (await page.getByText('Book a court', { exact: true }).boundingBox())?.y;
  const before = await place();
  await expect(page.getByText('Set your skill level')).toBeVisible();
  // The heading keeps its height on the page although tiles and banners arrive late, so their room
  // has to be reserved from the start.
  expect(await place()).toBe(before);
  await expect(page.getByText('Private Matches')).toHaveCount(0);
  await expect(page.getByText('Coaching Programs')).toBeVisible();
  await expect(page.getByText('Half a Coach')).toBeVisible();

  await context.setOffline(true);
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  // The network is still off, so trying again must leave the message up, whereas Close removes it
  // and the loaded content stays.
  await press(page, 'Try Again');
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByText('No Internet Connection')).toBeHidden();
  await expect(page.getByText('Set your skill level')).toBeVisible();

  // The faults end before the network returns, so that the requests sent on reconnecting get real
  // answers. Nothing is pressed: missing sections must fill in and the odd coaches be replaced by
  // themselves.
  await sandbox.endFaults();
  await context.setOffline(false);
  await expect(page.getByText('Private Matches')).toBeVisible();
  await expect(page.getByText('Gurpreet Singh').first()).toBeVisible();
  await expect(page.getByText('Half a Coach')).toHaveCount(0);
});

test('a tap on the tiles while they move by themselves opens none', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn('9000000001');
  // Local storage belongs to the origin, so the key is removed after signing in and before home
  // opens. Without it the tiles play their movement again.
  await page.evaluate(key => localStorage.removeItem(key), hintIsSeen);
  await page.goto('/home');
  const tile = page.getByRole('button', { name: /^My Events/ });
  // Playwright's own click waits until an element stands still, which would miss the moment. This
  // one watches the position frame by frame and clicks as soon as it changes.
  await tile.evaluate(async button => {
    const { x } = button.getBoundingClientRect();
    while (button.getBoundingClientRect().x === x) await new Promise(requestAnimationFrame);
    (button as HTMLElement).click();
  });
  await expect(page).toHaveURL(/home$/);
  await page.waitForTimeout(500);
  // The check above passes at once, so the address is read again after a pause to catch a late
  // change of page.
  expect(page.url()).toMatch(/home$/);
});

test('a home without any answer says why once, has only tabs with a page, and recovers', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  // Naming no path makes the fault hit every request, which is why it comes after signing in. Many
  // requests fail, but the reason may stand on the page only once.
  await sandbox.post('faults', { status: 503, body: { message: 'Back in a minute' }, times: 1000 });
  await page.goto('/home');
  await expect(page.getByText('Back in a minute')).toHaveCount(1);
  const tabs = await page.getByRole('tab').count();

  await sandbox.endFaults();
  // Now only the configuration fails, and only once: Try Again brings the clubs but no promotions,
  // and returning from the notifications fetches it anew.
  await sandbox.post('faults', { path: 'config/fe' });
  await press(page, 'Try Again');
  await expect(shown(page, 'Top Clubs')).toBeVisible();
  await expect(page.getByText('Back in a minute')).toHaveCount(0);

  // Only the configuration switches promotions on.
  await expect(shown(page, 'Promotions')).toHaveCount(0);
  await press(page, 'Notifications');
  await press(page, 'Back');
  await expect(shown(page, 'Promotions')).toBeVisible();
  // The count taken without any answer must equal the one with the configuration loaded, so no tab
  // comes or goes.
  await expect(page.getByRole('tab')).toHaveCount(tabs);
});

/*
 * Plays an organiser and a player through the draw screen in a real browser, against a sandbox
 * whose records have ids computed from seed names. A test signs in, opens a draw by such an id,
 * acts through the small press, open and see helpers and then checks the screen, in places also
 * the sandbox's request log. Faults are posted to the sandbox ahead of the request they are meant
 * for, and a delay there keeps that request pending while a second click or a change of screen
 * happens.
 */
import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inSecondVoice, test } from './quillo';
import { button, shown } from './screens';

const organiser = '9000000003';
const player = '9000000001';

const drawOf = (name: string) => `/EventDraw/${seededId(`tournament ${name}`)}`;
/**
 * A name shared by several buttons presses the first of them instead of failing, so a check that
 * depends on how many there are has to use button() with a count.
 */
const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const open = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const bracket = (page: Page) => page.getByRole('region', { name: 'Bracket' });

/**
 * Waits for the dialog to be gone before it returns, since the caller's next press could otherwise
 * land on it. The lookahead keeps a button such as "Category chat" from being taken for the
 * chooser.
 */
async function chooseCategory(page: Page, name: RegExp) {
  await press(page, /^Category(?! chat)/);
  await page.getByRole('dialog').getByText(name).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function chooseCourts(page: Page) {
  for (const name of ['Court 1', 'Court 2']) await page.getByRole('checkbox', { name }).click();
}

/**
 * Keeps the requests that were meant to change something. The status is not looked at, so a
 * refused attempt counts as well as one that succeeded.
 */
const writes = (requests: Record<string, unknown>[], path: string) =>
  requests.filter(request => request.method !== 'GET' && String(request.path).includes(path));

test.describe('in London', () => {
  // The browser's zone differs from the Indian one in which matches are shown, so an hour worked
  // out in the zone of the device would fail the checks below.
  test.use({ timezoneId: 'Europe/London' });

  test('a knockout of 7 is drawn once, changed and published, and a player finds the match at its Indian hour', async ({
    page,
    phone,
    sandbox,
    signIn,
  }) => {
    test.slow(); // two phones
    const away = await phone(player, drawOf('Lakeview Knockout'));
    await chooseCategory(away, /Open Doubles/);
    await see(away, 'Draw is not scheduled for this category');

    await signIn(organiser);
    await page.goto(drawOf('Lakeview Knockout'));
    await chooseCategory(page, /Open Doubles/);
    await chooseCourts(page);
    // The delay keeps the first request open while the second click of the double click arrives,
    // which is the moment when a second draw could be asked for.
    await sandbox.post('faults', { method: 'POST', path: 'schedule-v2/create', delayMs: 500 });
    await button(page, 'Schedule').dblclick();
    // Seven teams in a bracket of eight places leave 8 - 7 = 1 bye.
    await expect(bracket(page).getByText('BYE')).toHaveCount(1);
    expect(writes(await sandbox.log('requests'), 'schedule-v2/create')).toHaveLength(1);

    await open(away, 'Information');
    await open(away, 'Draw');
    await see(away, 'Draw Not Published Yet');

    // The first match and the last one change their times.
    await press(page, 'Show table');
    await press(page, 'Edit fixtures');
    const slots = button(page, /^Exchange .*Court \d$/);
    // A label that ends in "18:30, Court 2" gives the hour "18:30" and the court "Court 2"; the
    // skipped element is the whole match. Both are read before the exchange, because the first
    // match has to carry them afterwards.
    const [, hour, court] = /(\d\d:\d\d), (Court \d)$/.exec(
      (await slots.last().getAttribute('aria-label'))!,
    )!;
    const team = await button(page, /^Exchange .* against /)
      .first()
      .getAttribute('aria-label');
    await slots.first().click();
    await slots.last().click();
    await press(page, 'Show bracket');
    await press(page, 'Keep Editing');
    // Listening starts before the press; a request sent at once would otherwise be missed and the
    // wait would time out.
    const saved = page.waitForRequest(request => request.method() === 'PATCH');
    await press(page, 'Save fixtures');
    // The first saved entry is checked against the hour that the last match had. Its time has no
    // zone, so the added Z makes it UTC, and Asia/Kolkata is 5:30 ahead: 13:00 becomes "18:30:00",
    // which is the hour from the label with the seconds added.
    const [{ start_time }] = (await saved).postDataJSON();
    expect(new Date(`${start_time}Z`).toLocaleTimeString('en-GB', { timeZone: 'Asia/Kolkata' })).toBe(
      `${hour}:00`,
    );
    await press(page, 'OK');

    await sandbox.post('faults', {
      method: 'PATCH',
      path: 'category/',
      status: 500,
      body: { message: 'Not today.' },
    });
    await press(page, 'Publish');
    await see(page, 'Not today.');
    await sandbox.post('faults', { method: 'PATCH', path: 'category/', delayMs: 500 });
    await button(page, 'Publish').dblclick();
    await see(page, 'Published');
    await expect(button(page, 'Publish')).toHaveCount(0);
    // One write is the attempt refused with status 500, the other comes from the double click. A
    // third would mean that both of its clicks were sent.
    expect(writes(await sandbox.log('requests'), 'update-category-publish')).toHaveLength(2);

    // The other category is as it was.
    await chooseCategory(page, /Open Single/);
    await expect(button(page, 'Schedule')).toBeVisible();

    await open(away, 'Information');
    await open(away, 'Draw');
    await expect(button(away, /^(Show table|Publish)$/)).toHaveCount(0);
    await press(away, 'Match details, match 1');
    const card = away.getByRole('group', { name: 'Match 1' });
    // The second word of the label is the one right after "Exchange", so this looks for the first
    // word of the team's name.
    await expect(card).toContainText(team!.split(' ')[1]!);
    await expect(card).toContainText(hour!);
    await expect(card).toContainText(court!);
  });
});

test('ten teams are drawn into groups, whose sizes the organiser confirms', async ({
  page,
  phone,
  sandbox,
  signIn,
}) => {
  test.slow(); // two phones
  await signIn(organiser);
  await page.goto(drawOf('Lakeview Groups'));
  await chooseCourts(page);
  await page.getByRole('textbox', { name: 'Number of Groups' }).fill('3');

  // Who has gone elsewhere is told: a question would take the press that is meant for the one that is open there.
  await sandbox.post('faults', { path: 'schedule-v2/create', delayMs: 3000 });
  await press(page, 'Schedule');
  await page.getByRole('tab', { name: 'Vikram' }).click();
  await press(page, 'Menu');
  await press(page, 'Logout');
  await see(page, /^Nothing is scheduled yet/);
  await expect(page.getByRole('dialog', { name: 'Logout Account' })).toBeVisible();
  await press(page, 'Cancel');

  await page.goto(drawOf('Lakeview Groups'));
  await press(page, 'Schedule');
  // Ten teams in three groups make three each with one left over, and Group A takes it: 4, 3 and
  // 3.
  await see(page, /Group A will have 4 teams/);
  await press(page, 'Confirm');
  await expect(page.getByRole('tab', { name: 'Group A' })).toBeInViewport({ ratio: 1 });

  await press(page, 'Edit fixtures');
  // Four teams that each meet once play 4 * 3 / 2 = 6 matches, so six slots can be edited.
  await expect(button(page, /^Update slot/)).toHaveCount(6);
  await open(page, 'Knockouts');
  await see(page, 'Knockouts have not been scheduled yet');
  await expect(button(page, /fixtures$/)).toHaveCount(0);

  const other = await phone(player, drawOf('Lakeview Groups'));
  await open(other, 'Group C');
  await see(other, 'Table Not Published Yet');
  await press(page, 'Publish');
  await see(page, 'Published');
  await open(other, 'Information');
  await open(other, 'Draw');
  await see(other, 'Team1');
});

test('complete groups go on to their knockout, once', async ({ page, sandbox, signIn }) => {
  await signIn(organiser);
  await page.goto(drawOf('Harvest Groups'));
  await open(page, 'Update Score');
  await see(page, 'Group A');
  await expect(button(page, 'Schedule KO Matches')).toHaveCount(0); // a match is left

  await chooseCategory(page, /Open Doubles/);
  await sandbox.post('faults', { method: 'POST', path: 'matches/schedule-ko', delayMs: 500 });
  await button(page, 'Schedule KO Matches').dblclick();
  await see(page, 'Matches created');
  await expect(button(page, 'Schedule KO Matches')).toHaveCount(0);
  expect(writes(await sandbox.log('requests'), 'schedule-ko-for-groups')).toHaveLength(1);

  await open(page, 'Draw');
  await open(page, 'Knockouts');
  await expect(bracket(page).getByRole('button', { name: /^Match details/ })).toHaveCount(2);
});

for (const [who, mobile] of Object.entries({ organiser, player })) {
  test(`a draw that fails to load is no empty one for the ${who}`, async ({ page, signIn }) => {
    const draws = /\/matches\?/;
    // The header lets a page read this made-up answer across origins. Without it the browser would
    // block the answer, and the app would see a broken connection instead of status 500.
    const headers = { 'access-control-allow-origin': '*' };
    await signIn(mobile);
    await page.route(draws, route =>
      route.fulfill({ headers, status: 500, json: { message: 'Not today.' } }),
    );
    await page.goto(drawOf('Harvest Knockout'));
    await see(page, 'The draw did not load');

    // Playwright asks the handler registered last first, so this one replaces the failure above. A
    // success without data has to count as not loaded too, not as a draw that has no matches.
    await page.route(draws, route => route.fulfill({ headers, json: { code: 'SUCCESS', data: null } }));
    // The message from the first failure is already on the screen, so the check after this line
    // means something once the second answer has arrived.
    await Promise.all([page.waitForResponse(draws), press(page, 'Try Again')]);
    await see(page, 'The draw did not load');
    await expect(shown(page, /^Schedule$|not scheduled|Publish/)).toHaveCount(0);

    // Both handlers were registered under this same expression, so one call removes the two and
    // the sandbox answers again.
    await page.unroute(draws);
    await press(page, 'Try Again');
    await expect(bracket(page)).toContainText('Winner');
  });
}

test('a match is in progress from its hour on', inSecondVoice, async ({ page, signIn }) => {
  await signIn(player);
  await page.goto(drawOf('Harvest Knockout'));
  await expect(bracket(page)).toContainText('Winner');
  await expect(bracket(page)).not.toContainText('Match in progress');
  await page.clock.setFixedTime(Date.now() + 21 * 24 * 60 * 60_000);
  await page.reload();
  await expect(bracket(page)).toContainText('Match in progress');

  // Date.now() runs in the test's own process, whose clock is not the fixed one of the page. This
  // is therefore 23 days from today, not 23 days after the 21 set above.
  await page.clock.setFixedTime(Date.now() + 23 * 24 * 60 * 60_000); // the tournament is over
  await page.reload();
  await expect(bracket(page)).toContainText('Winner');
  await expect(bracket(page)).not.toContainText('Match in progress');
});

test('a bracket of 128 is dragged and zoomed within reach, and one card is open at a time', async ({
  page,
  sandbox,
  signIn,
}) => {
  const { tournament_id } = await sandbox.post('tournaments', {
    name: 'Large',
    format: 'knockout',
    teams: 128,
  });
  await signIn(organiser);
  await page.goto(`/EventDraw/${tournament_id}`);
  const cards = page.getByRole('group', { name: /^Match \d+$/ });
  await press(page, 'Match details, match 1');
  // A check for a single text fails when the locator finds several elements, so it also proves
  // that no second card is open.
  await expect(cards).toContainText('Large');
  await press(page, 'Match details, match 1');
  await expect(cards).toHaveCount(0);
  await press(page, 'Match details, match 2');
  await press(page, 'Match details, match 1');
  await expect(cards).toHaveAccessibleName('Match 1');
  await page.keyboard.press('Escape');
  await expect(cards).toHaveCount(0);

  await page.mouse.move(300, 700);
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 5 });
  await page.mouse.up();
  // The pointer went 100 pixels left and 200 up, so the smaller of the two scroll offsets should
  // be near 100. Asking for more than 90 leaves some slack, and polling allows for scrolling that
  // settles late.
  await expect
    .poll(() => bracket(page).evaluate(view => Math.min(view.scrollLeft, view.scrollTop)))
    .toBeGreaterThan(90);

  const height = () => bracket(page).evaluate(view => view.scrollHeight);
  const full = await height();
  for (let times = 0; times < 8; times++) await bracket(page).press('-');
  // A precision of -1 accepts a difference below 5 pixels, so rounding in the scaled layout does
  // no harm.
  expect(await height()).toBeCloseTo(full / 2, -1);

  // A count of 0 means that the match is not in the document at all, not merely out of sight: what
  // lies far from the visible part is drawn when it is scrolled to.
  await expect(bracket(page).getByText('Match 64', { exact: true })).toHaveCount(0); // far away
  await bracket(page).press('End');
  await expect(bracket(page).getByText('Match 64', { exact: true })).toHaveCount(2);
});

/*
 * Plays matches of tournaments through to their winners as organiser, referee and player, often on
 * several phones at once. The helpers find a match by its number, type a score such as "6-4 6-3
 * 0-0" into its card and lock it. Many tests then read the sandbox's log of requests, to tell a
 * score that was saved once from one that was lost or sent twice. Held requests and posted faults
 * open the moments between sending and answer, in which a second press or a reload could do harm.
 */
import type { Locator, Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inSecondVoice, test } from './quillo';
import { button, search, shown } from './screens';

const [rohan, organiser, priya] = ['9000000001', '9000000003', '9000000004'];

const tournament = (name: string) => seededId(`tournament ${name}`);
const home = (name: string) => `/KnockOutHome/${tournament(name)}`;
/**
 * An id is made in two steps, first for the category within its tournament and then for the
 * numbered match in it, so match 3 of two categories has two different ids.
 */
const matchId = (name: string, category: string, number: number) =>
  seededId(`match ${number} of ${seededId(`${category} of ${tournament(name)}`)}`);

const press = (on: Page | Locator, name: string | RegExp) => button(on, name).click();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The comma ends the number: without it, "Match 1" would also find match 10.
 */
const cardOf = (page: Page, number: number) =>
  page.getByRole('group', { name: new RegExp(`^Match ${number},`) });
const cup = (on: Page | Locator, team: number) => on.getByRole('img', { name: `Team ${team} has won` });
const field = (on: Page | Locator, set: number, team: number) =>
  on.getByRole('textbox', { name: `Set ${set}, team ${team}` });
/**
 * Returns a function, so that expect.poll can read the fields anew at each attempt. Empty fields
 * leave their spaces: four filled and two empty ones give "7 5 0 6" with two spaces after it.
 */
const typedIn = (on: Page | Locator) => () =>
  on.getByRole('textbox').evaluateAll(fields => fields.map(one => (one as HTMLInputElement).value).join(' '));

// A card far to the right is not drawn until it comes near, and may be drawn anew while its list scrolls.
async function scrollTo(page: Page, number: number) {
  const card = cardOf(page, number);
  const drawn = page.getByRole('group', { name: /^Match \d/ });
  // The whole step is repeated until it succeeds, as the card can be replaced between being found
  // and being scrolled to.
  await expect(async () => {
    // Bringing the last drawn card into view makes the list draw the ones after it, so the search
    // works towards the end.
    if ((await card.count()) === 0) await drawn.last().scrollIntoViewIfNeeded();
    // The short limit gives up on a card that was replaced and leads to a fresh attempt, instead
    // of waiting out the usual time.
    await card.scrollIntoViewIfNeeded({ timeout: 300 });
  }).toPass();
  return card;
}

/**
 * Expects the sheet to be open already and leaves it to the caller to check that the referee has
 * arrived on the card.
 */
async function chooseReferee(page: Page, name: string) {
  const sheet = page.getByRole('dialog');
  await search(sheet.getByLabel('Search Players', { exact: true }), name, button(sheet, /^Arjun Rao/));
  await press(sheet, new RegExp(`^${name}`));
  await press(sheet, 'Add');
}

// '6-4 6-3 0-0'
async function type(on: Page | Locator, score: string) {
  // Both indexes start at 0 and the field names at 1: in "6-4 6-3", the 3 has set index 1 and side
  // index 1 and goes to set 2, team 2.
  for (const [at, set] of score.split(' ').entries()) {
    for (const [side, games] of set.split('-').entries()) await field(on, at + 1, side + 1).fill(games);
  }
}

/**
 * Takes a match from its closed card to a locked score. The fields disappear once the score is
 * accepted, so the caller can go on from there.
 */
async function lock(page: Page, number: number, score: string) {
  const card = await scrollTo(page, number);
  await press(card, /^Update Score:/);
  await type(card, score);
  await press(card, /^Update:/);
  await press(page, 'OK');
  await expect(card.getByRole('textbox')).toHaveCount(0);
  return card;
}

// The request doesn't leave the phone until it is let through.
async function hold(page: Page, method: string, path: string) {
  let letThrough = () => {};
  // The function given to a Promise runs at once, so letThrough is already the real one when hold
  // returns it.
  const held = new Promise<void>(resolve => (letThrough = resolve));
  await page.route(`**/${path}`, async route => {
    // Requests with another method go on unhindered. Once let through, later ones with this method
    // pass as well, since the promise stays resolved.
    if (route.request().method() === method) await held;
    await route.continue();
  });
  return letThrough;
}

/**
 * Keeps the order of the log, so that [503, 200] reads as a failure followed by a success.
 */
const statusesOf = (requests: Record<string, unknown>[], method: string, path: string) =>
  requests
    .filter(row => row.method === method && String(row.path).includes(path))
    .map(({ status }) => status);

test('an appointed referee locks the last group match, and the knockout is played to its winner', async ({
  phone,
  sandbox,
}) => {
  // Three phones and a whole knockout need more than the usual time. Playwright triples the limit
  // for this test.
  test.slow();
  const failReports = (times: number) =>
    sandbox.post('faults', { method: 'POST', path: 'matches/complete', status: 503, times });
  const reports = async () => statusesOf(await sandbox.log('requests'), 'POST', 'matches/complete');

  const referee = await phone(priya, home('Harvest Groups'));
  await expect(tab(referee, 'My Matches')).toBeVisible();
  // Being a player gives no right to enter scores: the tab appears only after the organiser has
  // appointed her below.
  await expect(tab(referee, 'Update Score')).toHaveCount(0);

  const desk = await phone(organiser, home('Harvest Groups'));
  await tab(desk, 'Update Score').click();
  await tab(desk, 'Group B').click();
  await press(await scrollTo(desk, 6), /^\+ Match Referee/);
  await chooseReferee(desk, 'Priya Nair');
  await expect(button(cardOf(desk, 6), /^Match Referee Priya/)).toBeVisible();
  // The knockout isn't offered while the last group match is open.
  await expect(button(desk, 'Schedule KO Matches')).toHaveCount(0);

  // Her page was loaded before the appointment. Going to another tab is enough to learn of it,
  // without a reload.
  await tab(referee, 'Draw').click();
  await tab(referee, 'Update Score').click();
  await expect(tab(referee, 'Group B')).toHaveAttribute('aria-selected', 'true');
  // A referee sees the matches she was appointed to and no others, here match 6 alone.
  await expect(shown(referee, 'Match Count: 1')).toBeVisible();
  // The score itself is saved, but the report after it fails once. The page has to repeat the
  // report by itself, which gives [503, 200].
  await failReports(1);
  const last = await lock(referee, 6, '6-4 3-6 7-5');
  await expect(cup(last, 1)).toBeVisible();
  await expect.poll(reports).toEqual([503, 200]);
  // A completed match can't be opened for a new score. The press brings a message instead.
  await press(last, /^Update Score:/);
  await expect(shown(referee, 'Match is completed')).toBeVisible();
  // The group stage is over, yet the knockout is the organiser's to schedule and not the
  // referee's.
  await expect(button(referee, 'Schedule KO Matches')).toHaveCount(0);

  await tab(desk, 'Knockouts').click();
  // The double click must lead to a single request, which the log confirms below.
  await button(desk, 'Schedule KO Matches').dblclick();
  await expect(shown(desk, 'Matches created')).toBeVisible();
  // Four teams go on, so there are two matches, 7 and 8. The final is added when both have been
  // reported.
  await expect(shown(desk, 'Match Count: 2')).toBeVisible();
  await expect(button(desk, 'Schedule KO Matches')).toHaveCount(0);
  expect(statusesOf(await sandbox.log('requests'), 'POST', 'schedule-ko')).toHaveLength(1);

  // The report that fills the final gets through only after a restart.
  await lock(desk, 7, '6-1 6-1 0-0');
  // The two reports of match 6 are in the log already, so the third is that of match 7.
  await expect.poll(reports).toHaveLength(3);
  await failReports(100);
  // Both sets go to team 2. The score is locked, but with its report failing the final can't be
  // made and the count stays at 2.
  await lock(desk, 8, '2-6 2-6 0-0');
  await expect.poll(async () => (await reports()).at(-1)).toBe(503);
  await expect(shown(desk, 'Match Count: 2')).toBeVisible();
  // The report that is still owed has to survive this reload, as nobody enters the score again.
  await desk.reload();
  await tab(desk, 'Update Score').click();
  await tab(desk, 'Knockouts').click();
  await expect(shown(desk, 'Match Count: 2')).toBeVisible();
  await sandbox.endFaults();
  // The repetition comes in its own time after the faults have ended, hence the longer wait.
  await expect(shown(desk, 'Match Count: 3')).toBeVisible({ timeout: 20_000 });
  // Team 2 wins the first and third sets and team 1 the second, so the cup below belongs to team
  // 2.
  await lock(desk, 9, '6-7 7-6 4-6');

  const player = await phone(rohan, home('Harvest Groups'));
  await tab(player, 'Matches').click();
  await tab(player, 'Knockouts').click();
  const final = cardOf(player, 9).first(); // the other category's follows
  await expect(cup(final, 2)).toBeVisible();
  // A mere player can share a match and nothing else.
  await expect(final.getByRole('button')).toHaveCount(1);
  await press(final, /^Share /);
  // The two spaces after "play" belong to the message as it is sent, and the pattern counts them
  // on purpose.
  await expect
    .poll(() => sandbox.log('shares'))
    .toMatchObject([
      {
        message: expect.stringMatching(
          /^Join a match to play {2}on \S+ at \d\d:\d\d [ap]m at your favourite tournament Harvest Groups/,
        ),
        url: expect.stringContaining(`/mm/${matchId('Harvest Groups', 'Open Single', 9)}`),
      },
    ]);
});

test(
  'a typed score stays through other tabs, a reload and a refusal, until it is locked',
  inSecondVoice,
  async ({ page, signIn, sandbox }) => {
    // The path is that of one match, so the fault posted for it further down leaves requests for
    // other matches alone.
    const path = `matches/${matchId('Harvest Knockout', 'Open Doubles', 3)}`;
    await signIn(organiser);
    await page.goto(home('Harvest Knockout'));
    await tab(page, 'Update Score').click();
    const card = await scrollTo(page, 3);
    await expect(card.getByRole('img', { name: /has won/ })).toHaveCount(0);
    await press(card, /^Update Score:/);
    // The fields clean what is typed: "07" becomes 7 and "x5" becomes 5.
    await field(card, 1, 1).pressSequentially('07');
    await field(card, 1, 2).pressSequentially('x5');
    // A field that is entered and left empty turns into 0, while the third set, which is not
    // touched, stays empty.
    await field(card, 2, 1).focus();
    await field(card, 2, 2).pressSequentially('6');
    await expect.poll(typedIn(card)).toBe('7 5 0 6  ');
    // With two fields of the third set empty, the score is refused before anything is asked or
    // sent.
    await press(card, /^Update:/);
    await expect(shown(page, 'All score fieldd should filled')).toBeVisible();

    // "Cancel" closes the fields but keeps what was typed: the first two sets are still there
    // after the other tab.
    await press(card, /^Cancel:/);
    await tab(page, 'My Matches').click();
    await tab(page, 'Update Score').click();
    await press(await scrollTo(page, 3), /^Update Score:/);
    await field(card, 3, 1).fill('0');
    await field(card, 3, 2).fill('0');
    await press(card, /^Add set/);
    await page.reload();
    await tab(page, 'Update Score').click();
    await scrollTo(page, 3);
    // The card comes back from the reload open for typing, with the added fourth set and its
    // zeros.
    await expect.poll(typedIn(card)).toBe('7 5 0 6 0 0 0 0');

    // The list can't be loaded again either.
    await sandbox.post('faults', {
      method: 'GET',
      path: 'matches/get-update-score',
      status: 500,
      times: 100,
    });
    // 7-5 goes to team 1 and 0-6 to team 2, and the two sets at 0-0 to nobody. At one set each
    // there is no winner to send on.
    await press(card, /^Update:/);
    await press(page, 'OK');
    await expect(shown(page, 'A knockout match needs a winner.')).toBeVisible();
    await expect.poll(typedIn(card)).toBe('7 5 0 6 0 0 0 0');
    expect(statusesOf(await sandbox.log('requests'), 'POST', 'matches/complete')).toEqual([]);

    // The fourth set now stands at 0-6, which gives team 2 its second set and the match a winner.
    await field(card, 4, 2).fill('6');
    // Neither this answer nor the list can tell the page what became of the score, yet the card
    // has to show it as locked.
    await sandbox.post('faults', { method: 'PATCH', path, loseAnswer: true });
    await press(card, /^Update:/);
    await press(page, 'OK');
    await expect(cup(card, 2)).toBeVisible();
    await expect(card.getByRole('textbox')).toHaveCount(0);
    await sandbox.endFaults();
    await tab(page, 'Matches').click();
    await tab(page, 'Update Score').click();
    await expect(shown(page, 'Match Count: 5')).toBeVisible(); // the round's winners have gone on
  },
);

// Decides by a changing filter which of her matches the services seem to have published, and
// checks when the page follows them and when it keeps her own choice.
test('"My Matches" opens on the category and the group that the player is in, once they are published', async ({
  page,
  signIn,
}) => {
  // An empty name is the only one that this pattern matches, so at first no match gets through.
  let published = /^$/;
  await signIn(priya);
  await page.route('**/mymatches/**', async route => {
    const response = await route.fetch();
    const { data, ...rest } = await response.json();
    // The filter is read at the time of each answer. Giving it a new value changes what the next
    // request brings, without a new route.
    const seen = data.filter((match: { category_name: string }) => published.test(match.category_name));
    await route.fulfill({ response, json: { ...rest, data: seen } });
  });
  const isOn = (category: string) => expect(button(page, `Category: ${category}`)).toBeVisible();
  async function choose(category: string) {
    await press(page, /^Category/);
    await page.getByText(category).last().click();
    await isOn(category);
  }
  await page.goto(home('Harvest Groups'));
  await tab(page, 'My Matches').click();
  await expect(shown(page, 'No Matches Available')).toBeVisible();
  await choose('Open Doubles');
  await expect(shown(page, 'No Matches Available')).toBeVisible();
  await choose('Open Single');

  await tab(page, 'Draw').click();
  published = /Doubles/;
  await tab(page, 'My Matches').click();
  await expect(shown(page, /^Match Count: \d/)).toBeVisible();
  // "Open Single" was her last choice, but it was made before there was a match to see, so the
  // page moves to the category that has some.
  await isOn('Open Doubles');
  await expect(tab(page, 'Group B')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Standings').click();
  await isOn('Open Doubles'); // the choice is the same everywhere

  await choose('Open Single');
  // Both categories match now. Having chosen "Open Single" while matches were there, she stays in
  // it.
  published = /Open/;
  await tab(page, 'My Matches').click();
  await expect(shown(page, /^Match Count: \d/)).toBeVisible();
  await isOn('Open Single');
  // Answers that are still on their way when the test ends must not make it fail.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('"My Matches" takes no failure for none, and "Try Again" leads to the matches', async ({
  page,
  signIn,
}) => {
  await signIn(priya);
  // The two requests differ in their query: the first pattern ends with the id, and the second
  // demands a question mark after it.
  const [ofAll, ofGroups] = [/\/mymatches\/\w+$/, /\/mymatches\/\w+\?/];
  // The services have a port of their own, so the browser treats them as another origin. Without
  // this header it would withhold the made-up answer, and the page would see a broken connection
  // instead of a 500.
  const headers = { 'access-control-allow-origin': '*' };
  for (const lists of [ofAll, ofGroups])
    await page.route(lists, route =>
      route.fulfill({ headers, status: 500, json: { message: 'Not today.' } }),
    );
  await page.goto(home('Harvest Groups'));
  await tab(page, 'My Matches').click();
  // The failures are lifted one at a time. The first "Try Again" gets past the list of all matches
  // and runs into the one of the groups, so the same message has to appear a second time.
  for (const lists of [ofAll, ofGroups]) {
    await expect(shown(page, 'The matches did not load')).toBeVisible();
    await page.unroute(lists);
    await press(page, 'Try Again');
  }
  await expect(shown(page, /^Match Count: \d/)).toBeVisible();
  await expect(tab(page, 'Group B')).toHaveAttribute('aria-selected', 'true');
});

test('a referee enters the score of an unplayed croatia match, and not its points', async ({ phone }) => {
  const desk = await phone(organiser, home('Harvest League'));
  await tab(desk, 'Update Score').click();
  await press(await scrollTo(desk, 5), /^Add match referee/);
  await chooseReferee(desk, 'Priya Nair');
  await expect(button(cardOf(desk, 5), /^Match Referee Priya/)).toBeVisible();

  const referee = await phone(priya, home('Harvest League'));
  await tab(referee, 'Update Score').click();
  await press(cardOf(referee, 5), /^Update Score & Points/);
  await press(referee, 'Edit scores');
  await type(referee, '6-4 6-3 0-0');
  // The points are left to the organiser, while the sets may be entered by the referee.
  await expect(button(referee, 'Edit points')).toHaveCount(0);
  await press(referee, 'Save scores');
  // The dialog's text may contain line breaks, which a dot skips only with the flag "s".
  await expect(referee.getByRole('dialog')).toContainText(/ against .*6-4, 6-3/s);
  await press(referee, 'OK');
  await expect(cup(referee, 1)).toBeVisible();
});

test('a croatia walkover is cancelled, then saved with its sets and points', async ({
  page,
  signIn,
  sandbox,
}) => {
  // Collects the bodies in the order in which they leave the page, including those that are
  // refused.
  const saves: unknown[] = [];
  page.on('request', request => request.method() === 'PATCH' && saves.push(request.postDataJSON()));
  const walkover = page.getByRole('checkbox', { name: 'Walk Over?' });
  const no = page.getByRole('radio', { name: 'No' });
  const points = (team: number) => page.getByRole('textbox', { name: `Points of team ${team}` });
  // Stands for 6-0 6-0 0-0. The games travel as text, unlike the points, which are numbers.
  const match_score = ['6', '6', '0'].map(score1 => ({ score1, score2: '0' }));

  await signIn(organiser);
  await page.goto(home('Harvest League'));
  await tab(page, 'Update Score').click();
  await press(await scrollTo(page, 3), /^Update Score & Points/);
  await walkover.click();
  // A walkover doesn't excuse the organiser from filling in the sets, and the message says so.
  await press(page, 'Update');
  await expect(shown(page, 'All score fieldd should filled')).toBeVisible();
  await press(page, 'Cancel');
  await expect(walkover).not.toBeChecked();

  await press(page, 'Edit scores');
  await type(page, '1-1 1-1 1-1');
  await press(page, 'Cancel: scores');
  await press(page, 'Edit scores');
  // Six empty fields joined by spaces give five spaces, so nothing is left of the cancelled 1-1
  // sets.
  await expect.poll(typedIn(page)).toBe('     ');
  await type(page, '6-0 6-0 0-0');
  await walkover.click();
  await no.click();

  // Saving the points leaves the rest as it is typed.
  await press(page, 'Edit points');
  // An emptied field is refused on the page. That attempt is missing from the saves at the end,
  // where the points appear once, as 3 and 1.
  await points(2).fill('');
  await press(page, 'Save points');
  await press(page, 'OK');
  await expect(shown(page, 'Point for team2 can not be empty should be 0 at least')).toBeVisible();
  await points(1).fill('3');
  await points(2).fill('1');
  await press(page, 'Update: points');
  await press(page, 'OK');
  await expect(button(page, 'Edit points')).toBeVisible();
  // The answer to saving the points brings fresh data for the match, which must not overwrite the
  // walkover that is still unsaved.
  await expect(no).toBeChecked();

  // The refused scores stay as typed, so pressing again sends the same body a second time.
  await sandbox.post('faults', {
    method: 'PATCH',
    path: 'matches/update-crotaia-match',
    status: 409,
    body: { message: 'Not now.' },
  });
  await press(page, 'Save scores');
  await press(page, 'OK');
  await expect(shown(page, 'Not now.')).toBeVisible();
  await press(page, 'Update: scores');
  await press(page, 'OK');
  await expect(cup(page, 1)).toBeVisible();

  // An uninformed walkover stays one with the next save.
  await press(page, 'Back');
  await expect(cup(cardOf(page, 3), 1)).toBeVisible();
  await press(cardOf(page, 3), /^Update Score & Points/);
  await expect(no).toBeChecked();
  await expect(shown(page, /^1$/)).toBeVisible();
  await press(page, 'Edit scores');
  // The scores are still open for editing after the reload, so "Save scores" can be pressed
  // without opening them again.
  await page.reload();
  await press(page, 'Save scores');
  await press(page, 'OK');
  await expect(shown(page, 'Updated')).toBeVisible();
  const score = { walkover: true, match_complete: true, match_score, walkover_status: 'uninformed' };
  // One save of the points and three of the scores: the refused one, its repetition and the one
  // after the reload. The last still says "uninformed", although "No" was not pressed again.
  expect(saves).toEqual([
    { team1: true, team2: true, team1_points: 3, team2_points: 1 },
    score,
    score,
    score,
  ]);
});

test('a score on its way is sent once, and one for exchanged teams is not locked unnoticed', async ({
  page,
  phone,
  signIn,
  sandbox,
}) => {
  const path = `matches/${matchId('Harvest Knockout', 'Open Doubles', 3)}`;
  const locks = async () => statusesOf(await sandbox.log('requests'), 'PATCH', path);
  await signIn(organiser);
  await page.goto(home('Harvest Knockout'));
  await tab(page, 'Update Score').click();
  const card = cardOf(page, 3);
  await press(card, /^Update Score:/);
  await type(card, '6-1 6-2 0-0');

  // On the organiser's other phone the two teams change sides.
  const desk = await phone(organiser, home('Harvest Knockout'));
  // Waiting begins before the tab is pressed, so that the answer can't slip by.
  const asked = desk.waitForResponse(/matches\/edit-draw/);
  await tab(desk, 'Fixtures').click();
  const rows = await asked;
  const { match_id, team1players, team2players, courtWithSlots } = (await rows.json()).data.response[0];
  // Cuts a time down to its minutes and puts a space for the T: "2030-05-01T08:30:00.000Z" becomes
  // "2030-05-01 08:30".
  const inUtc = (time: string) => time.slice(0, 16).replace('T', ' ');
  // Sends the change as the organiser's page would, with the authorization taken from its own
  // request. Times and court go back as they came, and only the teams change places. A refusal
  // throws, so the test can't go on with the teams unchanged.
  await desk.request.patch(new URL('update-draw', rows.url()).href, {
    headers: { authorization: rows.request().headers().authorization! },
    failOnStatusCode: true,
    data: [
      {
        _id: match_id,
        team1: team2players.team_id,
        team2: team1players.team_id,
        start_time: inUtc(courtWithSlots.start_time),
        end_time: inUtc(courtWithSlots.end_time),
        courtId: courtWithSlots.court_id,
      },
    ],
  });

  // The label tells which teams the card shows. It has to differ once the page has learned of the
  // exchange.
  const before = await card.getAttribute('aria-label');
  await press(card, /^Update:/);
  await press(page, 'OK');
  await expect(shown(page, /^The teams of this match have changed/)).toBeVisible();
  await expect(card).not.toHaveAttribute('aria-label', before!);
  await expect.poll(typedIn(card)).toBe('6 1 6 2 0 0');
  // The typed 6-1 6-2 would now favour the wrong team, so it is kept in the fields but not sent.
  expect(await locks()).toEqual([]);

  // The same result seen from the other side: 6-1 becomes 1-6, and the winner is now team 2.
  await type(card, '1-6 2-6 0-0');
  const letThrough = await hold(page, 'PATCH', path);
  await press(card, /^Update:/);
  await expect(shown(page, /^This score was begun for /)).toBeVisible();
  await press(page, 'OK');
  await tab(page, 'My Matches').click();
  await tab(page, 'Update Score').click();
  // The request is still held. Coming back from another tab must not free the card for a second
  // one.
  await expect(button(card, /^Update:/)).toBeDisabled();
  await expect(field(card, 1, 1)).not.toBeEditable();
  letThrough();
  await expect(cup(card, 2)).toBeVisible();
  await expect(shown(page, 'Match Count: 5')).toBeVisible();
  // A single successful lock in the whole test: the first attempt was stopped on the page and the
  // second was sent once.
  expect(await locks()).toEqual([200]);
});

test('a knockout whose answer is lost counts as made', async ({ page, signIn, sandbox }) => {
  await signIn(organiser);
  await page.goto(home('Harvest Groups'));
  await tab(page, 'Update Score').click();
  await press(page, /^Category/);
  await page.getByText('Open Doubles').last().click();
  const path = 'matches/schedule-ko-for-groups';
  await sandbox.post('faults', { path, loseAnswer: true });
  // Holding the request leaves time to change tabs while it is under way, and the button there has
  // to know of it.
  const letThrough = await hold(page, 'POST', path);
  await press(page, 'Schedule KO Matches');
  await tab(page, 'Knockouts').click();
  await expect(button(page, 'Schedule KO Matches')).toBeDisabled();
  letThrough();
  await expect(shown(page, 'Matches created')).toBeVisible();
  // The matches were made although no answer said so. With the button gone, they can't be asked
  // for again.
  await expect(shown(page, 'Match Count: 2')).toBeVisible();
  await expect(button(page, 'Schedule KO Matches')).toHaveCount(0);
});

test('a long day’s scores open on the first match that is left', async ({ page, signIn, sandbox }) => {
  // Sixteen teams who each meet once make 16 × 15 / 2 = 120 matches. With 100 played, number 101
  // is the first that is left.
  const crowd = { name: 'Long Day', format: 'round robin', teams: 16, played: 100 };
  const { tournament_id } = await sandbox.post('tournaments', crowd);
  await signIn(organiser);
  await page.goto(`/KnockOutHome/${tournament_id}`);
  await tab(page, 'Update Score').click();
  // Checked without scrollTo, since the list has to have opened at this card by itself.
  await expect(cardOf(page, 101)).toBeInViewport({ ratio: 0.95 });
  await lock(page, 101, '6-1 6-1 0-0');
  await expect(cup(cardOf(page, 101), 1)).toBeInViewport();

  // A late answer for one match closes no sheet that was opened for the next one since.
  const letThrough = await hold(page, 'PATCH', 'matches/update-match-referee/*');
  await press(await scrollTo(page, 102), /^\+ Match Referee/);
  await chooseReferee(page, 'Priya Nair');
  // Closes the sheet of match 102 while its request is held, so that the answer arrives when the
  // sheet of 103 is open.
  await page.keyboard.press('Escape');
  await press(await scrollTo(page, 103), /^\+ Match Referee/);
  letThrough();
  // The referee's name on one card shows that the late answer has been taken in, before the sheet
  // is checked.
  await expect(page.getByLabel(/^Match Referee Priya/)).toHaveCount(1);
  await page.waitForTimeout(500); // long enough for one that closes
  await expect(page.getByRole('dialog')).toBeVisible();
});

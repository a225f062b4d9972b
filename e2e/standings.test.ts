import { readFileSync } from 'node:fs';

import type { Locator, Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inSecondVoice, test } from './quillo';
import { button } from './screens';
import { savedSession } from './session.mjs';

const organiser = '9000000003';
const homeOf = (name: string) => `/KnockOutHome/${seededId(`tournament ${name}`)}`;
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const rowOf = (page: Page, name: string) =>
  page.getByRole('row').filter({ has: page.getByRole('img', { name }) });

async function open(page: Page, tournament: string, name: string) {
  await page.goto(homeOf(tournament));
  await tab(page, name).click();
}

// Key by key. A cell selects its text a moment after it gets the focus, and would swallow a quicker key.
async function typeOver(cell: Locator, text: string) {
  const selected = (input: HTMLInputElement) => input.selectionEnd! - input.selectionStart!;
  await cell.focus();
  await expect.poll(() => cell.evaluate(selected)).toBeGreaterThan(0);
  await cell.pressSequentially(text);
}

const headersOf = async (host: string) => ({
  authorization: JSON.parse(await savedSession(host, organiser)).AuthReducer.accessToken,
});

// A match that its first team wins once `lock` is called, as from a referee's phone.
async function winMatch(page: Page, host: string, tournament: string, number: number) {
  const tournament_id = seededId(`tournament ${tournament}`);
  const category_id = seededId(`Open Single of ${tournament_id}`);
  const url = `http://${host}:3001/vantor/api/matches/${seededId(`match ${number} of ${category_id}`)}`;
  const headers = await headersOf(host);
  const match_score = [{ score1: '6', score2: '2' }];
  const data = { tournament_id, category_id, match_status: 'Completed', match_score };
  const { data: match } = await (await page.request.get(url, { headers })).json();
  const lock = async () => expect(await page.request.patch(url, { headers, data })).toBeOK();
  return { winner: match.team1.name1 as string, lock };
}

const figuresOf = async (page: Page, name: string) =>
  (await rowOf(page, name).getByRole('cell').allInnerTexts()).toSpliced(1, 1);

test(
  'a correction made without a network is saved later, scores count on top, and the PDF says the same',
  inSecondVoice,
  async ({ page, context, host, sandbox, signIn, phone }) => {
    const { winner, lock } = await winMatch(page, host, 'Harvest Round Robin', 6);
    await signIn(organiser);
    await open(page, 'Harvest Round Robin', 'Standings');
    await expect(page.getByText('In Progress')).toBeVisible();
    await rowOf(page, winner).getByRole('img').hover();
    await page.mouse.wheel(900, 0);
    await expect(page.getByText('Head To Head')).toBeInViewport();
    await button(page, 'Edit standings').click();
    const [points, difference] = [field(page, `Points of ${winner}`), field(page, `Games Diff of ${winner}`)];
    await typeOver(points, '17.5');
    await difference.fill('-');
    await button(page, 'Save standings').click();
    await expect(page.getByText(`Games Diff of ${winner} is not a number.`)).toBeVisible();
    await typeOver(difference, '-30');

    await context.setOffline(true);
    await button(page, 'Save standings').click();
    await expect(page.getByText('Internet connection is unavailable.')).toBeVisible();
    await context.setOffline(false);
    await tab(page, 'Information').click();
    await button(page, 'Keep Editing').click();
    await expect(points).toHaveValue('17.5');
    await button(page, 'Save standings').dblclick();
    await expect(page.getByText('Standings updated successfully')).toBeVisible();
    const saves = (await sandbox.log('requests')).filter(({ path }) =>
      String(path).includes('update_standings'),
    );
    expect(saves).toHaveLength(1);

    await lock();
    const player = await phone('9000000001', homeOf('Harvest Round Robin'));
    await tab(player, 'Standings').click();
    await expect(player.getByText('Finalized')).toBeVisible();
    await expect(button(player, /^(Edit standings|Download)$/)).toHaveCount(0);
    const figures = await figuresOf(player, winner);
    const headings = (await player.getByRole('columnheader').allInnerTexts()).toSpliced(1, 1);
    const row = Object.fromEntries(headings.map((heading, at) => [heading, figures[at]]));
    const counted = { Ranks: '1', Points: '19.5', 'Matches Played': '3', 'Games\nDiff': '-26' };
    expect(row).toMatchObject(counted);

    const saving = page.waitForEvent('download');
    await button(page, 'Download').click();
    const file = await saving;
    expect(file.suggestedFilename()).toMatch(/^Standing_outcome_\d+\.pdf$/);
    const words = [...readFileSync(await file.path(), 'latin1').matchAll(/\((.*)\) Tj/g)].map(
      found => found[1],
    );
    expect(words.join(' ')).toContain(figures.toSpliced(1, 0, winner).join(' '));
  },
);

test("an NRT round's worth is changed and a bonus round added, its answer lost at first: the totals follow", async ({
  page,
  host,
  sandbox,
  signIn,
}) => {
  const { winner, lock } = await winMatch(page, host, 'Harvest NRT', 5);
  await signIn(organiser);
  await open(page, 'Harvest NRT', 'LeaderBoard');
  await expect(rowOf(page, winner)).toContainText('50 Pts');
  await button(page, 'Edit points').click();
  await expect(page.getByRole('heading', { name: 'Points', exact: true })).toBeVisible();
  await button(page, 'Edit points').click();
  await field(page, 'Round of R1').fill('QF');
  await field(page, 'Points of R1').fill('70');
  await button(page, 'Save points').click();
  await expect(rowOf(page, winner)).toContainText('70 Pts');

  await button(page, 'Edit leaderboard').click();
  await button(page, 'Add column').click();
  await button(page, 'Add').click();
  await expect(page.getByText('Round name is empty')).toBeVisible();
  await field(page, 'Round Name').fill('Bonus');
  await field(page, 'Point').fill('5');
  await button(page, 'Add').click();
  await field(page, `Bonus of ${winner}`).fill('25');
  await lock();
  await sandbox.post('faults', { method: 'PATCH', path: 'league-table/update_round', loseAnswer: true });
  await button(page, 'Save leaderboard').click();
  await expect(button(page, 'Edit leaderboard')).toBeVisible(); // saved again, 20 of them would count twice
  await expect(rowOf(page, winner)).toContainText('195 Pts');

  await button(page, 'Back').click();
  await expect(page.getByRole('columnheader')).toHaveText([
    'Rank',
    'Teams',
    'QF',
    '2',
    '3',
    'Bonus',
    'Total Points',
  ]);
  await expect.poll(() => figuresOf(page, winner)).toEqual(['1', '70', '100', '0', '25', '195 Pts']);
});

test('a round that the teams do not need is removed with its column, which goes out after the new points', async ({
  page,
  host,
  sandbox,
  signIn,
}) => {
  const id = seededId(`Open Single of ${seededId('tournament Harvest NRT')}`);
  await page.request.patch(`http://${host}:3001/vantor/api/category/update-winners-points-data?id=${id}`, {
    headers: await headersOf(host),
    data: { winners_points_data: [1, 2, 3, 4, 5].map(round => ({ _id: round, round, points: 50 })) },
  });
  await signIn(organiser);
  await page.goto(`/editpoint/${seededId('tournament Harvest NRT')}`);
  await button(page, 'Edit points').click();
  await expect(button(page, /^Remove round/)).toHaveCount(2);
  await button(page, 'Remove round R4').click();
  await button(page, 'Remove column 5').click();
  await button(page, 'Remove').click();
  await field(page, 'Points of R1').fill('80');

  await sandbox.post('faults', {
    method: 'PATCH',
    path: 'category/',
    status: 409,
    body: { message: 'Not now.' },
  });
  await button(page, 'Save points').click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await button(page, 'Save points').click();
  await expect(page.getByText('Leaderboard updated')).toBeVisible();
  await page.reload();
  await expect(page.getByText(/^R\d$/)).toHaveText(['R1', 'R2', 'R3', 'R5']);
  const board = page.getByRole('table', { name: 'Leaderboard' });
  await expect(board.getByRole('columnheader')).toHaveText(['Rank', 'Teams', '1', '2', '3', 'Total Points']);
  await expect(board.getByText('80 Pts')).toHaveCount(4);
});

test("a schedule form's own points are changed in the editor, and nothing is sent", async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(organiser);
  await open(page, 'Lakeview NRT', 'Draw');
  await button(page, 'Edit points').click();
  await expect(page.getByRole('heading', { name: 'Points', exact: true })).toBeVisible();
  await page.reload();
  await button(page, 'Edit points').click();
  await field(page, 'Points of R2').fill('120');
  await button(page, 'Save points').click();
  await button(page, 'Edit points').click();
  await field(page, 'Points of R3').fill('999');
  await button(page, 'Back').click();
  await button(page, 'Discard').click();
  await open(page, 'Lakeview NRT', 'Draw');
  await expect(page.getByText(/^R\d-\d+$/)).toHaveText(['R1-50', 'R2-120', 'R3-150']);
  expect((await sandbox.log('requests')).filter(({ method }) => method === 'PATCH')).toEqual([]);
});

test("a group's corrections are not dropped unasked, and its leaderboard follows them", async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(organiser);
  await open(page, 'Harvest Groups', 'Standings');
  await button(page, 'Edit standings').click();
  await field(page, /^Points of/)
    .last()
    .fill('9');
  await tab(page, 'Group B').click();
  await button(page, 'Keep Editing').click();

  const refusal = { status: 409, body: { message: 'Not now.' }, delayMs: 3000 };
  await sandbox.post('faults', { method: 'PATCH', path: 'league-table/update_standings', ...refusal });
  await button(page, 'Save standings').click();
  await tab(page, 'Group B').click();
  await button(page, 'Keep Editing').click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await button(page, 'Save standings').click();
  await expect(button(page, 'Edit standings')).toBeVisible();
  await tab(page, 'Knockouts').click();
  await expect(page.getByText('Knockouts have not been scheduled yet')).toBeVisible();

  await tab(page, 'LeaderBoard').click();
  await expect(page.getByText(/^\d+ Pts$/).first()).toHaveText('9 Pts');
  await tab(page, 'Knockouts').click();
  await expect(page.getByText('Knockouts not drawn yet')).toBeVisible();
});

test('with both tables of the points editor edited, Back and a pressed push ask once', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn(organiser);
  await open(page, 'Harvest NRT', 'LeaderBoard');
  const data = { notificationFor: 'KnockOutHome', id: seededId('tournament Harvest NRT') };
  for (const goBack of [
    () => button(page, 'Back').click(),
    () => page.evaluate(() => history.back()),
    () => sandbox.post('push', { mobile: organiser, data, opened: 'behind' }),
  ]) {
    await button(page, 'Edit points').click();
    await button(page, 'Edit leaderboard').click();
    await field(page, /^1 of/).first().fill('7');
    await button(page, 'Edit points').click();
    await field(page, 'Points of R1').fill('70');
    await goBack();
    await button(page, 'Keep Editing').click();
    await expect(page.getByText('Unsaved changes')).toHaveCount(0);
    await expect(field(page, 'Points of R1')).toHaveValue('70');
    await goBack();
    await button(page, 'Discard').click();
    await expect(tab(page, 'LeaderBoard')).toBeVisible();
    await expect(page).toHaveURL(/KnockOutHome/);
  }
});

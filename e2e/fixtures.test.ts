/*
 * Drives the fixtures table of a tournament in a browser: rearranging it by mouse, tap or finger,
 * saving it, leaving it unsaved, and downloading it as a PDF. Every test signs in before it opens
 * a tournament, and those that rearrange go through edit first and then address cells by line and
 * column. Where a failure is wanted, a fault for one path is posted to the sandbox before the
 * press that sends the request. The order of the times on screen is the usual proof of what a move
 * did.
 */
import { readFile } from 'node:fs/promises';

import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, test } from './quillo';
import { button, search } from './screens';

const [organiser, player] = ['9000000003', '9000000001'];
const league = `/KnockOutHome/${seededId('tournament Harvest League')}`;

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const mark = (page: Page, line: number, column: number) =>
  button(page, /^(Exchange|Keep) /).nth(line * 3 + column);
/**
 * Takes elements whose whole text is a time and drops hidden ones, so the list reads as the
 * visible lines from top to bottom.
 */
const times = (page: Page) => page.getByText(/^\d\d:\d\d$/).filter({ visible: true });
const firstTeam = (page: Page) => page.getByText(/^\w+ & \w+$/).first();

async function edit(page: Page) {
  await tab(page, 'Fixtures').click();
  await button(page, 'Edit fixtures').click();
}

async function drag(page: Page, column: number, lines: number) {
  const { x, y } = (await mark(page, 0, column).boundingBox())!;
  await page.mouse.move(x + 22, y + 22);
  await page.mouse.down();
  // Lines are taken as 90 pixels apart: three lines make 270, covered in six moves of 45 instead
  // of one jump.
  await page.mouse.move(x + 22, y + 22 + lines * 90, { steps: 6 });
  await page.mouse.up();
}

test('a refused arrangement stays, is corrected, and is saved though an answer is lost', async ({
  page,
  signIn,
  sandbox,
  phone,
}) => {
  await signIn(organiser);
  await page.goto(league);
  await edit(page);

  // Now a pair would play twice at nine.
  await drag(page, 2, 3);
  await expect(times(page)).toHaveText(['10:00', '09:00', '10:00', '09:00']);
  // The delay leaves time to press another tab while the save is still under way. The refusal must
  // show even so, and the arrangement must survive it.
  await sandbox.post('faults', { path: 'matches/update-draw', delayMs: 3000 });
  await button(page, 'Save fixtures').click();
  await tab(page, 'Information').click();
  await button(page, 'Keep Editing').click();
  await expect(page.getByRole('dialog').filter({ hasText: 'Error' })).toContainText("can't play both");
  await button(page, 'OK').click();
  await expect(times(page)).toHaveText(['10:00', '09:00', '10:00', '09:00']);

  // Two taps exchange cells as a drag does, which undoes the move. The first line then gets 15:00
  // and Court 3.
  await mark(page, 3, 2).click();
  await mark(page, 0, 2).click();
  await button(page, /^Update slot /)
    .first()
    .click();
  await button(page, '15:00').click();
  await button(page, 'Update').click();
  await expect(page.getByText('Select court', { exact: true })).toBeVisible();
  for (const press of ['Court 3', 'Update']) await button(page, press).click();
  await expect(times(page)).toHaveText(['15:00', '09:00', '10:00', '10:00']);

  // Without an answer the page can't know whether the save took effect, so pressing Save again
  // must end in success.
  await sandbox.post('faults', { path: 'matches/update-draw', loseAnswer: true });
  await button(page, 'Save fixtures').click();
  await expect(page.getByText(/does not answer/)).toBeVisible();
  await button(page, 'Save fixtures').click();
  await expect(page.getByText('Table edited sucessfully')).toBeVisible();

  const other = await phone(player, league);
  await tab(other, 'Fixtures').click();
  await expect(times(other).filter({ hasText: '15:00' })).toHaveCount(1);
  await expect(button(other, /^(Edit fixtures|Download)$/)).toHaveCount(0);
});

test('another tab and Back ask before they drop an arrangement', async ({ page, signIn }) => {
  await signIn(organiser);
  await page.goto('/AllEvent');
  await search(page.getByRole('searchbox'), 'Harvest League', button(page, /^Garden City Knockout/));
  await button(page, /^Harvest League/).click();
  await edit(page);
  const before = (await firstTeam(page).textContent())!;
  await drag(page, 0, 1);
  await expect(firstTeam(page)).not.toHaveText(before);

  // These are functions, not promises, so each way of leaving starts only in its own turn, after
  // the previous dialog is gone.
  for (const leave of [
    () => tab(page, 'Information').click(),
    () => page.goBack(),
    () => button(page, /back$/i).click(),
  ]) {
    await leave();
    await button(page, 'Keep Editing').click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(firstTeam(page)).not.toHaveText(before);
    await expect(page).toHaveURL(/KnockOutHome/);
  }
  // These two tabs raise no question, and the unsaved arrangement is still open afterwards.
  for (const name of ['Feed', 'Events']) await tab(page, name).click();
  await expect(button(page, 'Save fixtures')).toBeVisible();
  await button(page, /back$/i).click();
  await button(page, 'Discard').click();
  await expect(page).toHaveURL(/AllEvent/);
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('a mark drags its cell, and the table stays where it is', async ({ page, signIn }) => {
    await signIn(organiser);
    await page.goto(league);
    await edit(page);
    const before = (await mark(page, 2, 2).boundingBox())!;
    // Playwright's own touchscreen can tap but not drag, hence the protocol session, which needs a
    // Chromium browser.
    const screen = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove', up: number) =>
      screen.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: [{ x: before.x + 22, y: before.y + 22 - up }],
      });
    await touch('touchStart', 0);
    for (let up = 30; up <= 180; up += 30) await touch('touchMove', up);
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await expect(times(page)).toHaveText(['10:00', '09:00', '09:00', '10:00']);
    // An unchanged box shows that the finger moved the cell and did not scroll the table.
    expect(await mark(page, 2, 2).boundingBox()).toEqual(before);
    await expect(button(page, /^Keep /)).toHaveCount(0);
  });
});

test('a group that is played out still has its PDF', async ({ page, signIn }) => {
  await signIn(organiser);
  await page.goto(`/groupKnockoutHome/${seededId('tournament Harvest Groups')}`);
  await tab(page, 'Fixtures').click();
  await button(page, /^Category:/).click();
  await page.getByRole('radio', { name: 'Open Doubles' }).click();
  await expect(page.getByText('Match Completed')).toBeVisible();
  // The wait is set up before the press, or a quick download could be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()]);
  expect(file.suggestedFilename()).toMatch(/^Fixture_table_\d+\.pdf$/);
});

test('the fixtures come as a PDF, through the session like everything else', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(organiser);
  await page.goto(league);
  await tab(page, 'Fixtures').click();

  // A success status with JSON in place of a PDF must end in the error dialog. One request uses
  // the fault up, so the next Download gets a real file.
  await sandbox.post('faults', {
    path: 'matches/download-fixture',
    status: 200,
    body: { message: 'Success' },
  });
  await button(page, 'Download').click();
  await expect(page.getByText('Error processing PDF file.')).toBeVisible();
  await button(page, 'OK').click();

  const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()]);
  expect(file.suggestedFilename()).toMatch(/^Fixture_Table_\d+\.pdf$/);
  // Reading as latin1 turns each byte into one character, so binary parts can't upset the match,
  // and the pattern also runs across line breaks.
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF-[^]*Rohan Mehta/);

  await sandbox.post('expire', { mobile: organiser });
  await button(page, 'Download').click();
  await expect(page).toHaveURL(/SplashScreen|LoginScreen/);
});

test('a match without a time keeps no change from being saved', async ({ page, signIn }) => {
  await signIn(organiser);
  await page.goto(`/KnockOutHome/${seededId('tournament Banyan Doubles')}`);
  await page.getByRole('radio', { name: /^Open Single/ }).click();
  await edit(page);
  await expect(times(page)).toHaveCount(2); // of three matches
  await drag(page, 2, 1);
  await button(page, 'Save fixtures').click();
  await expect(page.getByText('Table edited sucessfully')).toBeVisible();
});

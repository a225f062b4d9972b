/*
 * Drives an organiser's work on a tournament in the browser: replacing a player after the draw,
 * setting seeds, messaging the players, and reloading a page. The tests start signed in with one
 * number, and `phone` gives a second page under another number to check what other people see.
 * `sandbox` arranges failing or slow answers and reads back which pushes went out. A fault has to
 * be posted before the press it is meant for, and one request uses it up, so repeating the press
 * goes through.
 */
import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, test } from './quillo';
import { button, shown } from './screens';

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const home = (tournament: string) => `/KnockOutHome/${seededId(`tournament ${tournament}`)}`;

/**
 * The wait starts before the press and is awaited after it. Awaiting it first would hang, and
 * starting it later could miss the event. Name and MIME type stay the same for any `content`, so a
 * refused file was refused for its bytes.
 */
async function attach(page: Page, content: string) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Choose File');
  await (
    await chooser
  ).setFiles({ name: 'Plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from(content) });
}

test.beforeEach(({ signIn }) => signIn('9000000003'));

test('a player who is hurt is replaced after the draw', async ({ page, phone }) => {
  await page.goto(home('Harvest Knockout'));
  await press(page, /Register Users/);
  await press(page, /^Remove team Rohan/);
  await press(page, 'Remove');
  // Once the draw exists a whole team can't be removed, so the test goes on to take out the one
  // player and leave his partner in place.
  await see(page, 'no team can enter or leave');
  await press(page, 'Remove player Rohan Mehta');
  await press(page, 'Remove');
  await see(page, 'Player Removed');

  const other = await phone('9000000004', page.url());
  await press(other, /^Add Player/);
  await see(other, 'Only organizer can add players');
  // The message above proves that the screen has loaded. Asked earlier, a count of zero would also
  // pass on a page that is still empty.
  await expect(button(other, /^Remove/)).toHaveCount(0);

  await press(page, /^Add Player/);
  await press(page, /^Priya Nair/);
  await press(page, 'Add');
  await see(page, 'Priya Nair is already in this category.');
  await press(page, /^Vikram Shetty/);
  // A double click must still end in one success, with Vikram as the second name beside the
  // partner who stayed.
  await button(page, 'Add').dblclick();
  await see(page, 'Player Added');
  await expect(button(page, /^Remove team .* & Vikram Shetty/)).toBeVisible();

  await other.goto(home('Harvest Knockout'));
  await other.getByRole('tab', { name: 'Draw' }).click();
  await see(other, 'Vikram');
  await expect(shown(other, 'Rohan')).toHaveCount(0);
});

test('seeds are set before the draw, over a save that fails', async ({ page, sandbox }) => {
  const seed = (name: string) => page.getByRole('textbox', { name: `Seed of ${name}` });
  // Matches `Qualified: ` and `Not Qualified: ` alike, so it covers the rows in screen order. The
  // locator is resolved anew at each use, so an index follows the rows when they move.
  const rows = button(page, /Qualified: /);
  await page.goto(home('Lakeview Knockout'));
  await page.getByRole('tab', { name: 'Draw' }).click();
  await page.getByRole('checkbox', { name: 'Court 1' }).click();
  await press(page, /^View\/Update/);
  await press(page, 'Qualified: Rohan Mehta');
  await see(page, 'Editing not enabled');

  await press(page, 'Edit seeds');
  await seed('Priya').fill('');
  // The box keeps digits only and drops leading zeros: `0a02` becomes `002`, then `2`, which is
  // the value checked after the failed save.
  await seed('Rohan').fill('0a02');
  // The press that ends the typing meets its own team, however long it takes.
  await button(page, 'Qualified: Priya Nair').click({ delay: 500 });
  // An emptied seed and one press leave Priya not qualified in the first row. `nth` counts from
  // zero, so Rohan is expected in the third.
  await expect(rows.first()).toHaveAccessibleName('Not Qualified: Priya Nair');
  await expect(rows.nth(2)).toHaveAccessibleName('Qualified: Rohan Mehta');
  // Qualifying her again fills the emptied box with 11. The last press takes her out once more,
  // which is why the schedule must not name her.
  await rows.first().click();
  await expect(seed('Priya')).toHaveValue('11');
  await rows.first().click();

  await sandbox.post('faults', {
    method: 'PATCH',
    path: 'tournament-v2/add-seeding',
    status: 500,
    body: { message: 'The desk is closed.' },
  });
  await press(page, 'Save seeds');
  await see(page, 'The desk is closed.');
  // A failed save must leave the typed seeds in their boxes, so that the second press can send
  // them without retyping.
  await expect(seed('Rohan')).toHaveValue('2');
  await press(page, 'Save seeds');
  await see(page, 'Seeding Successful');

  await page.goBack();
  await press(page, 'Schedule');
  await expect(button(page, 'Publish')).toBeVisible();
  await see(page, 'BYE');
  await expect(shown(page, 'Priya')).toHaveCount(0);
});

test('two categories, one message, pressed twice', async ({ page, phone, sandbox }) => {
  const tick = (name: string) => page.getByRole('checkbox', { name });
  await page.goto(home('Lakeview Knockout'));
  await press(page, 'Notify users');
  await press(page, 'Send');
  await see(page, "Tittle can't be empty");
  await page.getByRole('textbox', { name: 'Title' }).fill('Rain');
  await page.getByRole('textbox', { name: 'Description' }).fill('We start an hour later.');
  await tick('Select All').click();
  await attach(page, 'A picture with another name');
  await see(page, 'selctedpdf.pdf');
  await press(page, 'Send');
  // This file has the same name and type as the one attached next, so only the missing `%PDF`
  // start can cause the refusal.
  await see(page, 'Please choose a PDF.');
  await attach(page, '%PDF-1.4');

  await press(page, /^Category/);
  await page.getByRole('radio', { name: 'Open Doubles' }).click();
  // Ticks belong to the category they were set in and are cleared by a change. Title and
  // description stay, as the later push titled `Rain` shows.
  await expect(tick('Rohan Mehta &')).not.toBeChecked();
  await expect(tick('Select All')).not.toBeChecked();
  await press(page, 'Send');
  await see(page, 'Error Please select at least one team.');

  await tick('Rohan Mehta &').click();
  // The delay keeps the first request open while the second click arrives, so the double press
  // really meets a send in progress.
  await sandbox.post('faults', { method: 'POST', path: 'matches/notify-players-matches', delayMs: 500 });
  await button(page, 'Send').dblclick();
  await see(page, 'Notification sent to 2 players');
  await expect(page).toHaveURL(/KnockOutHome/);
  const pushes = (await sandbox.log('pushes')).filter(({ title }) => title === 'Rain');
  // One doubles team means two pushes. A message sent twice would give four entries and fail here.
  expect(pushes.map(({ mobile }) => mobile)).toEqual(['9000000001', expect.any(String)]);

  const rohan = await phone('9000000001', '/Notifications');
  await shown(rohan, 'We start an hour later.').click();
  await expect(rohan).toHaveURL(new RegExp(home('Lakeview Knockout')));
});

test('a message to the players outlives its page, and its answer closes no other', async ({
  page,
  sandbox,
}) => {
  const path = 'matches/notify-players-matches';
  await page.goto(home('Lakeview Knockout'));
  await press(page, 'Notify users');
  await page.getByRole('textbox', { name: 'Title' }).fill('Rain');
  await page.getByRole('textbox', { name: 'Description' }).fill('We start an hour later.');
  await page.getByRole('checkbox', { name: 'Select All' }).click();
  // The empty body carries no message, so the page has to fall back to its own text.
  await sandbox.post('faults', { method: 'POST', path, status: 400, body: {} });
  await press(page, 'Send');
  await see(page, 'Error An unknown error occurred');
  const data = { notificationFor: 'SIMPLE', redirectURL: 'MyBookings' };
  await sandbox.post('push', { mobile: '9000000003', data, opened: 'behind' });
  await expect(page).toHaveURL(/MyBookings/);
  await page.goto(home('Lakeview Knockout'));
  await press(page, 'Notify users');
  // The title outlives both the failed send and the full page load. The ticks do not, so `Select
  // All` is pressed again.
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Rain');
  await page.getByRole('checkbox', { name: 'Select All' }).click();

  // Three seconds leave time to go back and reopen the form before the answer arrives. Meanwhile
  // the reopened form must not allow a second send.
  await sandbox.post('faults', { method: 'POST', path, delayMs: 3000 });
  await press(page, 'Send');
  await press(page, 'Back');
  await press(page, 'Notify users');
  await expect(button(page, 'Send')).toBeDisabled();
  await see(page, 'Notification sent to 8 players');
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('');
  // One step back must reach the tournament page. Had the late answer closed the reopened form,
  // this press would leave the tournament and `Register Users` would not be found.
  await press(page, 'Back');
  await press(page, /Register Users/);
  await see(page, 'List of Registrations');
});

test('a reload keeps the tab, the category and the way back', async ({ page }) => {
  await page.goto(home('Lakeview Knockout'));
  await press(page, 'Notify users');
  await press(page, /^Category/);
  await page.getByRole('radio', { name: 'Open Doubles' }).click();
  await page.reload();
  await expect(button(page, 'Category: Open Doubles')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Events' })).toHaveAttribute('aria-selected', 'true');
  await press(page, 'Back');
  await expect(page).toHaveURL(new RegExp(home('Lakeview Knockout')));
});

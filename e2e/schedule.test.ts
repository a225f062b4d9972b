/*
 * Fills in the form for a tournament's draw in its several formats, sends it and compares the
 * requests with what was entered. Each test signs in as the organiser through the hook and then
 * opens its tournament with openForm, which returns a list that goes on filling as requests leave
 * the page. The lists are compared in full at the end, so a request too many fails a test as
 * surely as a wrong value.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { daysLater, indiaDay } from '../sandbox/clock.ts';
import { seededId } from '../sandbox/seededId.ts';
import { expect, test } from './quillo';
import { button, shown } from './screens';

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

// Answers the requests for a draw, as they go out.
async function openForm(page: Page, tournament: string) {
  // The caller gets this same array, empty at first, and the listener adds to it later. It has to
  // be read after the page has reacted, not right after openForm returns.
  const sent: Record<string, unknown>[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith('schedule-v2/create'))
      sent.push(request.postDataJSON());
  });
  await page.goto(`/KnockOutHome/${seededId(`tournament ${tournament}`)}`);
  await page.getByRole('tab', { name: 'Draw' }).click();
  await see(page, 'Slot Duration');
  return sent;
}

/**
 * Changes the hour only and leaves the minutes as they were. The label is matched as a beginning,
 * because the button's name goes on with the time.
 */
async function pickHour(page: Page, label: string, hour: string) {
  await press(page, new RegExp(`^${label}`));
  await press(page, `Hour ${hour}`);
  await press(page, 'Confirm');
}

test.beforeEach(({ signIn }) => signIn('9000000003'));

test('a window that is too short is extended, and a draw whose answer is lost is found', async ({
  page,
  sandbox,
}) => {
  const sent = await openForm(page, 'Lunch Hour Knockout');
  // Without a court the form refuses by itself, so this press adds nothing to the requests counted
  // at the end.
  await press(page, 'Schedule');
  await see(page, 'Select court');
  await box(page, 'Court 1').click();
  await press(page, 'Schedule');
  await see(page, 'Feasibility Error');
  await press(page, 'Ok');

  await press(page, 'Update');
  await see(page, 'Select feasible end date');
  await press(page, /^End Date/);
  // The end can only be moved later, so the calendar offers no month before the present one.
  await expect(button(page, 'Month before')).toBeDisabled();
  await press(page, 'Month after');
  await press(page, 'Confirm');
  // The button's text is the date in the very form in which the request carries it, so it can be
  // compared with end_date as it is.
  const later = (await button(page, /^End Date/).textContent())!;
  await press(page, 'Update');
  await see(page, 'End date updated');
  await press(page, 'OK');
  await expect(button(page, 'Update')).toBeHidden();

  // The draw is asked for and its answer is lost. "Publish" has to appear all the same, without a
  // second request.
  await sandbox.post('faults', { method: 'POST', path: 'schedule-v2/create', loseAnswer: true });
  await button(page, 'Schedule').dblclick();
  await expect(button(page, 'Publish')).toBeVisible();
  // Two requests in all: the one that was not feasible, ending on its first day, and one for the
  // double click, with the later end. The time stays 13:00 in both.
  expect(sent.map(({ end_date, end_time }) => [end_date, end_time])).toEqual([
    [sent[0]!.start_date, '13:00'],
    [later, '13:00'],
  ]);
});

test('what is drawn in the evening of its first day may start on the next', async ({ page }) => {
  // Days are counted in India's calendar, as the clock below is set with its offset of +05:30. The
  // machine's own date may differ.
  const [first, next] = [26, 27].map(days => indiaDay(daysLater(new Date(), days)));
  await page.clock.install({ time: `${first}T19:12:00+05:30` });
  const sent = await openForm(page, 'Lakeview Knockout');
  // At 19:12 the form offers 19:30 for the first day, a start that lies ahead.
  await expect(button(page, /^Tournament Start Time/)).toContainText('19:30');

  await press(page, /^Tournament Start Date/);
  // The calendar opens on the month of the first day. If that is the 31st of May, the next is the
  // 1st of June and one page further.
  if (next!.endsWith('-01')) await press(page, 'Month after');
  await press(page, dayjs(next).format('D MMMM YYYY'));
  await press(page, 'Confirm');
  await box(page, 'Court 1').click();
  await press(page, 'Schedule');
  await expect(button(page, 'Publish')).toBeVisible();
  // The start falls back to 08:00 with the new day. Had 19:30 stayed, it would lie after the end
  // at 18:00.
  expect(sent).toMatchObject([{ start_date: next, start_time: '08:00', end_date: next, end_time: '18:00' }]);
});

// The number of groups follows the list of teams until it is typed: with one team removed, nine
// are left and 5 becomes 4.
test('group sizes are confirmed anew when they have changed since "Confirm"', async ({ page, sandbox }) => {
  const sent = await openForm(page, 'Lakeview Groups');
  const groups = field(page, 'Number of Groups');
  await expect(groups).toHaveValue('5');
  await press(page, /^Remove team Rohan/);
  await press(page, 'Remove');
  await see(page, 'List of Teams / Players(9)');
  await expect(groups).toHaveValue('4');

  await box(page, 'Court 1').click();
  await box(page, 'Court 2').click();
  await groups.fill('3');
  await press(page, 'Schedule');
  // Nine teams in three groups make three each, so the last group, C, has 3 as well.
  await see(page, 'Group C will have 3 teams');
  // Two refusals are needed: one for the confirmed request and one for its repetition, which must
  // not ask for the sizes again.
  const refusal = { status: 409, body: { error: true, message: 'The courts are being cleaned.' }, times: 2 };
  await sandbox.post('faults', { method: 'POST', path: 'schedule-v2/create', ...refusal });
  await press(page, 'Confirm');
  await see(page, 'being cleaned');
  await press(page, 'OK');
  await press(page, 'Schedule');
  await see(page, 'being cleaned');
  await press(page, 'OK');

  await groups.fill('2');
  await press(page, 'Schedule');
  // Nine teams in two groups make five and four.
  await see(page, 'Group A will have 5 teams');
  await press(page, 'Cancel');
  await press(page, 'Schedule');
  await press(page, 'Confirm');
  await expect(page.getByRole('tab', { name: 'Group B' })).toBeVisible();
  // The confirmation belongs to the number it was given for. It outlasts both refusals at 3, is
  // gone once 2 is typed, and isn't given by "Cancel", so the next request is unconfirmed again.
  expect(sent.map(({ groups_count, confirmation }) => `${groups_count} ${confirmation}`)).toEqual([
    '3 false',
    '3 true',
    '3 true',
    '2 false',
    '2 false',
    '2 true',
  ]);
});

test("a league gets its days and hours, and its courts' names only when they are stored", async ({
  page,
  sandbox,
}) => {
  const sent = await openForm(page, 'Lakeview League');
  await press(page, 'Edit court names');
  // "Cancel" has to drop this name: the court is ticked as "Court 1" further down.
  await field(page, 'Court 1').fill('Given up');
  await press(page, 'Cancel');
  await press(page, 'Edit court names');
  await field(page, 'Court 2').fill('Centre');
  // The first save fails, and the second succeeds without the name being typed again, so the field
  // has kept it.
  await sandbox.post('faults', { method: 'PATCH', path: 'tournament-v2/update-courts', status: 500 });
  await press(page, 'Save');
  await press(page, 'OK');
  await press(page, 'Save');
  await box(page, 'Centre').click();
  await box(page, 'Court 1').click();

  await pickHour(page, 'End Time', '21');
  // With the end at 21, a start at 22 is refused, and the start is chosen again below.
  await pickHour(page, 'Start Time', '22');
  await see(page, 'End time must be after start time.');
  await press(page, 'OK');
  await pickHour(page, 'Start Time', '08');
  // Chosen before the change to "Biweekly", Monday is not among the days sent. Only the two chosen
  // afterwards are, in the order in which they were pressed.
  await box(page, 'Monday').click();
  await page.getByRole('radio', { name: 'Biweekly' }).click();
  await box(page, 'Sunday').click();
  await box(page, 'Saturday').click();
  await press(page, /^Point Format/);
  await page.getByRole('radio', { name: 'Croatia' }).click();
  await press(page, 'Schedule');
  await expect(button(page, 'Publish')).toBeVisible();
  // The hours are the picked ones, while the minutes 01 and 59 come from the times that the form
  // held before.
  expect(sent).toMatchObject([
    {
      league_formate: 'croatia',
      frequency: 'ByWeekly',
      frequency_date: ['Sunday', 'Saturday'],
      league_start_time: '08:01',
      league_end_time: '21:59',
    },
  ]);
});

test('entries wait through another tab and a restart, and end with the draw', async ({ page }) => {
  const sent = await openForm(page, 'Lakeview Round Robin');
  await box(page, 'Court 2').click();
  await field(page, 'Points Per Match').fill('3');
  await page.reload();
  await page.getByRole('tab', { name: 'Fixtures' }).click();
  await see(page, 'Not Scheduled Yet');
  await page.getByRole('tab', { name: 'Draw' }).click();
  await expect(box(page, 'Court 2')).toBeChecked();
  await box(page, 'Court 1').click();
  // Reads the whole storage as text, so the test needs no knowledge of the key under which the
  // entries lie.
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  expect(await kept()).toContain('court_ids');

  // The fixtures that were empty a moment ago don't pass for played ones while the new ones load.
  const fixtures = Promise.withResolvers<void>();
  await page.route(/edit-draw/, route => fixtures.promise.then(() => route.continue()));
  await press(page, 'Schedule');
  await expect(button(page, 'Publish')).toBeVisible();
  // count() looks once and doesn't wait, which is right here: the fixtures are still held back and
  // the state of this moment is what matters.
  expect(await shown(page, 'Match Completed').count()).toBe(0);
  fixtures.resolve();
  await see(page, 'Team1');
  // Both courts arrive, the one ticked before the reload and the one after, and the typed points
  // are sent as a number.
  expect(sent).toMatchObject([{ rr_points_per_match: 3, court_ids: { length: 2 } }]);
  expect(await kept()).not.toContain('court_ids');
});

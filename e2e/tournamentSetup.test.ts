/*
 * Runs the forms that create and edit a tournament, mostly against a server that fails at chosen
 * moments. A category is created by its own request before the tournament is saved, so the tests
 * follow what becomes of it when the form is kept, discarded, reloaded or sent twice.
 * `typeCategory` only fills the form in and `createCategory` sends it, which lets a test stop or
 * break things between the two. Results are checked on the screen, on a second phone, and in the
 * request bodies that `sentEdits` collects.
 */
import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inSecondVoice, test } from './quillo';
import { button, shown } from './screens';
import { fillTournament } from './tournamentForm';

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const see = (page: Page, text: string | RegExp) => expect(shown(page, text).first()).toBeVisible();
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * The match is exact because role names otherwise match as substrings without regard to case:
 * `Mens` would also find `Womens`, and `Doubles` would find `Mixed Doubles`.
 */
const chip = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

// Applies to actions such as clicks and fills. The `expect` checks keep their own timeout.
test.use({ actionTimeout: 15_000 });

const terrace = seededId('tournament Terrace Pickleball Weekend');

/**
 * `last()` picks the newest category form when several are on the page. Nothing is sent here, and
 * an empty `fee` leaves the box blank, which one test relies on.
 */
async function typeCategory(page: Page, words: string[], fee: string) {
  await press(page, /^Add (More )?Category$/);
  for (const word of words) await chip(page, word).last().click();
  await field(page, 'Registration Fees').last().fill(fee);
  await field(page, 'Max Registration').last().fill('8');
}

async function createCategory(page: Page) {
  await press(page, 'Create');
  await see(page, 'Category created successfully!');
  await press(page, 'OK');
}

/**
 * Call it before the edit is sent, since earlier requests are not recorded. The returned array is
 * live and keeps growing. It sees only this `page`, so edits from a second phone are not in it,
 * nor are the PATCH requests for categories.
 */
function sentEdits(page: Page) {
  const bodies: unknown[] = [];
  page.on('request', request => {
    if (request.method() === 'PATCH' && request.url().includes('update-tournament'))
      bodies.push(request.postDataJSON());
  });
  return bodies;
}

test('a tournament is made once, whatever fails', inSecondVoice, async ({ page, phone, sandbox, signIn }) => {
  // Triples the time limit for this long run.
  test.slow();
  await signIn('9000000004');
  await page.goto('/AllEvent');
  await press(page, 'Create Tournament');
  await chip(page, 'Pickleball').click();
  await fillTournament(page);
  await field(page, 'Geo Location').fill('cubbon');
  await press(page, /^Cubbon Park/);
  await press(page, 'Continue');
  await see(page, 'Please add a category');
  await expect(button(page, 'Add Category')).toBeInViewport();

  await sandbox.post('faults', { method: 'POST', path: 'uploads', status: 500 });
  // The fault is spent on the first round, so the same file fails once and is then accepted
  // without leaving the form.
  for (const outcome of ['The banner was not uploaded', 'Banner Image Uploaded Successfully']) {
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Upload Banner');
    await (await chooser).setFiles('assets/app-icon.png');
    await see(page, outcome);
  }

  await typeCategory(page, ['Mens', 'Doubles'], '1180');
  await createCategory(page);
  await typeCategory(page, ['Open', 'Singles'], '590');
  // The second category is typed but not yet created. Changing tabs and reloading must both bring
  // back its open form, with the fee of 590 still in it.
  await page.getByRole('tab', { name: 'Play' }).click();
  await page.getByRole('tab', { name: 'Events' }).click();
  await see(page, 'Category Timings');
  await page.reload();
  await expect(field(page, 'Geo Location')).toHaveValue(/^Cubbon Park/);
  await expect(field(page, 'Registration Fees')).toHaveValue('590');
  await createCategory(page);

  await press(page, 'Continue');
  await see(page, '₹1180');
  await expect(button(page, /^Delete /)).toHaveCount(2);
  await sandbox.post('faults', {
    method: 'POST',
    path: 'tournament-v2/create',
    status: 400,
    body: { message: 'Not today' },
  });
  await press(page, 'Create');
  await see(page, 'Not today');
  await press(page, 'OK');
  // Unlike the refusal before it, this request is carried out and only its answer is lost. The
  // tournament now exists while the page has been told nothing of it.
  await sandbox.post('faults', { method: 'POST', path: 'tournament-v2/create', loseAnswer: true });
  await press(page, 'Create');
  await see(page, 'does not answer');

  await expect(() => page.reload()).toPass(); // the step back of a closed dialog can call it off
  await press(page, 'Back');
  // Recording starts after the lost answer, so it shows what the next `Create` does about the
  // tournament already stored.
  const edits = sentEdits(page);
  await field(page, 'Tournament Name').fill('Monsoon Masters');
  await press(page, 'Continue');
  await expect(button(page, /^Delete /)).toHaveCount(2);
  await button(page, 'Create').dblclick();
  await see(page, 'Created Successfully!!');
  // Escape must not take the success dialog away, as its button is needed for the next step.
  await page.keyboard.press('Escape');
  await press(page, 'View Tournament Details');
  await expect(page).toHaveURL(/KnockOutHome/);
  await see(page, 'Monsoon Masters');
  // The repeated `Create` changes the stored tournament instead of making another. It sends the
  // one field that differs, and sends it once despite the double click.
  expect(edits).toEqual([{ tournament_name: 'Monsoon Masters' }]);
  const id = /[0-9a-f]{24}/.exec(page.url())?.[0];

  await page.goto('/TournamentSummary');
  // The draft is cleared once the tournament has been created, so a new form starts empty.
  await expect(field(page, 'Tournament Name')).toHaveValue('');

  const other = await phone('9000000001', '/AllEvent');
  await other.getByPlaceholder('Search event name').fill('Monsoon M');
  await expect(shown(other, 'Monsoon Masters')).toHaveCount(1);
  await other.goto(`/DetailSummary/${id}`);
  await press(other, /^Category/);
  await chip(other, 'Open Single').click();
  await see(other, '₹590.00');
  await press(other, 'Pay');
  await other
    .getByRole('dialog', { name: 'Test payment' })
    .getByRole('button', { name: 'Pay', exact: true })
    .click();
  await see(other, 'You have joined');
});

test('an edit is laid over what others changed', inSecondVoice, async ({ page, phone, sandbox, signIn }) => {
  await signIn('9000000003');
  const edits = sentEdits(page);
  await page.goto(`/editUgt/${terrace}`);
  await field(page, 'Tournament Name').fill('Terrace Open');
  // Digits are dropped and double spaces joined: `Priya  Nair 2` is sent as `Priya Nair `, keeping
  // the space that stood before the 2.
  await field(page, 'Contact Name').fill('Priya  Nair 2');

  await typeCategory(page, ['Womens', 'Doubles'], '800');
  await createCategory(page);
  await press(page, 'Delete Mens Seniors');
  await press(page, 'Delete');
  await see(page, 'Players have registered');
  await press(page, 'Edit Mens Seniors');
  await chip(page, 'Doubles').click();
  await sandbox.post('faults', {
    method: 'PATCH',
    path: 'category/',
    status: 400,
    body: { message: 'Not today' },
  });
  await press(page, 'Save');
  await see(page, 'Not today');
  await press(page, 'Save');
  await expect(button(page, /^Edit /)).toHaveCount(3);
  await see(page, 'Mens Doubles Seniors');

  // The second phone changes the contact number while the first still has the form open with the
  // old one.
  const other = await phone('9000000003', `/editUgt/${terrace}`);
  await field(other, 'Contact Number').fill('9845012345');
  await press(other, 'Update');
  await see(other, 'Tournament Updated');

  await press(page, 'Update');
  await see(page, 'Tournament Updated');
  await expect(page).not.toHaveURL(/editUgt/);
  // One PATCH carries only what changed. `contact_details` goes as a whole, so it has to combine
  // the name typed here with the number saved by the other phone; sending the old number would
  // undo that edit. The first category keeps the id seeded from its former name, because renaming
  // it does not replace it.
  expect(edits).toEqual([
    {
      tournament_name: 'Terrace Open',
      contact_details: { name: 'Priya Nair ', email: 'vikram@quillo.example', phone: '9845012345' },
      tournament_category_ids: [
        seededId(`Mens Seniors of ${terrace}`),
        expect.any(String),
        expect.any(String),
      ],
    },
  ]);

  await page.goto(`/editUgt/${seededId('tournament Jayanagar Pickleball Cup')}`);
  // Waits until the stored details are in the form, so that `Update` is pressed on loaded data.
  await see(page, 'Jayanagar Sports House');
  await press(page, 'Update');
  await expect(page).not.toHaveURL(/editUgt/);
  // An update without changes leaves the page but sends nothing, so the count is still the one
  // from before.
  expect(edits).toHaveLength(1);
  await page.goto(`/editUgt/${seededId('tournament Jayanagar Pickleball Cup')}`);
  await field(page, 'Tournament Name').fill('Jayanagar Open');
  await press(page, 'Update');
  await see(page, 'Tournament Updated');
  expect(edits.slice(1)).toEqual([{ tournament_name: 'Jayanagar Open' }]);
});

test('"Update" tells of a category that is typed and not saved', async ({ page, sandbox, signIn }) => {
  await signIn('9000000003');
  await page.goto(`/editUgt/${terrace}`);
  await press(page, 'Edit Open Single');
  await field(page, 'Registration Fees').fill('590');
  await press(page, 'Update');
  // The question names the category being edited, and going back must bring its `Save` button into
  // view.
  await see(page, 'Your edits of Open Single are not saved yet.');
  await press(page, 'Back to Category');
  await expect(button(page, 'Save')).toBeInViewport();
  await sandbox.post('faults', { method: 'PATCH', path: 'category/', loseAnswer: true });
  await press(page, 'Save');
  await see(page, 'does not answer');

  // That one was stored all the same, so the question is about the next.
  await typeCategory(page, ['Womens'], '800');
  await press(page, 'Update');
  await see(page, 'Your new category is not created yet.');
  await press(page, 'Go On Anyway');
  // Going on anyway leaves the page although the typed category was never created.
  await expect(page).not.toHaveURL(/editUgt/);
});

test('a category without a fee is marked, and one that was made for a discarded edit is gone', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000003');
  await page.goto(`/editUgt/${terrace}`);
  await typeCategory(page, ['Womens'], '');
  // Pressed directly, as `createCategory` would wait for a success that can't come without a fee.
  await press(page, 'Create');
  await expect(field(page, 'Registration Fees')).toBeFocused();
  await expect(field(page, 'Registration Fees')).toHaveAttribute('aria-invalid', 'true');
  await field(page, 'Registration Fees').fill('800');
  // The answer to the creation is lost, yet the helper expects the usual success message from that
  // same press.
  await sandbox.post('faults', { method: 'POST', path: 'category/create-category', loseAnswer: true });
  await createCategory(page);
  await press(page, 'Back');
  await press(page, 'Discard');
  await expect(page).not.toHaveURL(/editUgt/);

  await page.goto('/AllEvent');
  await press(page, 'Create Tournament');
  await expect(button(page, /^Delete /)).toHaveCount(1); // of the category that was unused before
});

test('a category joins the others, though these did not load before', async ({ page, sandbox, signIn }) => {
  await signIn('9000000003');
  await sandbox.post('faults', { method: 'GET', path: 'category/', status: 500 });
  await page.goto('/TournamentForm');
  await see(page, 'The categories did not load');
  let asked = 0;
  // `asked++` gives 0 for the first matching request, which continues. Later ones get no response
  // from the handler and stay pending, so the list has to be complete after a single load.
  await page.route('**/category/', route => (asked++ ? undefined : route.continue())); // the next answer never comes
  await typeCategory(page, ['Mens', 'Doubles'], '800');
  await createCategory(page);
  // One is the unused category that failed to load at first, the other is the new one.
  await expect(button(page, /^Delete /)).toHaveCount(2);
});

test('a category that was made for a kept edit is left to it, and a deleted one is gone', async ({
  page,
  signIn,
}) => {
  await signIn('9000000003');
  await page.goto(`/editUgt/${terrace}`);
  await typeCategory(page, ['Womens', 'Doubles'], '800');
  await createCategory(page);
  await press(page, 'Back');
  await press(page, 'Keep');

  await page.goto('/AllEvent');
  await press(page, 'Create Tournament');
  await see(page, 'Mixed Doubles');
  // Unused categories are offered to a new tournament, but the one made for the kept edit is
  // reserved for it. Only `Mixed Doubles` may appear.
  await expect(button(page, /^Delete /)).toHaveCount(1);
  await typeCategory(page, ['Mens', 'Doubles'], '50');
  await createCategory(page);
  await press(page, 'Delete Mens Doubles');
  await press(page, 'Delete');
  await see(page, 'Category deleted successfully');
  // The reload shows that the category is gone from the server as well as from the screen.
  await page.reload();
  await see(page, 'Mixed Doubles');
  await expect(button(page, /^Delete /)).toHaveCount(1);
});

test('Back asks what becomes of the entries, and only the organiser edits', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/editUgt/${terrace}`);
  // This number does not organise the tournament, so the edit address has to lead to a page that
  // offers `Create Tournament` instead of the form.
  await press(page, 'Create Tournament');
  await field(page, 'Tournament Name').fill('Monsoon Cup');
  // The browser's back step must ask the same question as the `Back` button used further down.
  // `Keep` restores the name on the next visit, `Discard` empties it.
  await page.goBack();
  await press(page, 'Keep');
  await press(page, 'Create Tournament');
  await expect(field(page, 'Tournament Name')).toHaveValue('Monsoon Cup');
  await press(page, 'Back');
  await press(page, 'Discard');
  await press(page, 'Create Tournament');
  await expect(field(page, 'Tournament Name')).toHaveValue('');
});

/*
 * Walks through the profiles of players, coaches and clubs against the sandbox, and follows the
 * links between them and back. Accounts and records are addressed by ids computed from the same
 * seeds as the sandbox's data, so no id has to be read from a page first. The helpers look at
 * visible elements only, because pages that lie under the current one can still be in the
 * document. Faults posted to the sandbox make single requests slow or refused, to show what a page
 * does in the meantime.
 */
import type { Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inSecondVoice, test } from './quillo';
import { shown } from './screens';

const person = (number: number) => seededId(`person ${number}`);
/**
 * Playwright ignores "exact" for a regular expression, so strings must match the whole name while
 * patterns may match a part of it.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const title = (page: Page) => page.getByRole('heading', { level: 1 }).filter({ visible: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/**
 * The filter button is matched by its beginning, since its name goes on with the sport that is
 * chosen at the time.
 */
async function choose(page: Page, sport: string) {
  await button(page, /^Sport filter/).click();
  await page.getByRole('radio', { name: sport }).click();
}

test('with a sport chosen, "Follow" and "Message" reach the player who took the place of another', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto(`/profile1/${person(2)}`);
  await expect(button(page, 'Unfollow')).toBeVisible();
  await choose(page, 'Padel');
  await expect(page.getByRole('img', { name: /^Pickleball/ })).toHaveCount(0);

  // The second's delay holds open the time between the two players, in which a "Message" button
  // could still belong to the one before.
  await sandbox.post('faults', { method: 'GET', path: 'user/v2/user-match-details', delayMs: 1000 });
  await button(page, /^Kavya Reddy \[/).click();
  await expect(button(page, 'Message')).toHaveCount(0);
  await expect(title(page)).toHaveText('Kavya Reddy');
  await expect(page).toHaveURL(new RegExp(person(6)));
  await expect(button(page, 'Sport filter: Padel')).toBeVisible();

  // Following must count for the player now shown, whose number of followers becomes 1, and not
  // for the one whose page this was.
  await button(page, 'Follow').click();
  await expect(button(page, '1 Followers')).toBeVisible();

  await sandbox.post('faults', {
    method: 'POST',
    path: 'chat/create-chat',
    status: 500,
    body: { message: 'Not now.' },
  });
  await button(page, 'Message').click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await sandbox.post('faults', { method: 'POST', path: 'chat/create-chat', delayMs: 500 });
  // Both clicks fall within the delay of 500 ms, so a page that didn't guard itself would ask for
  // two chats.
  await button(page, 'Message').dblclick();
  await expect(page).toHaveURL(/MessageBox/);
  await expect(shown(page, 'Kavya Reddy').first()).toBeVisible();
  const requests = await sandbox.log('requests');
  // One request was refused with 500 and one came from the double click, which makes two. A third
  // would mean that the second click was sent as well.
  expect(requests.filter(({ path }) => String(path).includes('create-chat'))).toHaveLength(2);

  await page.goBack();
  await expect(title(page)).toHaveText('Kavya Reddy');
});

test('a club among the followed opens as a club', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/follower/${person(1)}?type=Following`);
  await button(page, 'Baseline Padel Club').click();
  await expect(page).toHaveURL(/facilityProfile/);
  await expect(shown(page, 'Amenities')).toBeVisible();
});

// Builds a stack from the own account over Ananya, Priya and her list of the followed to the own
// profile again, and then takes it down with Back.
test('one player after the other opens on top, and Back returns to each', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/Accounts');
  await button(page, /^Ananya Iyer \[/).click();
  await expect(title(page)).toHaveText('Ananya Iyer');
  await button(page, 'Profile of Priya Nair').first().click(); // her seat in a match
  await expect(title(page)).toHaveText('Priya Nair');
  await button(page, /^\d+ Following$/).click();
  await expect(title(page)).toHaveText('Following');
  await button(page, 'Rohan Mehta').click();
  await expect(button(page, 'Edit Profile')).toBeVisible();
  // Opened from somebody's list, the own profile can be edited but shows no bookings, unlike the
  // account page at the bottom of the stack.
  await expect(tab(page, 'My Bookings').filter({ visible: true })).toHaveCount(0);

  // The first Back leads straight to Priya, so the list of the followed is no stop on the way. The
  // last name is the signed-in player's own, at "/Accounts".
  for (const name of ['Priya Nair', 'Ananya Iyer', 'Rohan Mehta']) {
    await button(page, 'Back').click();
    await expect(title(page)).toHaveText(name);
  }
});

test('a face among the players to invite opens its profile, and Back returns to the match', async ({
  page,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto(`/MatchDetails/${seededId('match his own')}`);
  await button(page, /^Invite a player to seat/)
    .first()
    .click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // Noted while the sheet is open, so that Back has to return to exactly this address and not
  // merely to some match.
  const before = page.url();
  await button(page, 'Profile of Vikram Shetty').click();
  await expect(title(page)).toHaveText('Vikram Shetty');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await expect(page).toHaveURL(before);
});

test('private matches are unseen by others', async ({ page, signIn, phone }) => {
  const privateOne = /The Glass Court/; // she plays there with friends only
  // Her own phone shows the private match first. Without that, its absence on the other phone
  // would prove nothing.
  const own = await phone('9000000004', '/Accounts');
  await tab(own, 'My Matches').click();
  await expect(button(own, privateOne).first()).toBeVisible();

  await signIn('9000000003');
  // The wait has to begin before the page is opened, or the answer could pass unnoticed.
  const answer = page.waitForResponse(
    response => /user-matches/.test(response.url()) && response.request().method() === 'GET',
  );
  await page.goto(`/profile1/${person(4)}`);
  // The services themselves must hold private matches back. Hiding them on the page alone would
  // still send them to the phone.
  expect(await (await answer).text()).not.toContain('"private"');
  await button(page, 'View all: Matches').click();
  await expect(page).toHaveURL(new RegExp(`ViewMyMatches/${person(4)}`));
  // An empty list also shows no private match while it loads, so the loading has to be over before
  // the absence counts.
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(shown(page, privateOne)).toHaveCount(0);
  await tab(page, 'History').click();
  await expect(shown(page, 'Night Owl Pickleball').first()).toBeVisible();

  // Here the services hold nothing back: each public past match is turned into a private one on
  // its way, and the page has to leave it out by itself. The match that was visible a moment ago
  // must therefore be gone after the reload.
  await page.route(/past-matches/, async route => {
    const response = await route.fetch(); // services may send them to everybody
    await route.fulfill({ response, body: (await response.text()).replaceAll('"public"', '"private"') });
  });
  await page.reload();
  await tab(page, 'History').click();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(shown(page, 'Night Owl Pickleball')).toHaveCount(0);
});

test('the tile "Bookings" opens the own profile at them, also after a reload and without the profile', async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000001');
  await page.goto('/home');
  await button(page, /^Bookings/).click();
  await expect(button(page, /Baseline Padel Club/).first()).toBeVisible();
  await tab(page, 'My Events').click();
  await expect(button(page, 'Sunday Ladder')).toBeVisible();
  await tab(page, 'My Matches').click();
  // The chosen tab is part of the address, which is what lets the reload below open at the matches
  // again.
  await expect(page).toHaveURL(/tab=4/);

  // Up to nine requests fail, so repeated attempts don't bring the profile back before the test
  // ends the faults itself.
  await sandbox.post('faults', { method: 'GET', path: 'user/v2/user-match-details', status: 500, times: 9 });
  await page.reload();
  await expect(shown(page, 'The profile did not load')).toBeVisible();
  // The matches and their sport filter have to work although the profile above them is missing.
  await choose(page, 'Pickleball');
  await expect(button(page, /Night Owl Pickleball/).first()).toBeVisible();
  await expect(button(page, /The Glass Court/)).toHaveCount(0);

  await sandbox.endFaults();
  await button(page, 'Try Again').click();
  await expect(title(page)).toHaveText('Rohan Mehta');
});

test(
  'the own details show what was bought, and lose a club with its heart',
  inSecondVoice,
  async ({ page, signIn }) => {
    await signIn('9000000001');
    await page.goto(`/FacilityDetails/${seededId('club The Glass Court')}`);
    await button(page, 'Add The Glass Court to favourites').click();
    await expect(button(page, 'Remove The Glass Court from favourites')).toBeVisible();
    await page.goto('/Accounts');
    await expect(shown(page, 'Hours left: 10 hrs')).toBeVisible();
    await expect(shown(page, '20 Days Remainig')).toBeVisible();
    // With Padel chosen, the two clubs removed below are the last favourites shown, so the text
    // for an empty list has to follow.
    await choose(page, 'Padel');
    await button(page, 'Remove The Glass Court from favourites').click();
    await expect(button(page, 'Remove The Glass Court from favourites')).toHaveCount(0);
    await button(page, 'Remove Hebbal Lakeside Padel from favourites').click();
    await expect(shown(page, 'No favourite clubs to show !')).toBeVisible();
  },
);

// Compares a picture of the card as the profile draws it with the one uploaded for sharing, pixel
// by pixel at a small size.
test("a match's card is shared from a profile as it shows there", async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/profile1/${person(2)}`);
  const share = button(page, /^Share the match/).first();
  const card = share.locator('../..');
  await share.scrollIntoViewIfNeeded();
  // A screenshot taken before the last picture has loaded would lack it and differ from the shared
  // card.
  await expect(card.locator('img').last()).toHaveJSProperty('complete', true);
  const seen = (await card.screenshot()).toString('base64');
  const upload = page.waitForResponse(/\/uploads$/);
  await share.tap();
  await page.getByRole('dialog', { name: 'Share' }).getByRole('button', { name: 'Priya Nair' }).click();
  const { url } = await (await upload).json();

  // Both are made so small that a letter's edge doesn't count, but a face and a word do.
  const difference = await page.evaluate(
    async addresses => {
      const [one, other] = await Promise.all(
        addresses.map(async address => {
          const picture = new Image();
          // Without this, drawing a picture from another origin taints the canvas, and reading its
          // pixels throws.
          picture.crossOrigin = 'anonymous';
          picture.src = address;
          await picture.decode();
          // Both pictures are forced to 68 by 56 points, whatever their own size, so that the same
          // index means the same place in both.
          const pen = new OffscreenCanvas(68, 56).getContext('2d')!;
          pen.imageSmoothingQuality = 'high';
          pen.drawImage(picture, 0, 0, 68, 56);
          return pen.getImageData(0, 0, 68, 56).data;
        }),
      );
      // The data holds four values for each point, 68 × 56 × 4 = 15232 in all. A value counts as
      // different when it is off by more than 64 of 255.
      return one!.filter((tone, at) => Math.abs(tone - other![at]!) > 64).length / one!.length;
    },
    [`data:image/png;base64,${seen}`, url],
  );
  // 0.004 of 15232 values is just under 61, so up to 60 may differ. That is 20 points if red,
  // green and blue are all off.
  expect(difference).toBeLessThan(0.004);
});

test("only a coach has a coach's details", async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/profile1/${person(2)}`);
  await button(page, 'Coach Details').click();
  await expect(page.getByText('This user does not have coach profile')).toBeVisible();
  await page.goto(`/profile1/${person(5)}`);
  await button(page, 'Coach Details').click();
  await expect(shown(page, 'Padel in Four Weeks')).toBeVisible();
  await button(page, 'Player').click();
  await expect(shown(page, 'Most Common Players')).toBeVisible();
});

test("a club's profile leads to its courts", async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/facilityProfile/${seededId('club account')}`);
  await button(page, 'Unfollow').click();
  await expect(button(page, '1 Follower')).toBeVisible();
  await choose(page, 'Pickleball');
  // The absence is tied to the sport: the same court is back, with its price, once "All Sports" is
  // chosen.
  await expect(button(page, /^Court 1/)).toHaveCount(0);
  await choose(page, 'All Sports');
  await button(page, /^Court 1.*₹500 \(30 mins\)/).click();
  await expect(page).toHaveURL(new RegExp(`CourtSlotBooking/${seededId('club Baseline Padel Club')}`));
  await expect(shown(page, 'Baseline Padel Club').first()).toBeVisible();
});

test("a club's refused bio stays in its field; the saved one reaches the profile form", async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn('9000000099');
  await page.goto('/Accounts');
  await button(page, 'Edit bio').click();
  const field = page.getByRole('textbox', { name: 'Bio' });
  await field.fill('New turf.');
  // Only the first save meets this fault. The second goes through without the faults being ended.
  await sandbox.post('faults', { method: 'POST', path: 'auth/save-profile', status: 500 });
  await button(page, 'Save bio').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(field).toHaveValue('New turf.');
  await button(page, 'Save bio').click();
  await expect(field).toHaveCount(0);
  await expect(shown(page, 'New turf.')).toBeVisible();
  await button(page, 'Edit Profile').click();
  // The form is another place that shows the bio, so it must not hold the text from before the
  // save.
  await expect(page.getByRole('textbox', { name: 'About' })).toHaveValue('New turf.');
});

/*
 * Drives the start page with raw mouse and touch input to check how a press shows, what it reaches
 * and what it must leave alone. The hook signs in before it loads the page, because the session
 * has to be in localStorage when the app starts. Where nothing may happen, a test waits a moment
 * and then checks that the address is unchanged.
 */
import type { Locator } from '@playwright/test';

import { expect, test } from './quillo';
import { button } from './screens';

test.beforeEach(async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/');
});

test('a press shows at the touch, without any time passing', async ({ page }) => {
  const targets = [page.getByRole('button', { name: /^Book a court If/ }), page.getByRole('tab').last()];
  await targets[0]!.waitFor();
  await page.clock.install();
  // The page's timers stand still from here, so an opacity that waited for one would stay at 1 and
  // fail the check below.
  await page.clock.pauseAt(Date.now() + 1000);
  for (const target of targets) {
    await target.hover();
    await page.mouse.down();
    await expect(target).not.toHaveCSS('opacity', '1');
    // Released away from the target, the press makes no click, so the first target opens nothing
    // and the second is still there to be tried.
    await page.mouse.move(0, 0);
    await page.mouse.up();
    await expect(target).toHaveCSS('opacity', '1');
  }
});

test('the second of two quick taps opens nothing on the next page', async ({ page }) => {
  const tile = page.getByRole('button', { name: /^Book a court If/ });
  const club = page.getByRole('button', { name: /^Baseline Padel Club/ }).first();
  await tile.click();
  await expect(page.getByRole('heading', { name: 'Search Club' })).toBeVisible();

  await club.hover({ position: { x: 20, y: 20 } });
  // A click count of 2 marks this press as the second of a double click, though the first one fell
  // on the tile of the page before.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForTimeout(300);
  await expect(page).toHaveURL(/\/Play$/);

  await club.click();
  await expect(page).toHaveURL(/FacilityDetails/);
});

test('a tap that closes a layer presses nothing beneath it, and neither does a second quick one', async ({
  page,
}) => {
  await page.getByRole('button', { name: /^Book a court If/ }).click();
  await page
    .getByRole('button', { name: /^Baseline Padel Club/ })
    .first()
    .click();
  await expect(page).toHaveURL(/FacilityDetails/);
  const [share, back] = [page.getByRole('button', { name: /^Share/ }).first(), button(page, 'Back')];
  const sheet = page.getByRole('dialog', { name: 'Share' });
  const middle = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };

  // Measured while Back is uncovered, since the taps go to bare coordinates and hit whatever lies
  // on top there.
  const beside = await middle(back);
  await share.click();
  await button(sheet, 'Friends').click({ trial: true }); // it has risen
  await page.touchscreen.tap(...beside);
  await expect(sheet).toHaveCount(0);

  await share.click();
  await button(sheet, 'Friends').click();
  await button(sheet, 'Cancel').click({ trial: true });
  const cancel = await middle(button(sheet, 'Cancel'));
  await page.touchscreen.tap(...cancel);
  // The tap before has closed the sheet, so this one lands where the button was.
  await page.touchscreen.tap(...cancel);
  await expect(sheet).toHaveCount(0);
  await page.waitForTimeout(300);
  await expect(page).toHaveURL(/FacilityDetails/);
});

test('a covered page is out of reach and keeps its place; a tab starts anew when it is left or pressed again', async ({
  page,
}) => {
  const tile = page.getByRole('button', { name: /^Book a court If/, includeHidden: true });
  const clubs = page.getByRole('heading', { name: 'Search Club', includeHidden: true });
  const [play, profile] = [page.getByRole('tab', { name: 'Play' }), page.getByRole('tab').last()];
  await tile.hover();
  const top = (await tile.boundingBox())!.y;
  await page.mouse.wheel(0, 120);
  await expect.poll(async () => (await tile.boundingBox())!.y).toBe(top - 120);

  // Two ways to start the tab anew: press Play while on it, or go to the profile and return.
  for (const leave of [[play], [profile, play]]) {
    await tile.click();
    await expect(clubs).toBeVisible();
    // Focus set by script needs no pointer, so being covered is not enough to refuse it.
    await tile.evaluate(covered => covered.focus());
    await expect(tile).not.toBeFocused();

    for (const tab of leave) await tab.click();
    await expect(clubs).toHaveCount(0);
    await expect.poll(async () => (await tile.boundingBox())?.y).toBe(top - 120);
  }
});

import { expect, test } from './quillo';

const scripts = /_expo\/.*\.js$/;
const sharedCode = /__common-/;
const doors = /\/screens-/;

test('the first picture needs no script', async ({ page }) => {
  await page.route(scripts, route => route.abort());
  const court = page.waitForResponse(/art\/start\./);
  await page.goto('/FacilityDetails/any');
  expect((await court).headers()['content-type']).toBe('image/svg+xml');
  await expect(page.locator('#first img')).not.toHaveJSProperty('naturalWidth', 0);
});

test("the first slide's picture is fetched while the splash screen shows", async ({ page }) => {
  await page.route(sharedCode, route => route.abort());
  const slide = page.waitForResponse(/art\/first-start-1\./);
  await page.goto('/');
  expect((await slide).ok()).toBe(true);
});

test('the app starts in a browser that tells nobody when it is idle', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.addInitScript('delete window.requestIdleCallback; delete window.cancelIdleCallback');
  const door = page.waitForResponse(doors);
  await page.goto('/');
  await door;
  await expect(page.getByRole('button', { name: /^Book a court If/ })).toBeVisible();
});

for (const [name, lost] of Object.entries({ 'the shared code': sharedCode, 'a door': doors })) {
  test(`home needs no more than the start, and ${name} that was lost comes with the next try`, async ({
    page,
    signIn,
  }) => {
    await signIn('9000000001');
    await page.route(lost, route => route.abort());
    await page.goto('/');
    await page.getByRole('button', { name: /^Book a court If/ }).click();
    await expect(page.getByText('This page did not load')).toBeVisible();

    await page.unroute(lost);
    await page.getByRole('button', { name: 'Try Again' }).click();
    await expect(page.getByRole('heading', { name: 'Search Club' })).toBeVisible();
  });
}

test("a start on another screen's address waits for shared code that comes late", async ({
  page,
  signIn,
}) => {
  await signIn('9000000001');
  await page.route(sharedCode, route => void setTimeout(() => route.continue().catch(() => {}), 1500));
  await page.goto('/Play');
  await expect(page.getByRole('button', { name: /^Baseline Padel Club/ }).first()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Search Club' })).toBeVisible();
});

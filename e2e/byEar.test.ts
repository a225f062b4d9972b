// Every screen and sheet as people meet it who listen to it, use keys, or see less.
import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type * as Axe from 'axe-core';

import { expect, test } from './quillo';
import { layers, playerOf, screens, signedOutScreens, tabs, visit } from './screens';

// A test here only looks: it needs no browser of its own.
test.use({ reducedMotion: 'reduce', reuseContext: true });

const ways = [
  ...Object.entries({ ...screens, ...tabs }).map(([name, way]) => ({
    name,
    way,
    player: playerOf(way),
    where: '',
  })),
  ...Object.entries(signedOutScreens).map(([name, way]) => ({
    name,
    way,
    player: '',
    where: ' on the way in',
  })),
];

for (const { name, way, player, where } of ways) {
  test(`${name}${where} can be used by ear and by keys`, async ({ page, signIn }) => {
    if (player) await signIn(player);
    await visit(page, name, way);
    await expect(page.getByRole('progressbar', { name: 'Loading' })).toHaveCount(0);
    await page.evaluate(inspector);
    expect.soft(await faultsOn(page, 'scrollable-region-focusable')).toEqual([]);

    // In a window so high that nothing needs to scroll, all of the page is drawn.
    await page.setViewportSize({ width: 390, height: 3600 });
    expect.soft(await faultsOn(page)).toEqual([]);
    expect.soft(await repeatedNames(page), 'names say of what').toEqual([]);

    if (await page.getByRole('dialog').count()) return; // it hides the page
    const title = page.getByRole('heading', { level: 1 });
    await expect(title).toHaveCount(1);
    await expect(page).toHaveTitle(`${await title.textContent()} · Quillo`);
  });
}

for (const [name, { on, opens }] of Object.entries(layers)) {
  test(`the layer for ${name} can be used by ear and by keys`, async ({ page, signIn }) => {
    const way = ways.find(({ name }) => name === on)!;
    if (way.player) await signIn(way.player);
    await visit(page, on, way.way);
    for (const name of opens) await page.getByRole('button', { name, exact: true }).first().click();
    const layer = page.getByRole('dialog');
    await expect(layer).toBeVisible();
    await page.waitForTimeout(500); // another one may rise over it
    await expect(layer.getByRole('progressbar', { name: 'Loading' })).toHaveCount(0);
    await page.evaluate(inspector);
    expect(await faultsOn(page)).toEqual([]);
    await expect(layer.locator(':focus')).toHaveCount(1);
  });
}

const inspector = readFileSync('node_modules/axe-core/axe.min.js', 'utf8');
declare const axe: typeof Axe; // of the page

const seenWordsAreSpoken = { 'label-content-name-mismatch': { enabled: true } }; // off unless asked for

// White on orange is the app's look, and decided.
const isOnOrange = (data?: { fgColor?: string; bgColor?: string }) =>
  data?.fgColor === '#ffffff' && data.bgColor === '#f17121';

async function faultsOn(page: Page, runOnly?: string) {
  const options = { resultTypes: ['violations'], ...(runOnly ? { runOnly } : { rules: seenWordsAreSpoken }) };
  const { violations } = await page.evaluate(options => axe.run(options as Axe.RunOptions), options);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any }) => !isOnOrange(any[0]?.data))
        .map(({ html, failureSummary }) => `${id}: ${html.replace(/ class="[^"]*"/g, '')} ${failureSummary}`),
    );
}

// Twice can be right: one club may stand in two strips. A face opens the same profile wherever it stands.
async function repeatedNames(page: Page) {
  const names: string[] =
    (await page.locator('body').ariaSnapshot()).match(/button "(?!Profile of )[^"]+"/g) ?? [];
  return [...new Set(names)].filter(name => names.filter(other => other === name).length > 2);
}

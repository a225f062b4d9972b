// Every screen is opened once, and then given the answers of one bad day after the other.
import type { Page, Route } from '@playwright/test';
import type { QueryClient } from '@tanstack/react-query';

import { badDays } from './badDays';
import { expect, test } from './quillo';
import { playerOf, screens, shown, signedOutScreens, tabs, visit } from './screens';

// So high that all of a page is drawn. A test here only looks: it needs no browser of its own.
test.use({ viewport: { width: 390, height: 3600 }, reducedMotion: 'reduce', reuseContext: true });

const services = /\/vantor\/api\/|:8000\//;
const programmersWords = /\bundefined\b|\bnull\b|NaN|Invalid Date|\[object |Cannot read|is not a function/;

for (const [name, way] of Object.entries({ ...screens, ...tabs })) {
  test(`${name} lives through bad answers`, async ({ page, signIn }) => {
    test.slow(); // nine visits in one
    const { soft } = expect;
    const faults = faultsOf(page);
    await signIn(playerOf(way));
    await visit(page, name, way);
    await settled(page);
    soft(faults.splice(0), 'on a good day').toEqual([]);
    soft(await wordsOf(page), 'on a good day').not.toMatch(programmersWords);

    let answer: (route: Route) => Promise<void>;
    await page.route(services, route => answer(route));

    for (const [day, badDay] of Object.entries(badDays)) {
      answer = badDay.answer;
      if (!(await askAnew(page))) break;
      // The last answer may still have to be drawn.
      await soft(page.locator('[role=progressbar]:visible'), `${day}: still loading`).toHaveCount(0);
      const words = await wordsOf(page);
      const hasCrashed = words.includes(crashed);

      soft(words.match(`.*(${programmersWords.source}).*`)?.[0], day).toBeUndefined();
      if (badDay.isFailure && !words.includes('Try Again')) {
        soft(await shown(page, way.shows).count(), `${day}: neither there nor said why`).toBeGreaterThan(0);
      }
      const found = faults.splice(0);
      soft(badDay.mayCrash ? found.filter(isUncaught) : found, day).toEqual([]);

      if (!hasCrashed) continue;
      await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await page
        .getByRole('button', { name: /^(Back|Try Again)$/ })
        .first()
        .click();
      await expect(shown(page, crashed)).toHaveCount(0);
      break;
    }
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}

// Nothing on the way in loads anything before a press.
for (const [name, way] of Object.entries(signedOutScreens)) {
  test(`${name} opens on the way in`, async ({ page, sandbox }) => {
    void sandbox;
    const faults = faultsOf(page);
    await visit(page, name, way);
    expect(faults).toEqual([]);
  });
}

const crashed = 'Please try once more.';
// With its error 520 React only tells that it has drawn a page again, successfully, after a deferred drawing threw.
const isUncaught = (fault: string) => fault.startsWith('Uncaught') && !fault.includes('React error #520');

// What the guards have caught, and what nothing has.
function faultsOf(page: Page) {
  const faults: string[] = [];
  const note = (fault: string) => faults.includes(fault) || faults.push(fault);
  const start = (text = '') => text.split('\n').slice(0, 4).join('\n');
  page.on('pageerror', error => note(`Uncaught ${start(error.stack)}`));
  page.on('console', line => line.text().startsWith('The app crashed') && note(start(line.text())));
  return faults;
}

// What is seen, and what a screen reader speaks.
const wordsOf = (page: Page) =>
  page.evaluate(() => {
    const named = [...document.querySelectorAll('[aria-label]')].filter(part => part.checkVisibility());
    return [document.body.innerText, ...named.map(part => part.ariaLabel)].join('\n');
  });

declare const answers: QueryClient; // of the page

// As if the screen had just been opened for the first time. Answers whether it asked for anything.
async function askAnew(page: Page) {
  const asked = await page.evaluate(() => {
    void answers.resetQueries({ type: 'active' });
    return answers.isFetching();
  });
  await settled(page);
  return asked > 0;
}

// One answer may lead to the next request: all is there when some frames have passed without any. A page that was left
// still takes answers until the browser has nothing else to do.
const settled = (page: Page) =>
  page.evaluate(async () => {
    for (let quiet = 0; quiet < 4; quiet = answers.isFetching() ? 0 : quiet + 1) {
      await new Promise(drawn => requestAnimationFrame(() => requestIdleCallback(drawn)));
    }
  });

// How long a first visit takes beside an empty app with tabs and a stack, with the CPU slowed four times and a slow network.
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';

import { serve } from '../../scripts/serve.mjs';
import { median } from '../median.mjs';

const empty = 'dist/empty';

/**
 * The text of an expression for `watch` to evaluate in the page: true once a piece of text under
 * the root holds these words, which must not contain a single quote.
 */
const words = text =>
  `[...document.querySelectorAll('#root [dir]')].some(part => part.textContent.includes('${text}'))`;
/**
 * The browser lists a file here when it has finished loading, so both pictures have to have come.
 */
const pictures = `['logo', 'start'].every(name => performance.getEntriesByType('resource').some(file => file.name.includes('/art/' + name)))`;

// Once a screen's words are drawn, it takes presses.
const starts = [
  { port: 8081, shows: { 'empty app': words('Ready') } },
  { port: 8080, shows: { 'first picture': pictures, 'first screen': words('game!') } },
  { port: 8080, shows: { 'home, signed in': words('Book a court') }, mobile: '9000000001' },
];

/**
 * The empty app is built unless the run takes existing builds and there is one. It is served on
 * 8081 here; the app itself is already served on 8080.
 */
export async function measure({ host, isBuilt, openPhone, rounds = 15 }) {
  if (!isBuilt || !existsSync(empty)) buildEmptyApp();
  const server = await serve({ host, port: 8081, folder: empty });
  const times = {};
  for (let round = 0; round < rounds; round++) {
    for (const { port, shows, mobile } of starts) {
      const { page, slowCpu, slowNetwork } = await openPhone({ mobile });
      // Has to come before goto: the script then runs ahead of the page's own and sees its first
      // frame.
      await page.addInitScript(watch, shows);
      await Promise.all([slowCpu(), slowNetwork()]);
      // Goes on as soon as the page begins to arrive, and the next line waits for `window.shown`
      // instead. One visit may yield two times, as for the first picture and the first screen.
      await page.goto(`http://${host}:${port}/`, { waitUntil: 'commit' });
      for (const [name, time] of await page.evaluate(() => window.shown)) (times[name] ??= []).push(time);
      await page.close();
    }
  }
  server.close();

  for (const [name, list] of Object.entries(times)) {
    // The empty app is the measure for all: 3000 ms against its 2000 ms is 1.50 times. It comes
    // out as 1.00 itself.
    const share = median(list) / median(times['empty app']);
    console.log(`${name}: ${Math.round(median(list))} ms, ${share.toFixed(2)} times the empty app`);
  }
}

// In the page: when the first frame that holds each of them has been drawn.
function watch(shows) {
  const drawn = ([name, isShown]) =>
    new Promise((done, fail) => {
      setTimeout(fail, 60_000, new Error(`Never shown: ${name}`));
      requestAnimationFrame(function look() {
        // The timer fires after the frame is drawn, and performance.now counts from the start of
        // the visit, so no start time is needed.
        if (eval(isShown)) setTimeout(() => done([name, performance.now()]));
        else requestAnimationFrame(look);
      });
    });
  window.shown = Promise.all(Object.entries(shows).map(drawn));
}

/**
 * The output folder is made absolute because the command runs in bench/empty, where a relative
 * path would end up.
 */
const buildEmptyApp = () =>
  execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', resolve(empty)], {
    cwd: 'bench/empty',
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {
      ...process.env,
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
    },
  });

// How long our first screens take beside an empty app with tabs and a stack, in Chromium with the CPU slowed four times.
import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';

import { chromium } from '@playwright/test';

import { savedSession, savedUnder } from '../e2e/session.mjs';
import { findBrowser } from '../scripts/browser.mjs';
import { build } from '../scripts/build.mjs';
import { serve } from '../scripts/serve.mjs';
import { startSandbox } from '../sandbox/main.ts';

const host = process.env.HOST ?? '127.0.0.99';
const rounds = Number(process.env.ROUNDS ?? 15);

const ours = process.env.QUILLO_BUILD ?? 'dist/preview';
const empty = 'dist/empty';
if (!process.argv.includes('--built')) {
  build('web', { sandbox: true, output: ours, stdio: ['ignore', 'ignore', 'inherit'] });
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
}

const servers = [
  await serve({ host, port: 8080, folder: ours }),
  await serve({ host, port: 8081, folder: empty }),
];
const stopSandbox = await startSandbox({ host, data: ':memory:' });
const browser = await chromium.launch({ executablePath: findBrowser() });

const session = await savedSession(host, '9000000001');

const starts = [
  { name: 'empty app', port: 8081, shows: 'Ready' },
  { name: 'first screen', port: 8080, shows: 'game!' },
  { name: 'home, signed in', port: 8080, shows: 'Book a court', session },
];

const times = starts.map(() => []);
for (let round = 0; round < rounds; round++) {
  for (const [index, start] of starts.entries()) times[index].push(await timeTo(start));
}

const median = list => list.toSorted((a, b) => a - b)[Math.floor(list.length / 2)];
const base = median(times[0]);
for (const [index, { name }] of starts.entries()) {
  const time = median(times[index]);
  console.log(`${name}: ${Math.round(time)} ms, ${(time / base).toFixed(2)} times the empty app`);
}

await browser.close();
servers.forEach(server => server.close());
await stopSandbox();

async function timeTo({ port, shows, session }) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  if (session) {
    await context.addInitScript(([key, text]) => localStorage.setItem(key, text), [savedUnder, session]);
  }
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const started = performance.now();
  await page.goto(`http://${host}:${port}/`, { waitUntil: 'commit' });
  await page.getByText(shows, { exact: true }).first().waitFor();
  const time = performance.now() - started;
  await context.close();
  return time;
}

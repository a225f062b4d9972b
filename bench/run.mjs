// Runs the files of measurements/ on the production build: all, or those that are named (`npm run bench -- presses`).
// --built takes the builds that are there; ROUNDS says how often each is repeated.
import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';

import { chromium } from '@playwright/test';

import { startSandbox } from '../sandbox/main.ts';
import { ownAddress } from '../scripts/ownAddress.mjs';
import { findBrowser } from '../scripts/browser.mjs';
import { build } from '../scripts/build.mjs';
import { serve } from '../scripts/serve.mjs';
import { openPhone } from './phone.mjs';

const { values, positionals: named } = parseArgs({
  options: { built: { type: 'boolean' } },
  allowPositionals: true,
});
const all = readdirSync('bench/measurements').map(file => basename(file, '.mjs'));
/**
 * A misspelt name stops the run here, before the long build.
 */
const unknown = named.find(name => !all.includes(name));
if (unknown) throw new Error(`No measurement is named "${unknown}". There are: ${all.join(', ')}`);

const host = process.env.HOST ?? ownAddress('127.0.0.99');
const folder = process.env.QUILLO_BUILD ?? 'dist/preview';
if (!values.built) build('web', { sandbox: true, output: folder, stdio: ['ignore', 'ignore', 'inherit'] });

const server = await serve({ host, port: 8080, folder });
/**
 * The data lives in memory and in this process, which is how the measurements can seed it by
 * calling the sandbox's own functions.
 */
const stopSandbox = await startSandbox({ host, data: ':memory:' });
const browser = await chromium.launch({ executablePath: findBrowser() });

try {
  // A ratio that is too high sets the exit code without throwing, so the measurements after it
  // still run. One that throws ends the run.
  for (const name of named.length ? named : all) {
    console.log(`\n— ${name}`);
    // Each measurement starts from a fresh sandbox, without the thousands of rows that the one
    // before has seeded.
    await fetch(`http://${host}:3100/reset`, { method: 'POST' });
    const { measure } = await import(`./measurements/${name}.mjs`);
    // Without ROUNDS, or with 0 or no number in it, `rounds` is undefined, which lets each
    // measurement use its own default.
    await measure({
      host,
      isBuilt: values.built,
      rounds: Number(process.env.ROUNDS) || undefined,
      openPhone: options => openPhone(browser, host, options),
    });
  }
} finally {
  // Runs after a failure too; otherwise the browser and both servers would be left running.
  await browser.close();
  server.close();
  await stopSandbox();
}

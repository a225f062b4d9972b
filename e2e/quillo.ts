import { spawn } from 'node:child_process';

import { test as base, type Page } from '@playwright/test';

import { ownAddress } from '../scripts/ownAddress.mjs';
import { savedSession, savedUnder } from './session.mjs';

export { expect } from '@playwright/test';

// Each worker has the app and a sandbox of its own, on a loopback address that no other run on the machine takes.
interface Worker {
  host: string;
}

interface Quillo {
  voice: 'first' | 'second'; // in which of two ways the services say the same
  sandbox: ReturnType<typeof sandboxAt>;
  signIn: (mobile: string) => Promise<void>; // straight in, as after a restart
  phone: (mobile: string, address: string) => Promise<Page>; // one more, with its own player
}

export const test = base.extend<Quillo, Worker>({
  host: [
    async ({}, use, { parallelIndex }) => {
      const run = process.ppid;
      const host = ownAddress(`127.${1 + ((run >> 8) % 250)}.${run % 256}.${parallelIndex + 1}`);
      const server = spawn('node', ['scripts/preview.mjs', '--built'], {
        env: { ...process.env, HOST: host, SANDBOX_DATA: ':memory:' },
        stdio: ['ignore', 'pipe', 'inherit'],
      });
      await new Promise<void>((resolve, reject) => {
        server.stdout.on('data', text => String(text).includes('Quillo runs at') && resolve());
        server.on('exit', code => reject(new Error(`The app's server ended with ${code}`)));
      });
      await use(host);
      server.kill();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ host }, use) => use(`http://${host}:8080`),

  voice: ['first', { option: true }],

  sandbox: async ({ host, voice }, use) => {
    const sandbox = sandboxAt(host);
    await sandbox.post('reset');
    if (voice === 'second') await sandbox.post('voice', { second: true });
    await use(sandbox);
  },

  signIn: async ({ page, host, sandbox }, use) => {
    void sandbox;
    await use(mobile => signIn(page, host, mobile));
  },

  phone: async ({ browser, host, sandbox }, use) => {
    void sandbox;
    const pages: Page[] = [];
    await use(async (mobile, address) => {
      const page = await browser.newPage();
      page.setDefaultTimeout(20_000);
      pages.push(page);
      await signIn(page, host, mobile);
      await page.goto(address);
      return page;
    });
    await Promise.all(pages.map(page => page.close()));
  },
});

// Stand between a journey's title and its steps. The configuration runs each voice as a project of its own.
export const inSecondVoice = { tag: '@second-voice' };
export const inBothVoices = { tag: '@both-voices' };

function sandboxAt(host: string) {
  const call = async (method: string, path: string, body?: object) => {
    const response = await fetch(`http://${host}:3100/${path}`, {
      method,
      headers: body && { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    return response.json();
  };
  return {
    post: (path: 'reset' | 'clock' | 'faults' | 'push' | 'expire' | 'tournaments' | 'voice', body?: object) =>
      call('POST', path, body),
    endFaults: () => call('DELETE', 'faults'),
    log: (name: string): Promise<Record<string, unknown>[]> => call('GET', `log/${name}`),
  };
}

// Home shows once that its row of tiles can be swiped, and takes no press on it meanwhile.
export const hintIsSeen = 'mmkv.default\\quickOptionShuffle';

async function signIn(page: Page, host: string, mobile: string) {
  const saved = { [savedUnder]: await savedSession(host, mobile), [hintIsSeen]: 'true' };
  await page.goto('/favicon.ico');
  await page.evaluate(texts => void Object.assign(localStorage, texts), saved);
}

import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.mjs';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: process.platform === 'darwin' ? 1 : 4, // a Mac has one address for them: scripts/ownAddress.mjs
  timeout: 60_000,
  expect: { timeout: 10_000 }, // a shared machine can be slow
  retries: process.env.CI ? 1 : 0,
  forbidOnly: Boolean(process.env.CI),
  outputDir: 'test-results/journeys',
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  use: {
    launchOptions: {
      executablePath: findBrowser(),
      args: [
        '--disable-background-networking',
        '--disable-quic',
        '--js-flags=--single-threaded', // each browser's helpers would take the processor from the others
      ],
    },
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'first voice', grepInvert: /@second-voice/ },
    { name: 'second voice', grep: /@(second|both)-voice/, use: { voice: 'second' } },
  ],
});

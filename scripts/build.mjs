import { execFileSync } from 'node:child_process';
import { renameSync, rmSync } from 'node:fs';

import { finishPage } from './page.mjs';

// The production build of the app for one platform. `sandbox` makes it report to the sandbox what would leave the page.
export function build(platform, { sandbox = false, output = `dist/${platform}`, stdio = 'inherit' } = {}) {
  // Whoever serves the last build keeps it until the new one is whole.
  const unfinished = `${output}-${process.pid}`;
  execFileSync('npx', ['expo', 'export', '--platform', platform, '--output-dir', unfinished], {
    stdio,
    env: {
      ...process.env,
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
      EXPO_PUBLIC_SANDBOX: sandbox ? '1' : '',
      ...(platform === 'web' && { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' }),
    },
  });
  if (platform === 'web') finishPage(unfinished);
  rmSync(output, { recursive: true, force: true });
  renameSync(unfinished, output);
  return output;
}

// By itself it makes the one that `npm run preview` and the journeys serve.
if (import.meta.main) build('web', { sandbox: true, output: 'dist/preview' });

import { execFileSync } from 'node:child_process';

// The production build of the app for one platform. `sandbox` makes it report to the sandbox what would leave the page.
export function build(platform, { sandbox = false, output = `dist/${platform}`, stdio = 'inherit' } = {}) {
  execFileSync('npx', ['expo', 'export', '--platform', platform, '--output-dir', output], {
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
  return output;
}

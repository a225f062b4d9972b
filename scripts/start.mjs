// Development: the sandbox and the app, side by side. In a browser, or built for the platform that is named. With services of
// its own the app needs no sandbox.
import { spawn } from 'node:child_process';

import { lendPorts } from './lendPorts.mjs';

const [first, ...rest] = process.argv.slice(2);
const phone = ['android', 'ios'].find(platform => platform === first);
const host = process.env.HOST ?? 'localhost';
const hasSandbox = !process.env.EXPO_PUBLIC_SERVICES_HOST;
const run = (command, args, options = {}) =>
  spawn(command, args, {
    ...options,
    env: {
      ...process.env,
      HOST: host,
      EXPO_PUBLIC_SANDBOX: hasSandbox ? '1' : '',
      EXPO_PUBLIC_SANDBOX_HOST: host, // Expo opens the page on localhost, whatever HOST says
      EXPO_NO_TELEMETRY: '1',
    },
  });

const parts = [
  run('expo', [...(phone ? [`run:${phone}`, ...rest] : ['start', '--web']), '--port', '8081'], {
    stdio: 'inherit',
  }),
];
if (hasSandbox) parts.push(run('node', ['sandbox/main.ts'], { stdio: 'inherit' }));

for (const part of parts) {
  part.on('exit', code => {
    parts.forEach(other => other.kill());
    process.exitCode ||= code ?? 0;
  });
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => parts.forEach(part => part.kill()));

if (await bundlerIsUp()) {
  if (phone === 'android' && host === 'localhost') lendPorts([3001, 3002, 3003, 3100, 8000]);
  console.log(`\nQuillo ${phone ? 'opens on the phone' : `is at http://${host}:8081`}`);
  if (hasSandbox)
    console.log('Sign in with 9000000001 and the code 123456; any other valid number is a new player.\n');
}

// Said last, so that it stands below what the bundler says at its start.
async function bundlerIsUp() {
  for (;;) {
    await new Promise(resolve => setTimeout(resolve, 500));
    const status = await fetch('http://localhost:8081/status').catch(() => undefined);
    if (status?.ok) return true;
    if (parts.some(({ exitCode, signalCode }) => exitCode !== null || signalCode)) return false;
  }
}

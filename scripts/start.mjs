// Development: the sandbox and the app, side by side.
import { spawn } from 'node:child_process';

const host = process.env.HOST ?? 'localhost';
const run = (command, args, options = {}) =>
  spawn(command, args, {
    ...options,
    env: {
      ...process.env,
      HOST: host,
      EXPO_PUBLIC_SANDBOX: '1',
      EXPO_PUBLIC_SANDBOX_HOST: host, // Expo opens the page on localhost, whatever HOST says
      EXPO_NO_TELEMETRY: '1',
    },
  });

const parts = [
  run('node', ['sandbox/main.ts'], { stdio: 'inherit' }),
  run('expo', ['start', '--web', '--port', '8081'], { stdio: 'inherit' }),
];

for (const part of parts) {
  part.on('exit', code => {
    parts.forEach(other => other.kill());
    process.exitCode ||= code ?? 0;
  });
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => parts.forEach(part => part.kill()));

if (await bundlerIsUp()) {
  console.log(`
Quillo is at http://${host}:8081
Sign in with 9000000001 and the code 123456; any other valid number is a new player.
`);
}

// Said last, so that it stands below what the bundler says at its start.
async function bundlerIsUp() {
  for (;;) {
    await new Promise(resolve => setTimeout(resolve, 500));
    const status = await fetch('http://localhost:8081/status').catch(() => undefined);
    if (status?.ok) return true;
    if (parts.some(({ exitCode }) => exitCode !== null)) return false;
  }
}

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
  run('npx', ['expo', 'start', '--web', '--port', '8081'], { stdio: 'inherit' }),
];

for (const part of parts) {
  part.on('exit', code => {
    parts.forEach(other => other.kill());
    process.exitCode ||= code ?? 0;
  });
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => parts.forEach(part => part.kill()));

console.log(`
Quillo opens at http://${host}:8081
Sign in with 9000000001 and the code 123456; any other valid number is a new player.
`);

// The production build in a browser, with the sandbox behind it unless it has services of its own. --built takes the build
// that is there.
import { build } from './build.mjs';
import { serve } from './serve.mjs';

const host = process.env.HOST ?? 'localhost';
const folder = process.env.QUILLO_BUILD ?? 'dist/preview';
const hasSandbox = !process.env.EXPO_PUBLIC_SERVICES_HOST;
if (!process.argv.includes('--built')) build('web', { sandbox: hasSandbox, output: folder });
if (hasSandbox) {
  const { startSandbox } = await import('../sandbox/main.ts');
  await startSandbox({ host, data: process.env.SANDBOX_DATA });
}
await serve({ host, port: 8080, folder });
console.log(`Quillo runs at http://${host}:8080.`);
if (hasSandbox) console.log('Sign in with 9000000001 and the code 123456.');

// The production build in a browser, with the sandbox behind it. --built takes the build that is there.
import { build } from './build.mjs';
import { serve } from './serve.mjs';

const host = process.env.HOST ?? 'localhost';
const folder = process.env.QUILLO_BUILD ?? 'dist/preview';
if (!process.argv.includes('--built')) build('web', { sandbox: true, output: folder });
const { startSandbox } = await import('../sandbox/main.ts');
await startSandbox({ host, data: process.env.SANDBOX_DATA });
await serve({ host, port: 8080, folder });
console.log(`Quillo runs at http://${host}:8080. Sign in with 9000000001 and the code 123456.`);

// What a first visit loads up to the first screen, home included: 335 kB at most, compressed.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

const limit = 335;
const folder = process.argv[2] ?? 'dist/web';
const page = readFileSync(join(folder, 'index.html'), 'utf8');
const scripts = [...page.matchAll(/<script[^>]+src="([^"]+)"/g)].map(([, file]) => file);
const sizes = scripts.map(file => gzipSync(readFileSync(join(folder, file))).length);
const total = Math.round(sizes.reduce((sum, size) => sum + size, gzipSync(page).length) / 1000);

console.log(`The start loads ${total} kB (limit ${limit}) in ${scripts.length} scripts`);
if (scripts.length === 0 || total > limit) process.exitCode = 1;

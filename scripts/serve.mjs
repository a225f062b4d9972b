import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { createGzip } from 'node:zlib';

const types = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
};
// A page runs only scripts from here, and lies in no other site's frame. Whoever serves the app elsewhere sends the same.
const security = "script-src 'self'; object-src 'none'; base-uri 'self'; frame-ancestors 'none'";

const isText = type => /text|json|svg/.test(type);

// Serves a web build. Every address that is no file belongs to a screen of the app.
export function serve({ host, port, folder }) {
  const server = createServer(async (request, response) => {
    const { pathname } = new URL(`http://app${request.url}`);
    const asked = join(folder, pathname);
    const isFile = existsSync(asked) && statSync(asked).isFile();
    if (!isFile && extname(pathname)) return response.writeHead(404).end();
    const file = isFile ? asked : join(folder, 'index.html');
    const type = types[extname(file)] ?? 'application/octet-stream';
    const isZipped = isText(type) && /\bgzip\b/.test(request.headers['accept-encoding'] ?? '');
    response.writeHead(200, {
      'Content-Type': type,
      'Content-Security-Policy': security,
      'Cache-Control':
        file.includes('_expo') || file.includes('assets') ? 'max-age=31536000, immutable' : 'no-cache',
      ...(isZipped && { 'Content-Encoding': 'gzip' }),
    });
    await pipeline([createReadStream(file), ...(isZipped ? [createGzip()] : []), response]).catch(() => {});
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => resolve(server));
  });
}

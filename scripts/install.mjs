// Installs what is missing, so that the other commands work on a fresh machine. With --browser a browser too.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';

import { findBrowser } from './browser.mjs';

/**
 * A copy of the lock file that was last installed. It lies inside node_modules, so whoever deletes
 * the packages deletes it as well.
 */
const installed = 'node_modules/.installed';
const wanted = readFileSync('package-lock.json', 'utf8');

// The order matters: statSync would throw on a missing file, and the contents are read only when
// the sizes agree.
if (
  !existsSync(installed) ||
  statSync(installed).size !== wanted.length ||
  readFileSync(installed, 'utf8') !== wanted
) {
  console.log('Installing packages…');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  // Written last: npm ci clears node_modules first, and throws here when it fails, so a broken
  // install is tried again next time.
  writeFileSync(installed, wanted);
}

if (process.argv.includes('--browser') && !findBrowser()) {
  console.log('Installing a browser for the tests…');
  installBrowser();
}

function installBrowser() {
  // Windows has no getuid, hence the optional call. Only root can install through apt-get.
  const isDebianRoot = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
  if (isDebianRoot) {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    execFileSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium-headless-shell'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  } else {
    execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  }
}

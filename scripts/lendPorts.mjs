import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

const sdk = process.env.ANDROID_HOME;
const adb = (...args) =>
  execFileSync(sdk ? join(sdk, 'platform-tools', 'adb') : 'adb', args, { encoding: 'utf8' });

// On an Android phone or emulator "localhost" is the phone itself: these ports of it then lead to this machine's.
export function lendPorts(ports) {
  try {
    for (const [, phone] of adb('devices').matchAll(/^(\S+)\s+device\s*$/gm)) {
      for (const port of ports) adb('-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`);
    }
  } catch (error) {
    console.warn(`The phone can't reach the sandbox. Is ANDROID_HOME set? ${error.message}`);
  }
}

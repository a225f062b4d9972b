import { version } from '../../../package.json';
import { storage } from '../storage';

export const appVersion = version;
export const os = 'android'; // as every platform but iOS

function newDeviceId() {
  const id = crypto.randomUUID();
  storage.write('deviceId', id);
  return id;
}

export async function deviceProperties() {
  return {
    DeviceID: storage.read('deviceId') ?? newDeviceId(),
    DeviceModel: 'Browser',
    OperatingSystem: 'Android',
    OSVersion: navigator.userAgent.match(/(?:Chrome|Firefox|Version)\/[\d.]+/)?.[0] ?? '',
    ScreenResolution: `${innerWidth}x${innerHeight}`,
    AppVersion: appVersion,
    NetworkType: navigator.onLine ? 'wifi' : 'none',
  };
}

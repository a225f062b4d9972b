import { version } from '../../../package.json';
import { storage } from '../storage';

export const appVersion = version;
export const os = 'android'; // as every platform but iOS

export async function deviceProperties() {
  const DeviceID = storage.read('deviceId') ?? crypto.randomUUID();
  storage.write('deviceId', DeviceID);
  return {
    DeviceID,
    DeviceModel: 'Browser',
    OperatingSystem: 'Android',
    OSVersion: navigator.userAgent.match(/(?:Chrome|Firefox|Version)\/[\d.]+/)?.[0] ?? '',
    ScreenResolution: `${innerWidth}x${innerHeight}`,
    AppVersion: appVersion,
    NetworkType: navigator.onLine ? 'wifi' : 'none',
  };
}

import { nativeApplicationVersion, getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { modelName, osVersion } from 'expo-device';
import { getNetworkStateAsync } from 'expo-network';
import { Dimensions, Platform } from 'react-native';

import { version } from '../../../package.json';

export const appVersion = nativeApplicationVersion ?? version;
export const os: string = Platform.OS;

// What every analytics event tells about the device.
export async function deviceProperties() {
  const { width, height } = Dimensions.get('window');
  const { type } = await getNetworkStateAsync();
  return {
    DeviceID: Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId(),
    DeviceModel: modelName,
    OperatingSystem: Platform.OS === 'ios' ? 'iOS' : 'Android',
    OSVersion: osVersion,
    ScreenResolution: `${Math.round(width)}x${Math.round(height)}`,
    AppVersion: appVersion,
    NetworkType: type === 'CELLULAR' ? 'Unknown' : (type ?? 'Unknown').toLowerCase(),
  };
}

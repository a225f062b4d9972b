import { Linking } from 'react-native';

import { record } from '../recorder';

// The link that started the app, if one did.
export const launchLink = () => Linking.getInitialURL();

// Hands an address to the phone, which opens it in a browser or the app that it belongs to.
export async function openOutside(url: string) {
  record('links', { url });
  await Linking.openURL(url);
}

import { Linking } from 'react-native';

import { record } from '../recorder';

// The link that started the app, if one did.
export const launchLink = () => Linking.getInitialURL();

// Tells those that arrive while the app runs, without their scheme.
export function hearLinks(told: (link: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => told(url.replace(/^[^:]+:\/\//, '')));
  return () => subscription.remove();
}

// Hands an address to the phone, which opens it in a browser or the app that it belongs to.
export async function openOutside(url: string) {
  record('links', { url });
  await Linking.openURL(url);
}

// In its own app where that is installed, and otherwise on the web.
export const openInApp = (app: string, web: string) => openOutside(app).catch(() => openOutside(web));

// Where the phone's owner allows the app what it asks for.
export const openAppSettings = () => Linking.openSettings();

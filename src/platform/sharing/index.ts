import { Linking, Share } from 'react-native';

import { stepAside } from '../../ui/layers/stepAside';
import { record } from '../recorder';

export interface SharedText {
  title?: string;
  message: string;
  url?: string;
}

const apps = {
  WhatsApp: (text: string) => `whatsapp://send?text=${encodeURIComponent(text)}`,
  Instagram: (text: string) => `instagram://sharesheet?text=${encodeURIComponent(text)}`,
};

const whole = ({ message, url }: SharedText) => [message, url].filter(Boolean).join(' ');

// Each answers whether the text was handed over.
export async function shareToApp(app: keyof typeof apps, shared: SharedText) {
  record('shares', { target: app, message: shared.message, url: shared.url });
  try {
    await Linking.openURL(apps[app](whole(shared)));
    return true;
  } catch {
    return false; // the app is not installed
  }
}

export async function shareAnywhere(shared: SharedText) {
  record('shares', { target: 'system', message: shared.message, url: shared.url });
  const { action } = await stepAside(() => Share.share({ title: shared.title, message: whole(shared) }));
  return action === Share.sharedAction;
}

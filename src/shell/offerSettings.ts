import { openAppSettings } from '../platform/links';
import { confirm } from './ask';

// What the phone no longer asks about can be allowed only in its settings.
export async function offerSettings(description: string) {
  if (await confirm({ title: 'Permission Blocked', description, yes: 'Open Settings' })) openAppSettings();
}

export const offerCamera = () => offerSettings('Camera permission is blocked. Please enable it in settings.');

import { openAppSettings } from '../platform/links';
import type { Blocked } from '../platform/media';
import { confirm } from './ask';

// What the phone no longer asks about can be allowed only in its settings.
export async function offerSettings(description: string) {
  if (await confirm({ title: 'Permission Blocked', description, yes: 'Open Settings' })) openAppSettings();
}

export const offerPermission = (name: Blocked) =>
  offerSettings(`${name} permission is blocked. Please enable it in settings.`);

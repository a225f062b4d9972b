import { openAppSettings } from '../platform/links';
import { ask } from './ask';

// What the phone no longer asks about can be allowed only in its settings.
export async function offerSettings(description: string) {
  const answer = await ask({
    title: 'Permission Blocked',
    description,
    choices: [
      { title: 'Open Settings', answer: 'settings' },
      { title: 'Cancel', answer: 'cancel', look: 'outline' },
    ],
  });
  if (answer === 'settings') openAppSettings();
}

import { File } from 'expo-file-system';

import type { PickedMedium } from '.';

// A phone hands over copies of what is picked, and would keep them for good.
export function forgetCopy(uri: string) {
  try {
    const copy = new File(uri);
    if (uri.startsWith('file:') && copy.exists) copy.delete();
  } catch (error) {
    console.warn('A copy could not be deleted', error);
  }
}

export const forgetCopies = ({ uri, file }: PickedMedium) => [uri, file.uri].forEach(forgetCopy);

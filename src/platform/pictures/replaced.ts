import { replacedPictures } from '../../ui/replacedPictures';
import { KeyValueStorage } from '../storage';

// Caches outlive a restart, so this does too.
const savedUnder = 'replacedPictures';

export const recallReplacedPictures = () =>
  replacedPictures.set((KeyValueStorage.getItem(savedUnder) ?? {}) as Record<string, number>);

export function noteReplacedPicture(address: string) {
  replacedPictures.set({ ...replacedPictures.get(), [address]: Date.now() });
  KeyValueStorage.setItem(savedUnder, replacedPictures.get());
}

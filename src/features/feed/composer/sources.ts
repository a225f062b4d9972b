import { captureMedia, lostCapture, pickSeveralMedia, type PickedMedium } from '../../../platform/media';
import { offerPermission } from '../../../shell/offerSettings';
import { errorToast } from '../../../shell/toast';
import type { IconName } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';

export interface Source {
  label: string;
  icon: IconName;
  pick: () => Promise<PickedMedium[] | undefined>; // nothing when the user thinks better of it
}

const largest = 80 * 1024 * 1024;

async function fromLibrary() {
  const picked = await pickSeveralMedia();
  const fits = ({ size }: PickedMedium) => size !== undefined && size <= largest;
  for (const { file } of picked?.filter(medium => !fits(medium)) ?? []) {
    errorToast(`${file.name} exceeds the limit of 80 MB and was not added`);
  }
  return picked?.filter(fits);
}

async function fromCamera(kind: 'images' | 'videos') {
  const taken = await captureMedia(kind);
  if (typeof taken !== 'string') return taken;
  void offerPermission(taken);
}

const camera: Source = { label: 'Camera', icon: 'camera', pick: () => fromCamera('images') };

// What a post can be made of.
export const sources: Source[] = [
  { label: 'Video', icon: rare['video-camera'], pick: () => fromCamera('videos') },
  camera,
  { label: 'Gallery', icon: 'image', pick: fromLibrary },
  { label: 'Text', icon: rare['text-aa'], pick: async () => [] },
];

// The camera again, for what it took when the app was closed meanwhile.
export const interrupted: Source = { ...camera, pick: lostCapture };

// The same file picked twice stands there once.
export const withMedia = (media: PickedMedium[], more: PickedMedium[]) =>
  [...media, ...more].filter(({ id }, at, all) => all.findIndex(other => other.id === id) === at);

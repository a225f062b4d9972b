import { bannerSize, pickPortrait } from '../../platform/media';
import { errorToast } from '../../shell/toast';

// Nothing when the organiser thinks better of it, or has been told that the picture can't be read.
export async function pickBanner() {
  const picked = await pickPortrait('library', bannerSize).catch((error: unknown) => {
    console.warn('The picture could not be read', error);
    errorToast('Failed to upload image. Please try again.');
  });
  return typeof picked === 'object' ? picked : undefined;
}

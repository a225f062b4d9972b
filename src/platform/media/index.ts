import {
  getPendingResultAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Platform } from 'react-native';

import { prepare, stepAside } from '../../ui/layers/stepAside';
import { showToast } from '../../ui/toasts';
import { storage } from '../storage';
import { asJpeg } from './asJpeg';
import { asPicture } from './asPicture';
import { asVideo } from './asVideo';
import { forgetCopy } from './forgetCopies';
import { keepInPhotos } from './keepInPhotos';

const portrait = { width: 300, height: 400 };
export const bannerSize = { width: 444, height: 280 };

export type Portrait = Awaited<ReturnType<typeof asJpeg>>;

// What only the phone's settings can still allow. Up to version 9, Android asks for its storage when the camera opens.
export type Blocked = 'Camera' | 'Storage';

// Nothing when the user refuses for now, or thinks better of it.
async function withCamera<Taken>(take: () => Promise<Taken>): Promise<Taken | Blocked | undefined> {
  const { granted, canAskAgain } = await requestCameraPermissionsAsync();
  if (!granted) return canAskAgain ? undefined : 'Camera';
  return take().catch((error: { code?: string }) => {
    if (error.code === 'ERR_USER_REJECTED_PERMISSIONS') return 'Storage';
    throw error;
  });
}

// A picture cut to its size, a person's unless told.
export const pickPortrait = (source: 'library' | 'camera', size = portrait) =>
  source === 'camera'
    ? withCamera(() => portraitFrom(launchCameraAsync, size))
    : portraitFrom(launchImageLibraryAsync, size);

async function portraitFrom(pick: typeof launchCameraAsync, size: typeof portrait) {
  // What an iPhone's camera cuts is square, and can have a black bar on top (expo/expo 41125).
  const allowsEditing = Platform.OS !== 'ios' || pick !== launchCameraAsync;
  const { assets } = await stepAside(() =>
    pick({ mediaTypes: 'images', allowsEditing, aspect: [size.width, size.height] }),
  );
  const picked = assets?.[0];
  if (!picked) return undefined;
  // Not every platform lets the user choose the part: the middle is taken of what is left over.
  return asJpeg(picked.uri, 'image.jpg', size).finally(() => forgetCopy(picked.uri));
}

export type PickedMedium = Awaited<ReturnType<typeof asMedium>>;

async function asMedium({ uri, assetId, fileName, fileSize: size, mimeType, type }: ImagePickerAsset) {
  const isVideo = mimeType?.startsWith('video') ?? type === 'video';
  const kind: 'image' | 'video' = isVideo ? 'video' : 'image';
  const name = fileName ?? uri.slice(uri.lastIndexOf('/') + 1); // an iPhone's camera gives none
  const file = await (isVideo
    ? asVideo(uri, name, mimeType ?? 'video/mp4')
    : asPicture(uri, name, mimeType ?? 'image/jpeg'));
  // Every pick is a copy under a new address: that doesn't tell a file that is picked again.
  const id = assetId ?? (fileName && size ? `${fileName} ${size}` : uri);
  return { id, kind, uri, size, file };
}

function tellUnread(error: unknown, name?: string | null) {
  console.warn('A file could not be read', error);
  const text2 = `${name ?? 'Your choice'} can't be read and was not added`;
  showToast({ type: 'error', text1: 'Quillo', text2, time: 3500 });
}

// Pictures and videos, uncut. Nothing when the user thinks better of it, or has been told that none can be read.
const pickWith = (pick: typeof launchCameraAsync, options: ImagePickerOptions) =>
  stepAside(() =>
    prepare(async () => {
      const { assets } = await pick({
        mediaTypes: ['images', 'videos'],
        // An iPhone would hand over HEIC, which most browsers and older phones can't show.
        preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
        ...options,
      });
      if (!assets?.length) return undefined;
      const media: PickedMedium[] = [];
      // One after the other: together they could fill the memory.
      for (const asset of assets) {
        const medium = await asMedium(asset).catch(error => tellUnread(error, asset.fileName));
        if (medium) media.push(medium);
      }
      return media.length > 0 ? media : undefined;
    }),
  );

const fromLibrary = (options: ImagePickerOptions) =>
  pickWith(launchImageLibraryAsync, options).catch((error: unknown) => tellUnread(error));

export const pickMedia = async (only?: PickedMedium['kind']) =>
  (await fromLibrary(only ? { mediaTypes: `${only}s` } : {}))?.[0];

export const pickSeveralMedia = () => fromLibrary({ allowsMultipleSelection: true, orderedSelection: true });

// Noted while the camera is open for a post: Android may close the app behind it.
const capturing = 'capturing';

export const captureMedia = (mediaTypes: 'images' | 'videos') =>
  withCamera(() => {
    storage.write(capturing, mediaTypes);
    return captureWith(launchCameraAsync, { mediaTypes });
  });

// What was taken for a post when the app was closed meanwhile.
export const lostCapture = async () => (storage.read(capturing) ? captureWith(pendingResult) : undefined);

async function pendingResult(): Promise<ImagePickerResult> {
  const result = await getPendingResultAsync();
  return result && 'assets' in result ? result : { canceled: true, assets: null };
}

async function captureWith(pick: typeof launchCameraAsync, options: ImagePickerOptions = {}) {
  const taken = await pickWith(pick, options).finally(() => storage.remove(capturing));
  taken?.forEach(({ uri }) =>
    keepInPhotos(uri).catch(error => console.warn('It is not in the photos', error)),
  );
  return taken;
}

import { ImageManipulator } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

import { stepAside } from '../../ui/layers/stepAside';
import { asFile } from './asFile';
import { asJpeg } from './asJpeg';
import { middlePart } from './middlePart';

const portrait = { width: 300, height: 400 };

export type Portrait = Awaited<ReturnType<typeof asJpeg>>;

// A picture of a person, cut to its size. Nothing when the user thinks better of it, 'blocked' when only the phone's
// settings can still allow the camera.
export async function pickPortrait(source: 'library' | 'camera') {
  if (source === 'camera') {
    const { granted, canAskAgain } = await requestCameraPermissionsAsync();
    if (!granted) return canAskAgain ? undefined : 'blocked';
  }
  const pick = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await stepAside(() =>
    pick({ mediaTypes: 'images', allowsEditing: true, aspect: [3, 4] }),
  );
  const picked = assets?.[0];
  if (!picked) return undefined;
  // Not every platform lets the user choose the part: the middle is taken of what is left over.
  const cut = ImageManipulator.manipulate(picked.uri).crop(middlePart(picked, portrait)).resize(portrait);
  return asJpeg(cut, 'image.jpg');
}

export type PickedMedium = NonNullable<Awaited<ReturnType<typeof pickMedia>>>;

// One picture or video from the library, as it is. Nothing when the user thinks better of it.
export async function pickMedia() {
  const { assets } = await stepAside(() => launchImageLibraryAsync({ mediaTypes: ['images', 'videos'] }));
  const picked = assets?.[0];
  if (!picked) return undefined;
  const isVideo = picked.mimeType?.startsWith('video') ?? picked.type === 'video';
  const kind: 'image' | 'video' = isVideo ? 'video' : 'image';
  const type = picked.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg');
  return { kind, uri: picked.uri, file: await asFile(picked.uri, picked.fileName ?? kind, type) };
}

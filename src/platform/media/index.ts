import { ImageManipulator } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

import { stepAside } from '../../ui/layers/stepAside';
import { asJpeg } from './asJpeg';
import { middlePart } from './middlePart';

const portrait = { width: 300, height: 400 };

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

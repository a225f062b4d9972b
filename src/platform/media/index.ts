import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
} from 'expo-image-picker';

import { asFile } from './asFile';

const portrait = { width: 300, height: 400 };

// A picture of a person, cut to its size. Nothing when the user thinks better of it.
export async function pickPortrait(source: 'library' | 'camera') {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) return undefined;
  const pick = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await pick({ mediaTypes: 'images', allowsEditing: true, aspect: [3, 4] });
  return assets?.[0] && asFile(await cut(assets[0]), 'image.jpg', 'image/jpeg');
}

// Not every platform lets the user choose the part: the middle is taken of what is left over.
async function cut({ uri, width, height }: ImagePickerAsset) {
  const scale = Math.min(width / portrait.width, height / portrait.height);
  const part = { width: portrait.width * scale, height: portrait.height * scale };
  const picture = await ImageManipulator.manipulate(uri)
    .crop({ originX: (width - part.width) / 2, originY: (height - part.height) / 2, ...part })
    .resize(portrait)
    .renderAsync();
  return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
}

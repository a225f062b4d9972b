import { SaveFormat, type ImageManipulatorContext } from 'expo-image-manipulator';

import { asFile } from './asFile';

export async function asJpeg(picture: ImageManipulatorContext, name: string) {
  const drawn = await picture.renderAsync();
  const { uri } = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return { uri, file: await asFile(uri, name, 'image/jpeg') };
}

import { SaveFormat, type ImageManipulatorContext } from 'expo-image-manipulator';

import { asFile } from './asFile';

export async function asJpeg(picture: ImageManipulatorContext, name: string) {
  const drawn = await picture.renderAsync();
  const { uri } = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  [picture, drawn].forEach(part => part.release()); // each holds all pixels
  return { uri, file: await asFile(uri, name, 'image/jpeg') };
}

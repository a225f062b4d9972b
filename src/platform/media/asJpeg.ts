import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { asFile } from './asFile';
import { middlePart, type Size } from './middlePart';

// A picture drawn anew, or its middle in the given size. Before iOS 18, Safari draws nothing above 4096 by 4096, and says
// nothing. What is cut is drawn twice: narrower, that takes no longer than once.
export async function asJpeg(address: string, name: string, size?: Size) {
  const picture = ImageManipulator.manipulate(address, { maxWidth: size ? 1536 : 4096, maxHeight: 4096 });
  const parts: { release: () => void }[] = [picture]; // each holds all pixels

  async function draw() {
    const drawn = await picture.renderAsync();
    parts.push(drawn);
    return drawn;
  }

  try {
    if (size) picture.crop(middlePart(await draw(), size)).resize(size);
    const drawn = await draw();
    const { uri } = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
    return { uri, file: await asFile(uri, name, 'image/jpeg') };
  } finally {
    parts.forEach(part => part.release());
  }
}

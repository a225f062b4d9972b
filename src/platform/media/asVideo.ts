import { File } from 'expo-file-system';

import { asFile } from './asFile';
import { withoutPlace } from './withoutPlace';

// A picked video as a multipart form takes it. The phone hands over a copy, which never tells where it was taken.
export async function asVideo(uri: string, name: string, type: string) {
  const copy = new File(uri).open();
  try {
    const part = await withoutPlace(copy.size ?? 0, (at, length) => {
      copy.offset = at;
      return copy.readBytes(length);
    });
    if (part) {
      copy.offset = part.at;
      await copy.writeBytes(part.bytes);
    }
  } finally {
    copy.close();
  }
  return asFile(uri, name, type);
}

import { Directory, File, Paths } from 'expo-file-system';

import { asJpeg } from '../media/asJpeg';

// A picture from an address, as a multipart form takes it. Whatever it was, it becomes a JPEG.
export async function fetchPicture(address: string) {
  const folder = new Directory(Paths.cache, 'shared');
  folder.create({ idempotent: true });
  const { uri } = await File.downloadFileAsync(address, folder, { idempotent: true });
  return (await asJpeg(uri, 'share.jpg')).file;
}

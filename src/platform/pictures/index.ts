import { Directory, File, Paths } from 'expo-file-system';

// A picture from an address, as a multipart form takes it.
export async function fetchPicture(address: string) {
  const folder = new Directory(Paths.cache, 'shared');
  folder.create({ idempotent: true });
  const { uri } = await File.downloadFileAsync(address, folder, { idempotent: true });
  return { uri, name: 'share.jpg', type: 'image/jpeg' };
}

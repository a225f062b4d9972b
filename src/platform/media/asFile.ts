import { File, Paths } from 'expo-file-system';

// What lies at an address on the phone, as a multipart form takes it. It stays on the disk until it is sent.
export const asFile = async (uri: string, name: string, type: string) => ({ name, type, uri });

export const bytesAt = (uri: string) => new File(uri).bytes();

export async function fileOf(bytes: Uint8Array<ArrayBuffer>, name: string, type: string) {
  const file = new File(Paths.cache, `picked-${Date.now()}-${Math.random().toString(36).slice(2)}`);
  await file.write(bytes);
  return asFile(file.uri, name, type);
}

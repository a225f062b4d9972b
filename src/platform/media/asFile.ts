import { File } from 'expo-file-system';

// What lies at an address on the phone, as a multipart form takes it: Expo's `fetch` asks for the bytes, and follows no address.
export const asFile = async (uri: string, name: string, type: string) => ({
  name,
  type,
  bytes: () => new File(uri).bytes(),
});

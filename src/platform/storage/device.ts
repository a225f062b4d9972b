import { randomUUID } from 'expo-crypto';
import { getItem, setItem } from 'expo-secure-store';
import { createMMKV } from 'react-native-mmkv';

// Encrypted with a key of 16 characters that the phone's key store holds.
function encryptionKey() {
  const key = getItem('storageKey') ?? randomUUID().replaceAll('-', '').slice(0, 16);
  setItem('storageKey', key);
  return key;
}

export const device = createMMKV({ id: 'mmkv.default', encryptionKey: encryptionKey() });

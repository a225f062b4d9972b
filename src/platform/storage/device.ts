import { randomUUID } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';

const id = 'mmkv.default';
const keptUnder = 'storageKey';

// Encrypted with a key of 16 characters that the phone's key store holds.
export const device = createMMKV({ id, encryptionKey: keptKey() ?? newKey() });

function keptKey() {
  try {
    return getItem(keptUnder);
  } catch (error) {
    console.warn('The key of the saved record is lost', error);
    return null;
  }
}

// A backup brings the record to a new phone, but not its key. Nobody can read it there: the app starts afresh.
function newKey() {
  deleteMMKV(id);
  const key = randomUUID().replaceAll('-', '').slice(0, 16);
  try {
    setItem(keptUnder, key, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  } catch (error) {
    console.warn('What is saved lasts only until the app is closed', error);
  }
  return key;
}

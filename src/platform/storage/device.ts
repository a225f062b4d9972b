import { randomUUID } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';

interface Device {
  getString: (key: string) => string | undefined;
  set: (key: string, text: string) => void;
  remove: (key: string) => void;
  getAllKeys: () => string[];
}

const id = 'mmkv.default';
const keptUnder = 'storageKey';
const failedStarts = 'failedStarts'; // a file of its own, without a key

export const device = open();

// Encrypted with a key of 16 characters that the phone's key store holds. That store fails now and then: a start that
// can't read the key leaves what is saved as it is, and keeps nothing itself.
function open(): Device {
  let key: string | null = null;
  try {
    key = keptKey();
    deleteMMKV(failedStarts);
  } catch (error) {
    console.warn('The key of the saved record cannot be read', error);
    if (!isLost()) return withoutFile();
  }
  return createMMKV({ id, encryptionKey: key ?? newKey() });
}

function keptKey() {
  try {
    return getItem(keptUnder);
  } catch {
    return getItem(keptUnder);
  }
}

// A key that three starts in a row could not read won't come back.
function isLost() {
  const file = createMMKV({ id: failedStarts });
  const count = ((file.getNumber('count') ?? 0) + 1) % 3;
  file.set('count', count);
  return count === 0;
}

function withoutFile(): Device {
  const texts = new Map<string, string>();
  return {
    getString: key => texts.get(key),
    set: (key, text) => void texts.set(key, text),
    remove: key => void texts.delete(key),
    getAllKeys: () => [...texts.keys()],
  };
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

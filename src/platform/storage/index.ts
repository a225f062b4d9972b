import { device } from './device';

// Small texts that outlive a restart. A full store loses the newest write, never the app.
export const storage = {
  read: (key: string) => device.getString(key),
  write(key: string, text: string) {
    try {
      device.set(key, text);
    } catch (error) {
      console.warn(`"${key}" could not be saved`, error);
    }
  },
  remove: (key: string) => void device.remove(key),
  names: () => device.getAllKeys(),
};

// Records and lists are kept as JSON and come back as they were.
export const KeyValueStorage = {
  setItem: (key: string, value: unknown) =>
    storage.write(key, typeof value === 'string' ? value : JSON.stringify(value)),
  getItem(key: string): unknown {
    const text = storage.read(key);
    if (!text || !/^[{[]/.test(text)) return text;
    try {
      return JSON.parse(text);
    } catch (error) {
      console.error('Error parsing JSON', error);
      return text;
    }
  },
};

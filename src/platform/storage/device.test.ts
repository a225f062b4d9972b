// As on a phone, the file outlives the app, and gives garbage to any key but its own.
const mockPhone: { key?: string | Error; file?: { key: string; text?: string } } = {};

jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));
jest.mock('expo-secure-store', () => ({
  getItem() {
    if (mockPhone.key instanceof Error) throw mockPhone.key;
    return mockPhone.key ?? null;
  },
  setItem: (_: string, key: string) => (mockPhone.key = key),
}));
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: () => delete mockPhone.file,
  createMMKV({ encryptionKey: key }: { encryptionKey: string }) {
    const file = (mockPhone.file ??= { key });
    return {
      set: (_: string, text: string) => (file.text = text),
      getString: () => (file.key === key ? file.text : 'garbage'),
    };
  },
}));

function startApp() {
  jest.resetModules();
  return jest.requireActual<typeof import('.')>('.').storage;
}

test.each([
  ['stayed on the old phone', undefined],
  ['cannot be read', new Error('Could not decrypt the value')],
])('a record whose key %s is dropped, and the next one is kept', (_, key) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  startApp().write('root', 'the old session');
  mockPhone.key = key;

  const storage = startApp();
  expect(storage.read('root')).toBeUndefined();
  storage.write('root', 'the new session');
  expect(startApp().read('root')).toBe('the new session');
});

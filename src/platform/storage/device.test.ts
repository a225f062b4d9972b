// As on a phone, files outlive the app, and give garbage to any key but their own.
interface File {
  key?: string;
  values: Map<string, unknown>;
}
const mockPhone = { key: null as string | null, failures: 0, files: new Map<string, File>() };

jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));
jest.mock('expo-secure-store', () => ({
  getItem() {
    if (mockPhone.failures === 0) return mockPhone.key;
    mockPhone.failures--;
    throw new Error('Could not decrypt the value');
  },
  setItem: (_: string, key: string) => (mockPhone.key = key),
}));
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: (id: string) => mockPhone.files.delete(id),
  createMMKV({ id, encryptionKey: key }: { id: string; encryptionKey?: string }) {
    const file = mockPhone.files.get(id) ?? { key, values: new Map() };
    mockPhone.files.set(id, file);
    const read = (name: string) => (file.key === key ? file.values.get(name) : 'garbage');
    return { set: file.values.set.bind(file.values), getString: read, getNumber: read };
  },
}));

function startApp({ failures = 0 } = {}) {
  mockPhone.failures = failures;
  jest.resetModules();
  return jest.requireActual<typeof import('.')>('.').storage;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockPhone.files.clear();
  mockPhone.key = null;
  startApp().write('root', 'the old session');
});

test('a record whose key stayed on the old phone is dropped, and the next one is kept', () => {
  mockPhone.key = null;
  const storage = startApp();
  expect(storage.read('root')).toBeUndefined();
  storage.write('root', 'the new session');
  expect(startApp().read('root')).toBe('the new session');
});

test('a key store that fails for a while costs nothing that was saved', () => {
  expect(startApp({ failures: 1 }).read('root')).toBe('the old session');
  for (let evening = 0; evening < 2; evening++) {
    for (let start = 0; start < 2; start++) {
      const storage = startApp({ failures: 2 });
      expect(storage.read('root')).toBeUndefined();
      storage.write('root', 'a session for now');
      expect(storage.read('root')).toBe('a session for now');
    }
    expect(startApp().read('root')).toBe('the old session');
  }
});

test('a key that three starts in a row cannot read is lost', () => {
  startApp({ failures: 2 });
  startApp({ failures: 2 });
  startApp({ failures: 2 }).write('root', 'the new session');
  startApp({ failures: 2 });
  expect(startApp().read('root')).toBe('the new session');
});

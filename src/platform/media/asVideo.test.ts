/*
 * Builds tiny films, runs asVideo on a copy in the cache and compares the text left in it: spaces
 * take the place's room, so the length stays.
 */
import { File, Paths } from 'expo-file-system';

import { asVideo } from './asVideo';

/**
 * The length comes first, in four bytes, and counts the 8 bytes of the head too.
 */
const box = (type: string, content: string) => {
  const head = Buffer.alloc(8);
  head.writeUInt32BE(8 + content.length);
  head.write(type, 4);
  return Buffer.concat([head, Buffer.from(content)]);
};
// Films of more than 4 GB have room for their length behind the name.
const longBox = (type: string, content: string) => {
  const head = Buffer.alloc(16);
  head.writeUInt32BE(1);
  head.write(type, 4);
  head.writeUInt32BE(16 + content.length, 12);
  return Buffer.concat([head, Buffer.from(content)]);
};
/**
 * The mdat text looks like a place but has to survive, as the expected films hold it too.
 */
const film = (notes: string) =>
  Buffer.concat([
    box('ftyp', 'isom'),
    longBox('mdat', 'pixels that look like +12.9716+077.5946/'),
    box('moov', notes),
    box('free', 'the end'),
  ]);

// The second place is 8 + 9 + 8 characters and a slash, hence 26 spaces.
test.each([
  [film('xyz +12.9716+077.5946/, +1-2/'), film('xyz                   , +1-2/')],
  [film('at -33.8568+151.2153+012.345/.'), film(`at ${' '.repeat(26)}.`)],
  [Buffer.from('a film of another kind'), Buffer.from('a film of another kind')],
])('a video no longer tells where it was taken, and plays as before', async (picked, expected) => {
  const copy = new File(Paths.cache, 'serve.mp4');
  copy.writeSync(new Uint8Array(picked));
  expect(await asVideo(copy.uri, 'my serve.mp4', 'video/mp4')).toMatchObject({ uri: copy.uri });
  expect(await copy.text()).toBe(expected.toString());
});

import { crc32 } from 'node:zlib';

import { withoutNotes } from './withoutNotes';

const join = (...parts: (string | Buffer)[]) =>
  Buffer.concat(parts.map(part => (typeof part === 'string' ? Buffer.from(part, 'latin1') : part)));

const number = (value: number, size: number, order: 'LE' | 'BE') => {
  const bytes = Buffer.alloc(size);
  return order === 'LE'
    ? (bytes.writeUIntLE(value, 0, size), bytes)
    : (bytes.writeUIntBE(value, 0, size), bytes);
};

// Taken with the phone upright (6), in one of the two ways to write numbers.
const notes = (order: 'LE' | 'BE') => {
  const [short, long] = [2, 4].map(size => (value: number) => number(value, size, order));
  const entry = (tag: number, type: number, value: Buffer) =>
    join(short!(tag), short!(type), long!(1), value);
  return join(
    order === 'LE' ? 'II' : 'MM',
    short!(42),
    long!(8),
    short!(2),
    entry(0x112, 3, join(short!(6), '\0\0')),
    entry(0x8825, 4, long!(38)),
    long!(0),
    'taken at 12.97 77.59',
  );
};
const turned = 'MM\0*\0\0\0\b\0\x01\x01\x12\0\x03\0\0\0\x01\0\x06\0\0\0\0\0\0';
const xmp = 'http://ns.adobe.com/xap/1.0/\0taken at 12.97 77.59';

const segment = (marker: string, content: string | Buffer) =>
  join(`\xff${marker}`, number(content.length + 2, 2, 'BE'), content);
const jpeg = [
  segment('\xe2', 'ICC_PROFILE\0the colours'),
  segment('\xdb', 'a table'),
  join(segment('\xda', 'a scan'), 'pixels \xff\0 and \xff\xd0 more'),
  join(segment('\xda', 'another'), 'pixels \xff\xff'),
  '\xff\xd9',
];

const chunk = (type: string, content: string | Buffer) =>
  join(number(content.length, 4, 'BE'), type, content, number(crc32(join(type, content)), 4, 'BE'));
const png = [chunk('acTL', 'moves'), chunk('IDAT', 'pixels'), chunk('fdAT', 'pixels'), chunk('IEND', '')];

const riff = (...parts: (string | Buffer)[]) => {
  const content = join('WEBP', ...parts);
  return join('RIFF', number(content.length, 4, 'LE'), content);
};
const piece = (type: string, content: string | Buffer) =>
  join(type, number(content.length, 4, 'LE'), content, content.length % 2 ? '\0' : '');
const webp = [piece('ANIM', 'moves'), piece('ANMF', 'pixels'), piece('ANMF', 'more')];

test.each([
  [
    'JPEG',
    join(
      '\xff\xd8',
      segment('\xe1', join('Exif\0\0', notes('LE'))),
      segment('\xe1', xmp),
      segment('\xfe', 'taken at 12.97 77.59'),
      ...jpeg,
      'a film, taken at 12.97 77.59',
    ),
    join('\xff\xd8', segment('\xe1', `Exif\0\0${turned}`), ...jpeg),
  ],
  [
    'PNG',
    join('\x89PNG\r\n\x1a\n', chunk('eXIf', notes('BE')), chunk('iTXt', xmp), ...png),
    join('\x89PNG\r\n\x1a\n', chunk('eXIf', turned), ...png),
  ],
  [
    'WebP',
    riff(piece('VP8X', '\x1e size'), ...webp, piece('EXIF', notes('LE')), piece('XMP ', xmp)),
    riff(piece('VP8X', '\x1a size'), ...webp, piece('EXIF', turned)),
  ],
])('a %s no longer tells where it was taken, and is seen as before', (_, picked, expected) => {
  expect(Buffer.from(withoutNotes(picked)!).toString('latin1')).toBe(expected.toString('latin1'));
});

test('what is no such picture, or can not be followed, is left to others', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(withoutNotes(join('\0\0\0\x18ftypheic'))).toBeUndefined();
  expect(withoutNotes(join('\xff\xd8 and then words'))).toBeUndefined();
});

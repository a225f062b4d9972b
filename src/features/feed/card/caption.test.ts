import { taggedPiecesOf } from '../../../rules/links';
import { isCut, matchIn, previewOf } from './caption';

test.each([
  ['Won! #padel #6-4,', 'Won! [#padel] [#6-4,]'],
  ['No. # 1', 'No. [#] 1'],
  ['See https://a.example/x#top now', 'See <https://a.example/x#top> now'],
  ['javascript:alert("http") intent://http', 'javascript:alert("http") intent://http'],
  ['#one\n#two', '[#one]\n[#two]'],
])('the pieces of %j', (caption, marked) => {
  const pieces = taggedPiecesOf(caption).map(({ words, address, isHashtag }) =>
    address ? `<${words}>` : isHashtag ? `[${words}]` : words,
  );
  expect(pieces.join('')).toBe(marked);
});

test.each([
  ['https://youtu.be/abcdefghijk', 'abcdefghijk'],
  ['Look: youtu.be/abcdefghijklm', 'abcdefghijk'],
  ['WWW.YouTube.com/watch?t=4&v=abcdefghijk!', 'abcdefghijk'],
  ['youtube.com/embed/abcdefghijk', 'abcdefghijk'],
  ['https://youtu.be/short', undefined],
  ['https://notyoutube.example/watch?v=abcdefghijk', undefined],
])('the video of %j', (caption, id) => {
  expect(previewOf({ caption, media: [] })).toBe(id);
  expect(previewOf({ caption, media: [{ kind: 'image', uri: 'a.jpg' }] })).toBeUndefined();
});

test.each([
  ['Join https://q.example/mm/Ab12! https://q.example/mm/other', 'Ab12'],
  ['https://q.example/mm/ https://q.example/mm/second', 'second'],
  ['https://q.example/MM/Ab12 https://elsewhere.example/mm/Ab12', undefined],
])('the match of %j', (caption, id) => expect(matchIn(caption, 'https://q.example')).toBe(id));

test.each([
  ['a'.repeat(50), false],
  ['a'.repeat(51), true],
  ['Won!\n6-4, 6-4', false],
  ['Won!\n\n6-4, 6-4', true],
  [`Won!\n${'a'.repeat(45)}`, true],
])('whether %j is cut after two lines', (caption, is) => expect(isCut(caption)).toBe(is));

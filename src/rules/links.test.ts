import { piecesOf, videoIn } from './links';

test.each([
  ['see https://quillo.example/mm/12.', ['https://quillo.example/mm/12']],
  [
    '(www.quillo.example/a?b=1), or http://b.example',
    ['https://www.quillo.example/a?b=1', 'http://b.example/'],
  ],
  ['javascript:alert(1) and quillo://home', []],
  ['https:// is how they begin', []],
])('the links in "%s"', (text, addresses) => {
  const pieces = piecesOf(text);
  expect(pieces.flatMap(({ address }) => address ?? [])).toEqual(addresses);
  expect(pieces.map(({ words }) => words).join('')).toBe(text);
});

test.each([
  ['https://youtu.be/abcDEF-_123?t=4', 'abcDEF-_123'],
  ['Look at this\nhttps://m.youtube.com/watch?app=1&v=abcDEF-_123 what a rally', 'abcDEF-_123'],
  ['https://www.youtube.com/embed/abcDEF-_123', 'abcDEF-_123'],
  ['https://youtu.be/abcDEF-_12', undefined],
  ['https://youtu.be/abcDEF-_1234', undefined],
  ['we play v/tomorrow at', undefined],
  ['https://notyoutube.com/watch?v=abcDEF-_123', undefined],
  ['https://youtube.com.example/v/abcDEF-_123', undefined],
])('the video in "%s"', (text, id) => expect(videoIn(text)).toBe(id));

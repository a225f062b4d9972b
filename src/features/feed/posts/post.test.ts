/*
 * Tables of cases for how a post is tidied, how a medium's kind is told from its address, and how
 * fresh ids are merged into a list being read.
 */
import { mediumAt, tidied } from './post';
import { steady } from './steady';

// The ending must close the whole address, so a query after `.mp4` makes it an image.
test.each([
  ['https://a.example/rally.MP4', 'video'],
  ['https://a.example/rally.webm', 'video'],
  ['https://a.example/rally.mp4?size=2', 'image'],
  ['https://a.example/mp4', 'image'],
  ['https://a.example/court.heic', 'image'],
])('%s is shown as %s', (uri, kind) => expect(mediumAt(uri).kind).toBe(kind));

// `toMatchObject` compares just the fields that a row names.
test.each([
  [{}, { name: '', picture: undefined, isByClub: false, caption: '', media: [], likes: 0, likedByMe: false }],
  [
    { likes: '3', comments: 'many' },
    { likes: 3, comments: 0 },
  ],
  [{ user: { photo: 'null', facility: { image: 'club.jpg' } } }, { picture: 'club.jpg', isByClub: true }],
  [{ user: { photo: 'me.jpg', facility: {} } }, { picture: 'me.jpg', isByClub: false }],
  [{ user: { name: '  Venkatanarasimha Rajuvaripet' } }, { name: 'Venkatanarasimha Rajuvar' }],
  [{ media: ['', 'null', 'a.mov'] }, { media: [{ kind: 'video', uri: 'a.mov' }] }],
])('a post with %j', (sent, shown) =>
  expect(tidied({ postId: 'p', userId: 'u', ...sent })).toMatchObject(shown),
);

// Each letter is a post's id: from `bac` with `ab` already read, the reader's order stays and `c`
// follows.
test.each([
  ['at the top all comes in', 'xabc', '', 'xabc'],
  ['new posts above the reader wait', 'xaybcd', 'ab', 'abcd'],
  ['those below come in', 'abxc', 'ab', 'abxc'],
  ['a post that has moved to a page on its way stays', 'xya', 'ab', 'ab'],
  ['none stands twice', 'bac', 'ab', 'abc'],
])('%s', (_, fresh, read, shown) => expect(steady([...fresh], [...read]).join('')).toBe(shown));

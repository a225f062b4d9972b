import { orderedAuthors, orderedStories, ringOf, stepFrom } from './order';

// A story is a letter.
const storiesOf = (letters: string) => [...letters].map(storyId => ({ storyId, userId: '', media: '' }));

test.each([
  [['ab', 'c', 'd'], '', ['ab', 'c', 'd']],
  [['ab', 'c', 'd'], 'ab', ['c', 'd', 'ab']],
  [['abc', 'd', '', 'e'], 'ad', ['bca', 'e', 'd']],
])('%j after seeing "%s" play as %j', (authors, letters, played) => {
  const seen = new Set(letters);
  const ordered = orderedAuthors(
    authors.map(own => ({ stories: storiesOf(own) })),
    seen,
  );
  const lists = ordered.map(({ stories }) => orderedStories(stories, seen));
  expect(lists.map(list => list.map(({ storyId }) => storyId).join(''))).toEqual(played);
});

test.each([
  ['', 'a', 'none'],
  ['abc', 'ab', 'new'],
  ['abc', 'c', 'seen'],
])('the ring of "%s" after seeing "%s" is %s', (stories, seen, ring) =>
  expect(ringOf(storiesOf(stories), new Set(seen))).toBe(ring),
);

test.each([
  [0, 0, 1, { author: 0, story: 1 }],
  [0, 1, 1, { author: 1, story: 0 }],
  [1, 0, -1, { author: 0, story: 0 }],
  [0, 0, -1, undefined],
  [1, 0, 1, undefined],
] as const)('from author %i, story %i, by %i', (author, story, by, place) =>
  expect(stepFrom({ author, story }, by, [storiesOf('ab'), storiesOf('c')])).toEqual(place),
);

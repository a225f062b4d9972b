import type { Story, StoryAuthor } from '../../../services/feed';

type Seen = ReadonlySet<string>;

const seenLast = <Item>(items: Item[], isSeen: (item: Item) => boolean) => [
  ...items.filter(item => !isSeen(item)),
  ...items.filter(isSeen),
];

// Those with something new come first, and so do their new stories. Otherwise the service's order stands.
export const orderedAuthors = (authors: StoryAuthor[], seen: Seen) =>
  seenLast(
    authors.filter(({ stories }) => stories.length > 0),
    ({ stories }) => stories.every(({ storyId }) => seen.has(storyId)),
  );

export const orderedStories = (stories: Story[], seen: Seen) =>
  seenLast(stories, ({ storyId }) => seen.has(storyId));

// The newest story decides.
export function ringOf(stories: Story[], seen: Seen) {
  const newest = stories.at(-1);
  return !newest ? 'none' : seen.has(newest.storyId) ? 'seen' : 'new';
}

export interface Place {
  author: number;
  story: number;
}

// The story before or after, across authors, who each begin at their first. Nothing beyond the two ends.
export function stepFrom({ author, story }: Place, by: 1 | -1, lists: Story[][]): Place | undefined {
  if (lists[author]?.[story + by]) return { author, story: story + by };
  return lists[author + by] && { author: author + by, story: 0 };
}

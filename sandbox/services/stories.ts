import { z } from 'zod';

import { keepFile, kindOf, megabyte } from '../media.ts';
import { Answer, operation } from '../operation.ts';
import { socialUserOf, stories, storiesOf } from '../posts.ts';
import { medium, place } from './feed.ts';
import { followedBy } from './follows.ts';

export const storyOperations = [
  operation({
    call: 'GET social feed/followers-who-posted-stories',
    answer: ({ user, now }) => ({
      mine: storiesOf(user._id, now),
      followers: followedBy(user._id)
        .map(id => ({ ...socialUserOf(id), stories: storiesOf(id, now) }))
        .filter(author => author.stories.length > 0),
    }),
  }),
  operation({
    call: 'POST social feed/stories-of-user',
    body: z.object({ userId: z.string() }),
    answer: ({ body, now }) => new Answer(storiesOf(body.userId, now)),
  }),
  operation({
    call: 'POST social feed/post-story',
    largest: 81 * megabyte,
    body: z.object({ file: medium, location: place }),
    answer({ user, body: { file, location }, now }) {
      const shown = { media: keepFile('stories', file), mediaType: kindOf(file) };
      return { storyId: stories.add({ userId: user._id, ...shown, location, timestamp: now.getTime() })._id };
    },
  }),
];

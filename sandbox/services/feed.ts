import { z } from 'zod';

import type { Post } from '../../src/services/feed.ts';
import { keepFile, megabyte, pictureOrVideo, type UploadedFile } from '../media.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { collection } from '../store.ts';

interface KeptPost {
  _id: string;
  userId: string;
  caption?: string;
  location: string;
  timestamp: number;
  media: string[];
  mediaTypes: string[];
}

const posts = collection<KeptPost>('posts', 'userId');

const stories = collection<{
  _id: string;
  userId: string;
  media: string;
  mediaType: string;
  location: string;
  timestamp: number;
}>('stories', 'userId');

const kindOf = ({ type }: UploadedFile) => (type.startsWith('video/') ? 'video' : 'image');

const authorOf = (userId: string) => {
  const author = users.get(userId);
  return {
    name: author ? `${author.firstname} ${author.lastname}` : 'Former player',
    photo: author?.profile_url,
  };
};

const shown = ({ _id, ...post }: KeptPost): Post => ({
  ...post,
  postId: _id,
  user: authorOf(post.userId),
  likes: 0,
  comments: 0,
  likedByMe: false,
});

const files = z.preprocess(file => [file ?? []].flat(), z.array(pictureOrVideo).max(10));
const place = z.string().max(300).default('');

export const feedOperations = [
  operation({
    call: 'POST social feed/post',
    largest: 50 * megabyte,
    body: z.object({ files, caption: z.string().max(5000).optional(), location: place }),
    answer({ user, body: { files, caption, location }, now }) {
      if (!files.length && !caption?.trim()) refuse(400, 'A post needs a picture, a video or some words.');
      const media = files.map(file => keepFile('posts', file));
      const mediaTypes = files.map(kindOf);
      return shown(
        posts.add({ userId: user._id, caption, location, timestamp: now.getTime(), media, mediaTypes }),
      );
    },
  }),
  operation({
    call: 'POST social feed/post-story',
    largest: 50 * megabyte,
    body: z.object({ file: pictureOrVideo, location: place }),
    answer({ user, body: { file, location }, now }) {
      const media = keepFile('stories', file);
      const { _id } = stories.add({
        userId: user._id,
        media,
        mediaType: kindOf(file),
        location,
        timestamp: now.getTime(),
      });
      return { storyId: _id };
    },
  }),
];

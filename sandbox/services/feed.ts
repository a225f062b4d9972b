// Posts: written, changed, listed and searched.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { keepFile, kindOf, megabyte, pictureOrVideo } from '../media.ts';
import { operation, refuse } from '../operation.ts';
import { comments, likes, newestPosts, posts, postShown, postWith, type KeptPost } from '../posts.ts';
import { followedBy, pageNumber } from './follows.ts';

/**
 * The limit holds for each file by itself, and exactly 80 megabytes still pass.
 */
export const medium = pictureOrVideo.refine(
  ({ bytes }) => bytes.length <= 80 * megabyte,
  'This file is too large.',
);
export const place = z.string().max(300);

const caption = z.string().max(5000);
const onePost = z.object({ postId: z.string() });

// The page's number comes as JSON in a text.
const lek = z
  .string()
  .regex(/^\{"page":\d+\}$/, 'This is no page.')
  .transform(text => (JSON.parse(text) as { page: number }).page);

const shown = (found: KeptPost[], user: User) => ({ posts: found.map(post => postShown(post, user._id)) });

/**
 * All authors travel as one JSON text that json_each unfolds into rows, so a single placeholder
 * serves any number of them. An empty list finds nothing.
 */
const postsBy = (authors: string[], page: number) =>
  newestPosts(page, 'userId', 'IN (SELECT value FROM json_each(?))', JSON.stringify(authors));

/**
 * Changing and deleting both get their post through here, so the check of the owner comes before
 * anything is written.
 */
function ownPost(user: User, postId: string) {
  const post = postWith(postId);
  return post.userId === user._id ? post : refuse(403, 'This is not your post.', 'FORBIDDEN');
}

export const feedOperations = [
  operation({
    call: 'POST social feed/posts',
    body: z.object({ lek }),
    // The user's own id is added, since nobody can follow themselves and their own posts would be
    // left out.
    answer: ({ user, body }) => shown(postsBy([user._id, ...followedBy(user._id)], body.lek), user),
  }),
  operation({
    call: 'POST social feed/posts/user',
    body: z.object({ userId: z.string(), lek }),
    answer: ({ user, body }) => shown(postsBy([body.userId], body.lek), user),
  }),
  // Among everyone's posts. A tag is found by its beginning, with or without its sign.
  operation({
    call: 'POST social feed/posts/search',
    body: z.object({
      searchType: z.enum(['POSTS', 'HASHTAGS']),
      search: z.string().trim(),
      page: pageNumber,
    }),
    answer({ user, body: { searchType, search, page } }) {
      // Both 'rally' and '#rally' become '#rally', as the sign is replaced when present and added
      // when not.
      const words = searchType === 'POSTS' ? search : search.replace(/^#?/, '#');
      // The signs % and _ are wildcards in LIKE, so they are escaped to be searched literally, and
      // so is the escape sign itself: '50%' becomes '%50!%%'. The open end lets '#ral' find
      // '#rally'.
      const pattern = `%${words.replace(/[%_!]/g, '!$&')}%`;
      return shown(newestPosts(page, 'caption', "LIKE ? ESCAPE '!'", pattern), user);
    },
  }),
  operation({
    call: 'POST social feed/get-post',
    body: onePost,
    answer: ({ user, body }) => postShown(postWith(body.postId), user._id),
  }),
  operation({
    call: 'POST social feed/post',
    largest: 2000 * megabyte, // any number of files, as far as one process can hold them
    body: z.object({
      files: z.preprocess(file => [file ?? []].flat(), z.array(medium)),
      caption: caption.optional(),
      location: place,
    }),
    // By now files is a list, whether none, one or several were sent.
    answer({ user, body: { files, ...words }, now }) {
      // A caption of blanks counts as no words. This comes before keepFile, so that a refused post
      // leaves no files behind.
      if (!files.length && !words.caption?.trim())
        refuse(400, 'A post needs a picture, a video or some words.');
      // media and mediaTypes are built from the same list in the same order, so equal positions
      // belong to the same file.
      const media = files.map(file => keepFile('posts', file));
      const post = {
        userId: user._id,
        ...words,
        timestamp: now.getTime(),
        media,
        mediaTypes: files.map(kindOf),
      };
      return postShown(posts.add(post), user._id);
    },
  }),
  operation({
    call: 'POST social feed/edit-post',
    body: onePost.extend({ caption, location: place }),
    answer({ user, body: { postId, ...words } }) {
      // Only caption and location can change; the media stay as they were posted.
      posts.change(ownPost(user, postId)._id, words);
    },
  }),
  operation({
    call: 'POST social feed/delete-post',
    body: onePost,
    answer({ user, body: { postId } }) {
      // This line has to come first: it holds the check of the owner, while the two below remove
      // by the post's id alone.
      posts.remove({ _id: ownPost(user, postId)._id });
      likes.remove({ postId });
      comments.remove({ postId });
    },
  }),
];

// Likes and comments.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { operation, refuse } from '../operation.ts';
import { comments, commentShown, likes, postWith, socialUserOf, type KeptPost } from '../posts.ts';
import { push } from '../pushes.ts';
import { pageNumber, rowsOf } from './follows.ts';

/**
 * The base of the bodies below, which add a page, a text or a comment id to it.
 */
const onePost = z.object({ postId: z.string() });
const pageOfPost = onePost.extend({ page: pageNumber });

/**
 * Pushes to the author of the post under the name of whoever reacted. Authors hear nothing of
 * their own likes and comments. The post's id goes along as data.
 */
function tellAuthor({ _id, userId }: KeptPost, user: User, body: string) {
  const title = socialUserOf(user._id).metadata?.name;
  if (userId !== user._id) push(userId, { title, body, data: { notificationFor: 'post', postId: _id } });
}

export const postReactionOperations = [
  operation({
    call: 'POST social feed/post/like',
    body: onePost,
    answer({ user, body: { postId } }) {
      // The post is looked up before the like, and the result is needed again for telling its
      // author.
      const post = postWith(postId);
      // Liking twice is no error: the second request neither adds a row nor sends another push.
      if (likes.find({ postId, userId: user._id })) return;
      likes.add({ postId, userId: user._id });
      tellAuthor(post, user, 'Liked your post');
    },
  }),
  operation({
    call: 'POST social feed/post/rem-like',
    body: onePost,
    // Removes by post and signed-in user together, so the likes of others stay.
    answer: ({ user, body }) => likes.remove({ postId: postWith(body.postId)._id, userId: user._id }),
  }),
  operation({
    call: 'POST social feed/post/get-users-who-like-post',
    body: pageOfPost,
    answer({ body: { postId, page } }) {
      // The page becomes a range of rows here, so only the likes of that page are turned into
      // people.
      const found = likes.list({ postId: postWith(postId)._id }, rowsOf(page));
      return { likedBy: found.map(({ userId }) => socialUserOf(userId)) };
    },
  }),
  operation({
    call: 'POST social feed/post/get-comments',
    body: pageOfPost,
    answer: ({ body: { postId, page } }) => ({
      comments: comments.list({ postId: postWith(postId)._id }, rowsOf(page)).map(commentShown),
    }),
  }),
  operation({
    call: 'POST social feed/post/comment',
    body: onePost.extend({ text: z.string().min(1).max(5000, 'This comment is too long.') }),
    answer({ user, body: { postId, text }, now }) {
      // postWith runs while the arguments are worked out, so the post is looked up before the
      // comment is stored. The author is told the full text.
      tellAuthor(postWith(postId), user, `Commented: ${text}`);
      // The time is that of the request, written as an ISO string.
      const comment = comments.add({ postId, userId: user._id, text, timestamp: now.toISOString() });
      return { comment: commentShown(comment) };
    },
  }),
  operation({
    call: 'POST social feed/post/rem-comment',
    body: onePost.extend({ commentId: z.string() }),
    answer({ user, body: { postId, commentId: _id } }) {
      // Looks for the comment under the post that was named, so the right comment id with the
      // wrong post counts as gone.
      const { userId } = comments.find({ postId, _id }) ?? refuse(404, 'This comment is no longer there.');
      // Only the writer may remove a comment; being the author of the post is not enough.
      if (userId !== user._id) refuse(403, 'This is not your comment.', 'FORBIDDEN');
      comments.remove({ postId, _id });
      // Answers with all the comments that are left, not just a page of them.
      return { comments: comments.list({ postId }).map(commentShown) };
    },
  }),
];

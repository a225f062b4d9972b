import { OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { getCommentsPost, postComment, removeMyComment, type PostComment } from '../../../services/feed';
import { changePost } from '../posts/knownPosts';
import type { KnownPost } from '../posts/post';

export const idOf = ({ commentId, userId, timestamp }: PostComment) => commentId ?? `${userId} ${timestamp}`;

const counting = (by: number) => (post: KnownPost) => ({
  ...post,
  comments: Math.max(0, post.comments + by),
});

// Answers the comment as the service holds it. `isKnown` tells those that stood there before from one whose answer was lost.
export async function addComment(
  postId: string,
  comment: PostComment,
  isKnown: (comment: PostComment) => boolean,
): Promise<ApiResult<PostComment>> {
  const answer = await changePost(postId, {
    send: () => postComment(postId, comment.text),
    after: counting(1),
  });
  if (answer.ok) return { ...answer, data: { ...comment, ...answer.data } };
  if (answer.code !== OUTCOME_UNKNOWN) return answer;
  const last = (await allComments(postId))?.findLast(({ userId }) => userId === comment.userId);
  return last?.text === comment.text && !isKnown(last) ? { ok: true, status: 200, data: last } : answer;
}

export async function removeComment(postId: string, commentId: string): Promise<ApiResult<string>> {
  const answer = await changePost(postId, {
    send: () => removeMyComment(postId, commentId),
    after: counting(-1),
  });
  const done = { ok: true as const, status: 200, data: commentId };
  if (answer.ok) return done;
  const left = answer.code === OUTCOME_UNKNOWN ? await allComments(postId) : undefined;
  return left?.every(comment => comment.commentId !== commentId) ? done : answer;
}

// Nothing when a page is missing.
async function allComments(postId: string) {
  const all = new Map<string, PostComment>();
  for (let page = 0; ; page++) {
    const answer = await getCommentsPost(postId, page);
    if (!answer.ok) return undefined;
    if (answer.data.every(comment => all.has(idOf(comment)))) return [...all.values()];
    answer.data.forEach(comment => all.set(idOf(comment), comment));
  }
}

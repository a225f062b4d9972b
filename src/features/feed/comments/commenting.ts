import { answered, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { getCommentsPost, postComment, removeMyComment, type PostComment } from '../../../services/feed';
import { perSession } from '../perSession';
import { changePost } from '../posts/knownPosts';
import type { KnownPost } from '../posts/post';

const momentOf = ({ userId, timestamp }: PostComment) => `${userId} ${timestamp}`;

export const idOf = (comment: PostComment) => comment.commentId ?? momentOf(comment);

// One that was just sent may have no id until it is loaded.
export const isSame = (one: PostComment, other: PostComment) =>
  one.commentId && other.commentId ? one.commentId === other.commentId : momentOf(one) === momentOf(other);

const counting = (by: number) => (post: KnownPost) => ({
  ...post,
  comments: Math.max(0, post.comments + by),
});

type IsKnown = (comment: PostComment) => boolean;

// By post and words: the comments that are on their way, and what stood there before those whose fate nobody knows.
const unsettled = perSession(() => ({
  running: new Map<string, Promise<ApiResult<PostComment>>>(),
  lost: new Map<string, IsKnown>(),
}));

// Answers the comment as the service holds it. `isKnown` tells those that stood there before from one whose answer was lost.
// Sent again while it is on its way or in doubt, it is still there once.
export function addComment(postId: string, comment: PostComment, isKnown: IsKnown) {
  const { running, lost } = unsettled();
  const key = `${postId} ${comment.text}`;

  async function send(): Promise<ApiResult<PostComment>> {
    const knownBefore = lost.get(key);
    const earlier = knownBefore && (await arrived(postId, comment, knownBefore));
    if (earlier) return earlier;
    const answer = await changePost(postId, {
      send: () => postComment(postId, comment.text),
      after: counting(1),
    });
    if (answer.ok) return { ...answer, data: { ...comment, ...answer.data } };
    if (answer.code !== OUTCOME_UNKNOWN) return answer;
    lost.set(key, knownBefore ?? isKnown);
    const found = await arrived(postId, comment, knownBefore ?? isKnown);
    return found?.ok ? found : answer;
  }

  const sending =
    running.get(key) ??
    send().then(answer => {
      running.delete(key);
      if (answer.ok) lost.delete(key);
      return answer;
    });
  running.set(key, sending);
  return sending;
}

// Nothing when it has not. While nobody can tell, that is the failure.
async function arrived(postId: string, { userId, text }: PostComment, isKnown: IsKnown) {
  const all = await allComments(postId);
  if (!all.ok) return all;
  const last = all.data.findLast(comment => comment.userId === userId);
  return last?.text === text && !isKnown(last) ? { ...all, data: last } : undefined;
}

export async function removeComment(postId: string, commentId: string): Promise<ApiResult<string>> {
  const answer = await changePost(postId, {
    send: () => removeMyComment(postId, commentId),
    after: counting(-1),
  });
  const done = answered(commentId);
  if (answer.ok) return done;
  const left = answer.code === OUTCOME_UNKNOWN ? await allComments(postId) : undefined;
  return left?.ok && left.data.every(comment => comment.commentId !== commentId) ? done : answer;
}

async function allComments(postId: string): Promise<ApiResult<PostComment[]>> {
  const all = new Map<string, PostComment>();
  for (let page = 0; ; page++) {
    const answer = await getCommentsPost(postId, page);
    if (!answer.ok) return answer;
    if (answer.data.every(comment => all.has(idOf(comment)))) return { ...answer, data: [...all.values()] };
    answer.data.forEach(comment => all.set(idOf(comment), comment));
  }
}

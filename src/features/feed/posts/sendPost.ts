import { OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { sendFeedPost, type NewPost } from '../../../services/feed';
import { askAfter } from '../../../shell/keys';
import { store } from '../../../store/store';
import { perSession } from '../perSession';
import { keepingPosts, knownPost, moment, wasKnownAt } from './knownPosts';
import { loadPostsOf, postLists } from './lists';

const send = keepingPosts(sendFeedPost);

const lost = perSession((): { sentAt?: number } => ({})); // the first post since the last good one that got no answer

// Answers the new post's id. After a lost answer, or one that `signal` has ended, it first looks whether the post is there
// already.
export async function sendPost(post: NewPost, signal?: AbortSignal): Promise<ApiResult<string[]>> {
  const doubt = lost();
  let answer = doubt.sentAt === undefined ? undefined : await arrived(post, doubt.sentAt, signal);
  if (!answer) {
    const sentAt = moment();
    answer = await send(post, signal);
    if (!answer.ok && answer.code === OUTCOME_UNKNOWN) doubt.sentAt ??= sentAt;
  }
  if (answer.ok) doubt.sentAt = undefined;
  askAfter(answer, postLists);
  return answer;
}

// Nothing when it has not. While nobody can tell, that is the failure.
async function arrived({ caption, location, files }: NewPost, sentAt: number, signal?: AbortSignal) {
  const own = await loadPostsOf(store.getState().UserInfo.user?._id ?? '', 0, signal);
  if (!own.ok) return own;
  const newest = knownPost(own.data[0] ?? '');
  const isIt =
    newest &&
    !wasKnownAt(newest.postId, sentAt) &&
    plain(newest.caption) === plain(caption) &&
    plain(newest.location) === plain(location) &&
    newest.media.length === files.length;
  return isIt ? { ...own, data: [newest.postId] } : undefined;
}

// A form sends its line breaks as two characters.
const plain = (words: string) => words.replaceAll('\r\n', '\n').trim();

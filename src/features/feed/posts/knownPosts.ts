// Each post is kept once, here. Lists hold ids, so that whatever shows a post shows the same.
import { useSyncExternalStore } from 'react';

import { answered, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { postwithPostId, type Post } from '../../../services/feed';
import { lookUp } from '../../../shell/lookUp';
import { shared } from '../../../ui/shared';
import { perSession } from '../perSession';
import { tidied, type KnownPost } from './post';

interface Entry {
  post?: KnownPost; // none once it is deleted
  wish?: boolean; // the heart, until the service has answered
  since: number; // the moment at which the app first heard of it
  asOf: number; // what was asked for before this moment is older than `post`
  changes: number; // those that are on their way or wait their turn
  lastChange?: Promise<unknown>;
  isInDoubt?: boolean; // a change got no answer, and no reading has since
}

const memory = perSession(() => ({ entries: new Map<string, Entry>(), gone: new Set<string>() }));
type Memory = ReturnType<typeof memory>;

// Only their order counts, which a clock can't tell within one millisecond.
let moments = 0;
export const moment = () => ++moments;

const news = shared(0);
const tell = () => news.set(moment());

const entryOf = (postId: string) => memory().entries.get(postId);

export const knownPost = (postId: string) => entryOf(postId)?.post;
export const wishFor = (postId: string) => entryOf(postId)?.wish;
export const wasKnownAt = (postId: string, then: number) => (entryOf(postId)?.since ?? then) < then;

export const usePost = (postId: string) => useSyncExternalStore(news.subscribe, () => knownPost(postId));
export const useWish = (postId: string) => useSyncExternalStore(news.subscribe, () => wishFor(postId));

// Deleted posts stand in the lists' answers until those are asked for again.
export const useGone = () => useSyncExternalStore(news.subscribe, () => memory().gone);

export function setWish(postId: string, wish: boolean | undefined) {
  const entry = entryOf(postId);
  if (entry) entry.wish = wish;
  tell();
}

function keep(known: Memory, postId: string, post: KnownPost | undefined, asOf: number) {
  const entry = known.entries.get(postId) ?? { since: moment(), changes: 0 };
  known.entries.set(postId, Object.assign(entry, { post, asOf }));
  if (!post) known.gone = new Set(known.gone).add(postId);
}

// An answer that was asked for before or during a change may not hold it yet.
function learn(known: Memory, postId: string, post: Post | undefined, askedAt: number) {
  const entry = known.entries.get(postId);
  if (entry && (entry.changes > 0 || entry.asOf > askedAt)) return;
  keep(known, postId, post && tidied(post), askedAt);
  if (entry) entry.isInDoubt = false;
}

// Turns a service function that answers posts into one that keeps them and answers their ids.
export const keepingPosts =
  <Args extends unknown[]>(load: (...args: Args) => Promise<ApiResult<Post | Post[]>>) =>
  async (...args: Args): Promise<ApiResult<string[]>> => {
    const [known, askedAt] = [memory(), moment()];
    const answer = await load(...args);
    if (!answer.ok) return answer;
    const posts = [answer.data].flat().filter(post => post?.postId);
    posts.forEach(post => learn(known, post.postId, post, askedAt));
    tell();
    return { ...answer, data: posts.map(({ postId }) => postId) };
  };

export async function readPost(postId: string) {
  const [known, askedAt] = [memory(), moment()];
  const answer = await postwithPostId(postId);
  if (answer.ok) learn(known, postId, answer.data, askedAt);
  else if (answer.status === 404 && known.entries.has(postId)) learn(known, postId, undefined, askedAt);
  tell();
  return answer;
}

interface Change<Answer> {
  send: () => Promise<ApiResult<Answer>>;
  after: (post: KnownPost) => KnownPost | undefined; // what the service has made of it
  shows?: (post: KnownPost | undefined) => boolean; // whether it was done, where the post can tell
}

// The changes of one post go out one after the other. After a lost answer the post is read again.
export function changePost<Answer>(postId: string, { send, after, shows }: Change<Answer>) {
  const known = memory();
  const entry = known.entries.get(postId);
  if (!entry) return send();

  const carryOut = async (): Promise<ApiResult<Answer | undefined>> => {
    if (known !== memory()) return { ok: false, code: 'NOT_SENT', message: 'Please sign in.' };
    const answer = await send();
    if (answer.ok) keep(known, postId, entry.post && after(entry.post), moment());
    if (answer.ok || answer.code !== OUTCOME_UNKNOWN) return answer;

    const read = await postwithPostId(postId);
    entry.isInDoubt = !read.ok && read.status !== 404;
    keep(known, postId, read.ok ? tidied(read.data) : entry.isInDoubt ? entry.post : undefined, moment());
    return !entry.isInDoubt && shows?.(entry.post) ? answered() : answer;
  };

  entry.changes++;
  const change = (entry.lastChange ?? Promise.resolve()).then(carryOut).finally(() => {
    entry.changes--;
    tell();
    if (entry.isInDoubt && entry.changes === 0)
      void lookUp(
        () => readPost(postId),
        () => !entry.isInDoubt,
      );
  });
  entry.lastChange = change;
  return change;
}

/*
 * Drives the feed over HTTP against a sandbox that runs in this same process with its database in
 * memory. The tests share one server, and the clock and the world are set up anew before each of
 * them, so a test may delete posts or move the time without disturbing the next. Requests go
 * through `ask`, which signs a person in by number and gives back the data together with the HTTP
 * status.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Post, PostComment, StoryAuthor } from '../src/services/feed.ts';
import { daysLater, now, setClock } from './clock.ts';
import { startSandbox } from './main.ts';
import { ownAddress } from '../scripts/ownAddress.mjs';
import { seededId } from './seededId.ts';
import { startSession } from './sessions.ts';
import { personId } from './world/people.ts';
import { buildWorld } from './world/world.ts';

const host = ownAddress('127.0.0.36');
const postId = seededId('post match point'); // Ananya's, who is the second

let stop: () => Promise<unknown>;
before(async () => (stop = await startSandbox({ host, data: ':memory:' })));
after(() => stop());
beforeEach(() => {
  setClock();
  buildWorld();
});

/**
 * Having a body makes the call a POST. Every call starts a session of its own, so no test has to
 * log in first.
 */
async function ask<Data>(person: number, path: string, body?: object) {
  // A form goes without a content type, because fetch has to set it itself with the boundary
  // between the parts.
  const isForm = body instanceof FormData;
  const response = await fetch(`http://${host}:8000/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: {
      authorization: `Bearer ${startSession(personId(person))}`,
      ...(!isForm && { 'content-type': 'application/json' }),
    },
    body: isForm ? body : JSON.stringify(body),
  });
  // The HTTP status comes last, so it wins over a `status` in the JSON.
  return { ...((await response.json()) as { data: Data }), status: response.status };
}

/**
 * The page is encoded twice: as a JSON string in `lek`, within a body that is JSON too.
 */
const feedOf = async (person: number, page: number) =>
  (await ask<{ posts: Post[] }>(person, 'feed/posts', { lek: JSON.stringify({ page }) })).data.posts;

test('the feed holds own and followed posts, the newest first; a repeated follow or like counts once', async () => {
  const pages = await Promise.all([0, 1, 2, 3].map(page => feedOf(1, page)));
  assert.deepEqual(
    pages.map(page => page.length > 0),
    [true, true, true, false],
  );
  const times = pages.flat().map(({ timestamp }) => Number(timestamp));
  assert.deepEqual(
    times,
    times.toSorted((one, other) => other - one),
  );

  const hasHers = async () => (await feedOf(3, 0)).some(post => post.postId === postId);
  assert.equal(await hasHers(), false);
  // Both follows are sent at once. The single unfollow below must undo them, which fails if the
  // second one was stored as well.
  await Promise.all([3, 3].map(person => ask(person, 'profile/follow', { followId: personId(2) })));
  assert.equal(await hasHers(), true);
  await ask(3, 'profile/unfollow', { followId: personId(2) });
  assert.equal(await hasHers(), false);

  await Promise.all([1, 1].map(person => ask(person, 'feed/post/like', { postId })));
  // Two people look at the same post: the count must agree, while `likedByMe` depends on who asks.
  const seen = await Promise.all([1, 2].map(person => ask<Post>(person, 'feed/get-post', { postId })));
  assert.deepEqual(
    seen.map(({ data }) => [data.likes, data.likedByMe]),
    [
      [6, true],
      [6, false],
    ],
  );
});

test('posts and comments are changed by their authors only', async () => {
  const { data } = await ask<{ comment: PostComment }>(4, 'feed/post/comment', { postId, text: 'Mine' });
  // Deleting the post comes last, since the other two changes need it.
  const changes: [path: string, body: object, author: number][] = [
    ['feed/post/rem-comment', { postId, commentId: data.comment.commentId }, 4],
    ['feed/edit-post', { postId, caption: 'Other words', location: 'Pune' }, 2],
    ['feed/delete-post', { postId }, 2],
  ];
  for (const [path, body, author] of changes) {
    // The stranger goes first: once the author has deleted something, there is nothing left to be
    // refused.
    assert.equal((await ask(1, path, body)).status, 403, path);
    assert.equal((await ask(author, path, body)).status, 200, path);
  }
});

test('a post takes any number of files', async () => {
  const form = new FormData();
  form.append('location', '');
  for (let at = 0; at < 12; at++)
    form.append('files', new File(['a picture'], 'court.png', { type: 'image/png' }));
  assert.equal((await ask<Post>(1, 'feed/post', form)).data.media?.length, 12);
});

test('stories last a day', async () => {
  const authors = async () =>
    (await ask<{ followers: StoryAuthor[] }>(1, 'feed/followers-who-posted-stories')).data.followers.length;
  assert.equal(await authors(), 2);
  // The server reads the same clock module, so this moves its time as well.
  setClock(daysLater(now(), 1));
  assert.equal(await authors(), 0);
});

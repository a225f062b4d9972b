/*
 * Runs the feed's real changes and loads against a simulated service that refuses requests or
 * loses them or their answers. A seeded generator picks the events, the order of the steps and the
 * failures. Each run begins with a new session and a calm first load, goes through bad weather,
 * then calms down until nothing is pending, and compares what the app knows or was told with what
 * the service holds. Timers are fake, so time passes only where a test advances it.
 */
import { OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import type { NewPost, PostComment } from '../../../services/feed';
import { store } from '../../../store/store';
import { addComment, removeComment } from '../comments/commenting';
import { removePost, toggleLike, updatePost } from './changes';
import { knownPost, readPost, wishFor } from './knownPosts';
import { loadFeed, loadFound, loadPostsOf } from './lists';
import { sendPost } from './sendPost';

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories use outer variables
 * only if the name starts with `mock`.
 */
let mockWorld: ReturnType<typeof newWorld>;
function mockService() {
  const call = (name: string, args: unknown[]) =>
    Reflect.apply(Reflect.get(mockWorld.service, name), {}, args);
  // The world is looked up at the call, not at the import: modules such as `lists` take hold of
  // service functions once, before any world exists, and must still reach the current one.
  return new Proxy(
    {},
    {
      get:
        (_, name: string) =>
        (...args: unknown[]) =>
          call(name, args),
    },
  );
}
jest.mock('../../../services/feed', () => mockService());
jest.mock('../../../services/profiles', () => mockService());
jest.mock('../say', () => ({ sayFailed: () => mockWorld.said.failures++ }));

const me = 'me';

interface Held {
  postId: string;
  caption: string;
  location: string;
  likedByMe: boolean;
  said: PostComment[];
}

// The service. A request is carried out at one step of the run, and its answer delivered at a later one.
function newWorld(random: (below: number) => number) {
  // Posts and comments share this counter, so no id comes back after a deletion.
  let made = 0;
  const newPost = (caption: string, location = 'Pune'): Held => ({
    postId: `post ${made++}`,
    caption,
    location,
    likedByMe: false,
    said: [],
  });
  const posts = ['One', 'Two', 'Three'].map(caption => newPost(caption));
  const steps: (() => void)[] = [];
  const writing = new Set<string>();
  const weather = { isCalm: true };

  // The count follows from the heart: 4 likes without the user's, 5 with it.
  const shown = ({ said, ...post }: Held) => ({ ...post, likes: 4 + +post.likedByMe, comments: said.length });
  const failed = (status?: number) => ({
    ok: false as const,
    status,
    code: status ? '' : OUTCOME_UNKNOWN,
    message: '',
  });

  // The work and its answer are separate steps, so other requests can be carried out in between
  // and answers can overtake each other.
  const request = (work: () => unknown) =>
    new Promise<ApiResult<unknown>>(answer =>
      steps.push(() => {
        // `random(7)` gives 0 to 6 and only 0, 1 and 2 name a fate, so about four in seven
        // requests are answered normally.
        const fate = weather.isCalm ? 'answered' : ['refused', 'answer lost', 'request lost'][random(7)];
        // With a lost answer the work is still done. That is the case in which the app can't tell
        // whether to send again.
        const data = fate === 'refused' || fate === 'request lost' ? null : work();
        // Work that gives `undefined` becomes a 404, so a handler must return something else when
        // it succeeds.
        const found = data === undefined ? failed(404) : { ok: true as const, status: 200, data };
        steps.push(() =>
          answer(fate === 'refused' ? failed(500) : fate?.endsWith('lost') ? failed() : found),
        );
      }),
    );

  const about = (postId: string, work: (post: Held) => unknown) =>
    request(() => posts.filter(post => post.postId === postId).map(work)[0]);

  // A post counts as being written until the answer arrives. A second write begun before that is
  // an overlap, which `changePost` has to prevent.
  function write(postId: string, work: (post: Held) => unknown) {
    if (writing.has(postId)) said.overlaps++;
    writing.add(postId);
    return about(postId, work).finally(() => writing.delete(postId));
  }

  const said = { failures: 0, overlaps: 0 };
  const list = () => request(() => posts.map(shown));
  const service = {
    getFeedPost: list,
    searchPosts: list,
    postwithPostId: (id: string) => about(id, shown),
    getLikePost: (likedByMe: boolean, id: string) => write(id, post => Object.assign(post, { likedByMe })),
    editPost: (id: string, caption: string, location: string) =>
      write(id, post => Object.assign(post, { caption, location })),
    deletePost: (id: string) => write(id, post => posts.splice(posts.indexOf(post), 1)),
    getCommentsPost: (id: string, page: number) => about(id, post => post.said.slice(page * 2, page * 2 + 2)),
    // `push` gives the new length, so one less is the place of the new comment.
    postComment: (id: string, text: string) =>
      write(id, post => post.said[post.said.push({ commentId: `comment ${made++}`, userId: me, text }) - 1]),
    removeMyComment: (id: string, commentId: string) =>
      write(id, post => {
        const at = post.said.findIndex(comment => comment.commentId === commentId);
        return at < 0 ? undefined : post.said.splice(at, 1);
      }),
    sendFeedPost: ({ caption, location }: NewPost) =>
      request(() => {
        posts.unshift(newPost(caption, location));
        return shown(posts[0]!);
      }),
  };

  // With nothing waiting, `random(0)` gives 0 and the step does nothing.
  const step = () => steps.splice(random(steps.length), 1)[0]?.();
  async function calmDown() {
    weather.isCalm = true;
    // One empty moment isn't enough, since a timer may still send a request. Three rounds of 3000
    // ms in a row must end with no step waiting; a new one sets the count back to 0.
    for (let quiet = 0; quiet < 3; quiet = steps.length ? 0 : quiet + 1) {
      step();
      await jest.advanceTimersByTimeAsync(3000);
    }
  }
  return { posts, shown, service, weather, said, step, calmDown };
}

async function begin(seed: number) {
  // The same seed repeats the same draws. It must not be 0, which would stay 0 for good.
  let dice = seed * 7919;
  const random = (below: number) => (dice = (dice * 48271) % 2147483647) % Math.max(below, 1);
  const user = { _id: me } as never;
  // A new token makes `perSession` start with an empty memory, so nothing known in an earlier run
  // leaks into this one.
  store.dispatch({
    type: 'SESSION_STARTED',
    payload: { accessToken: `Bearer ${seed} ${Math.random()}`, user },
  });
  const world = (mockWorld = newWorld(random));
  // Changes are queued and kept only for posts the app knows, so all three are loaded before the
  // weather turns.
  void loadFeed(0);
  await world.calmDown();
  world.weather.isCalm = false;
  return { world, random };
}

beforeAll(() => void jest.useFakeTimers());

test('after taps, comments, edits and loads on a bad evening, every post is as the service holds it', async () => {
  for (let seed = 1; seed <= 300; seed++) {
    const { world, random } = await begin(seed);
    // Taken before the events, so deleted posts are compared too: both sides must then be
    // `undefined`.
    const ids = world.posts.map(({ postId }) => postId);
    const comment = (id: string) => world.posts.find(({ postId }) => postId === id)?.said[0]?.commentId ?? '';
    // Of the 22 entries 12 move the service on, which lets requests both finish and pile up. A
    // drawn deletion goes through one time in six, or few posts would be left to test.
    const events: ((id: string) => unknown)[] = [
      ...Array(12).fill(world.step),
      toggleLike,
      toggleLike,
      toggleLike,
      id => addComment(id, { userId: me, text: `Shot ${random(1000)}` }, () => false),
      id => removeComment(id, comment(id)),
      id => updatePost(id, { [['caption', 'location'][random(2)]!]: `Edit ${random(1000)}` }),
      id => random(6) || removePost(id),
      () => [() => loadFeed(0), () => loadPostsOf(me, 0), () => loadFound('POSTS', '', 0)][random(3)]?.(),
      () => loadFeed(0),
      readPost,
    ];
    for (let event = 0; event < 80; event++) {
      void events[random(events.length)]?.(ids[random(ids.length)] ?? '');
      await jest.advanceTimersByTimeAsync(100);
    }
    await world.calmDown(); // nobody refreshes

    const facts = (post?: ReturnType<typeof world.shown>) =>
      post && [post.caption, post.location, post.likedByMe, post.likes, post.comments];
    const held = ids.map(id => facts(world.posts.map(world.shown).find(({ postId }) => postId === id)));
    expect({ seed, posts: ids.map(id => facts(knownPost(id))) }).toEqual({ seed, posts: held });
    // `join` turns `undefined` into nothing, so a wish left over would show as "true" or "false".
    expect({ seed, waiting: ids.map(wishFor).join(''), ...world.said }).toMatchObject({
      seed,
      waiting: '',
      overlaps: 0,
    });
  }
}, 600_000);

test('the last tap on a heart wins, or the user is told', async () => {
  for (let seed = 1; seed <= 200; seed++) {
    const { world, random } = await begin(seed);
    const post = world.posts[0]!;
    let [wish, failuresBefore] = [false, 0];
    for (let taps = 1 + random(6); taps > 0; taps--) {
      void toggleLike(post.postId);
      // `toggleLike` sets the wish before its first wait, so it can be read right away. Failures
      // are counted from the last tap on, as an earlier message says nothing about that one.
      [wish, failuresBefore] = [wishFor(post.postId)!, world.said.failures];
      for (let steps = random(4); steps > 0; steps--) await jest.advanceTimersByTimeAsync(world.step() ?? 1);
    }
    await world.calmDown();
    const isTold = world.said.failures > failuresBefore;
    expect({ seed, isRight: post.likedByMe === wish || isTold }).toEqual({ seed, isRight: true });
  }
}, 60_000);

test('a post that is sent until it is said to be sent is there once, also one that repeats the last', async () => {
  for (let seed = 1; seed <= 300; seed++) {
    const { world, random } = await begin(seed);
    let [isSent, isOver] = [false, true];
    while (!isSent) {
      // The next attempt waits for the end of the one before, as with a user who presses again
      // after an error.
      if (isOver) {
        isOver = false;
        void sendPost({ files: [], caption: 'One', location: 'Pune' }).then(
          ({ ok }) => ([isSent, isOver] = [ok, true]),
        );
      }
      if (random(5) === 0) void loadFeed(0);
      world.step();
      await jest.advanceTimersByTimeAsync(1);
    }
    await world.calmDown();
    // The world starts with a "One" of its own, so exactly one more must stand before it, however
    // many attempts were made.
    expect({ seed, posts: world.posts.map(({ caption }) => caption) }).toEqual({
      seed,
      posts: ['One', 'One', 'Two', 'Three'],
    });
  }
}, 60_000);

test('a comment that is sent until it is said to be sent is there once, also after two presses at a time', async () => {
  for (let seed = 1; seed <= 300; seed++) {
    const { world, random } = await begin(seed);
    const { postId, said } = world.posts[0]!;
    said.push({ commentId: 'the last', userId: me, text: 'Shot' });
    let isSent = false;
    while (!isSent) {
      // Fixed at the press, so that a comment made later by a lost request isn't taken for one the
      // user had seen.
      const listed = said.map(({ commentId }) => commentId); // the sheet may show what a lost answer has made
      if (random(3) === 0)
        void addComment(postId, { userId: me, text: 'Shot' }, ({ commentId }) =>
          listed.includes(commentId),
        ).then(({ ok }) => (isSent ||= ok));
      // Presses don't wait for each other, and `||=` keeps a later failure from undoing a success.
      world.step();
      await jest.advanceTimersByTimeAsync(1);
    }
    await world.calmDown();
    expect({ seed, said: said.length }).toEqual({ seed, said: 2 });
  }
}, 60_000);

// What the user does to a post.
import { deletePost, editPost, getLikePost, postwithPostId, whoLikedMyPost } from '../../../services/feed';
import { askAfter, askAgain, keyOf } from '../../../shell/keys';
import { saveWhole } from '../../../shell/saveWhole';
import type { Words } from '../composer/PostForm';
import { sayFailed } from '../say';
import { changePost, knownPost, setWish, wishFor } from './knownPosts';
import { postLists } from './lists';

// The heart flips at once, the count when the service has agreed. Of the taps during a request only the last is sent.
export async function toggleLike(postId: string) {
  // `false` is a wish too, so only `undefined` means that no loop is running for this post.
  const running = wishFor(postId);
  setWish(postId, !(running ?? knownPost(postId)?.likedByMe));
  // The running loop finds the new wish when its request ends.
  if (running !== undefined) return;

  let sent: boolean | undefined;
  let answer: Awaited<ReturnType<typeof sendLike>> | undefined;
  // After like, then unlike during the request, `sent` is true and the wish false, so a second
  // request goes out. A further like makes them equal again and the loop ends.
  for (let wish = wishFor(postId); wish !== undefined && wish !== sent; wish = wishFor(postId)) {
    sent = wish;
    answer = await sendLike(postId, wish);
  }
  setWish(postId, undefined);
  if (answer && !answer.ok) sayFailed(answer);
  void askAgain(keyOf(whoLikedMyPost, postId));
}

const sendLike = (postId: string, likedByMe: boolean) =>
  changePost(postId, {
    send: () => getLikePost(likedByMe, postId),
    // With 4 likes, a new like gives 4 + 1 - 0 = 5. If the post was liked already, 4 + 1 - 1
    // leaves 4.
    after: post => ({ ...post, likedByMe, likes: Math.max(0, post.likes + +likedByMe - +post.likedByMe) }),
    shows: post => post?.likedByMe === likedByMe,
  });

// The service takes both together.
export function updatePost(postId: string, typed: Partial<Words>) {
  // Replaced by the full pair once `write` runs, so `after` and `shows` go by what was really
  // sent.
  let sent = typed;
  return changePost(postId, {
    send: () =>
      saveWhole(postwithPostId, [postId], {
        edit: post => ({ ...post, ...typed }),
        write({ caption = '', location = '' }) {
          sent = { caption, location };
          return editPost(postId, caption, location);
        },
      }),
    after: post => ({ ...post, ...sent }),
    shows: post => post?.caption === sent.caption && post?.location === sent.location,
  });
}

export async function removePost(postId: string) {
  const answer = await changePost(postId, {
    send: () => deletePost(postId),
    // Without a post to keep, the store notes the id as gone.
    after: () => undefined,
    shows: post => !post,
  });
  askAfter(answer, postLists);
  return answer;
}

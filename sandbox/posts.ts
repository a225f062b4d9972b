/*
 * Keeps posts, likes, comments and stories, and shapes them for the app. Records hold only the
 * author's id; name, picture and counts are looked up at each reading, so a renamed player shows
 * the new name on old posts too. `authorOf` is where the shaped posts, comments and stories get
 * their author from, directly or through `socialUserOf`.
 */
import type { Post, PostComment, SocialUser, Story } from '../src/services/feed.ts';
import { minutes } from './clock.ts';
import { clubs } from './clubs.ts';
import { refuse } from './operation.ts';
import { accounts, fullName, users } from './people.ts';
import { collection, sql } from './store.ts';

export interface KeptPost {
  _id: string;
  userId: string;
  caption?: string;
  location: string;
  timestamp: number;
  media: string[];
  mediaTypes: string[];
}

interface KeptComment {
  _id: string;
  postId: string;
  userId: string;
  text: string;
  timestamp: string;
}

interface KeptStory {
  _id: string;
  userId: string;
  media: string;
  mediaType: string;
  location: string;
  timestamp: number;
}

export const posts = collection<KeptPost>('posts', 'userId', 'timestamp');
export const likes = collection<{ _id: string; postId: string; userId: string }>('likes', 'postId');
export const comments = collection<KeptComment>('comments', 'postId');
export const stories = collection<KeptStory>('stories', 'userId');

/**
 * `refuse` does not return, so callers get a post and need no check of their own.
 */
export const postWith = (id: string) => posts.get(id) ?? refuse(404, 'This post is no longer there.');

/**
 * Pages count from 0: page 2 skips 20 posts. Posts of the same timestamp are ordered by rowid, so
 * that they do not change places between two pages.
 */
const postsInPage = 10;

// `field` and `test` are SQL of our own: what a user has sent goes into `values`.
export const newestPosts = (page: number, field: keyof KeptPost, test: string, ...values: string[]) =>
  sql(
    `SELECT record FROM posts WHERE json_extract(record, '$.${field}') ${test}
     ORDER BY json_extract(record, '$.timestamp') DESC, rowid DESC LIMIT ? OFFSET ?`,
    ...values,
    postsInPage,
    page * postsInPage,
  ).map(({ record }) => JSON.parse(String(record)) as KeptPost);

// The service writes "null" for a missing photo. A club's account goes by its club's name and picture.
function authorOf(userId: string): NonNullable<Post['user']> {
  // The club is tried first; an account without one falls through to the player below.
  const club = clubs.get(accounts.get(userId)?.clubId ?? '');
  if (club) return { name: club.name, photo: 'null', facility: { image: club.image } };
  const author = users.get(userId);
  // Posts outlive their author's account, so a user who is gone still needs a name to show.
  return {
    name: author ? fullName(author) : 'Former player',
    photo: author?.profile_url ?? 'null',
  };
}

export function socialUserOf(id: string): SocialUser {
  const { name, photo, facility } = authorOf(id);
  // This shape has no `facility`, so a club's image moves into `photo`, in place of the "null"
  // that stands there.
  return { id, metadata: { name, photo: facility?.image ?? photo } };
}

/**
 * The answer depends on who looks: `likedByMe` counts the viewer's own likes, the other numbers
 * are the same for everybody.
 */
export const postShown = ({ _id: postId, ...post }: KeptPost, viewerId: string): Post => ({
  ...post,
  postId,
  user: authorOf(post.userId),
  likes: likes.count({ postId }),
  comments: comments.count({ postId }),
  likedByMe: likes.count({ postId, userId: viewerId }) > 0,
});

export const commentShown = ({ _id, userId, text, timestamp }: KeptComment): PostComment => ({
  commentId: _id,
  userId,
  user: socialUserOf(userId).metadata,
  text,
  timestamp,
});

/**
 * In milliseconds. A story exactly 24 hours old is already left out.
 */
const storyLife = 24 * 60 * minutes;

// The oldest first.
export const storiesOf = (userId: string, now: Date): Story[] =>
  stories
    .list({ userId })
    .filter(({ timestamp }) => now.getTime() - timestamp < storyLife)
    .sort((one, other) => one.timestamp - other.timestamp)
    .map(({ _id, ...story }) => ({ ...story, storyId: _id, user: socialUserOf(userId).metadata }));

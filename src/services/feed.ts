// Posts, their likes and comments, and stories.
import { form, type FormFile } from './form';
import { data, operation, rowsOf } from './operation';

export interface Post {
  postId: string;
  userId: string;
  user?: Author & { facility?: { image?: string } }; // a club's account has `facility`
  caption?: string;
  location?: string;
  timestamp?: number | string;
  media?: string[];
  mediaTypes?: string | string[]; // 'video', or a picture
  likes?: number | string;
  comments?: number | string;
  likedByMe?: boolean;
}

export interface Author {
  name?: string;
  photo?: string; // 'null' for none
}

export interface Story {
  storyId: string;
  userId: string;
  media: string;
  mediaType?: string; // 'image', or a video
  user?: Author;
}

export interface StoryAuthor {
  metadata?: Author;
  stories: Story[]; // the oldest first
}

export interface PostComment {
  commentId?: string; // none yet while it is new
  userId: string;
  user?: Author;
  text: string;
  timestamp?: number | string;
}

export interface SocialUser {
  id: string;
  metadata?: Author;
}

const posts = (body: { data?: { posts?: Post[] } }) => rowsOf(body.data?.posts);

// Pages count from 0; an empty one is the end.
export const getFeedPost = operation({
  call: 'POST social',
  writes: false,
  request: (page: number) => ({ path: '/feed/posts', body: { lek: JSON.stringify({ page }) } }),
  answer: posts,
});

export const searchPosts = operation({
  call: 'POST social',
  writes: false,
  request: (searchType: 'POSTS' | 'HASHTAGS', search: string, page: number) => ({
    path: '/feed/posts/search',
    body: { searchType, search, page },
  }),
  answer: posts,
});

export const postwithPostId = operation({
  call: 'POST social',
  writes: false,
  request: (postId: string) => ({ path: '/feed/get-post', body: { postId } }),
  answer: data<Post>,
});

export interface NewPost {
  files: FormFile[];
  caption: string;
  location: string;
}

export const sendFeedPost = operation({
  call: 'POST social',
  request: ({ files, caption, location }: NewPost, signal?: AbortSignal) => ({
    path: '/feed/post',
    signal,
    body: form({ files, caption: caption.trim() ? caption : undefined, location }),
  }),
  answer: data<Post>,
  isLong: true,
});

export const editPost = operation({
  call: 'POST social',
  request: (postId: string, caption: string, location: string) => ({
    path: '/feed/edit-post',
    body: { postId, caption, location },
  }),
});

export const deletePost = operation({
  call: 'POST social',
  request: (postId: string) => ({ path: '/feed/delete-post', body: { postId } }),
});

export const getLikePost = operation({
  call: 'POST social',
  request: (likes: boolean, postId: string) => ({
    path: likes ? '/feed/post/like' : '/feed/post/rem-like',
    body: { postId },
  }),
});

export const whoLikedMyPost = operation({
  call: 'POST social',
  writes: false,
  request: (postId: string, page: number) => ({
    path: '/feed/post/get-users-who-like-post',
    body: { postId, page },
  }),
  answer: (body: { data?: { likedBy?: SocialUser[] } }) => rowsOf(body.data?.likedBy),
});

const comments = (body: { data?: { comments?: PostComment[] } }) => rowsOf(body.data?.comments);

export const getCommentsPost = operation({
  call: 'POST social',
  writes: false,
  request: (postId: string, page: number) => ({ path: '/feed/post/get-comments', body: { postId, page } }),
  answer: comments,
});

export const postComment = operation({
  call: 'POST social',
  request: (postId: string, text: string) => ({ path: '/feed/post/comment', body: { postId, text } }),
  answer: (body: { data?: { comment?: Pick<PostComment, 'commentId' | 'timestamp'> } }) =>
    body.data?.comment ?? {},
});

// Answers those that remain.
export const removeMyComment = operation({
  call: 'POST social',
  request: (postId: string, commentId: string) => ({
    path: '/feed/post/rem-comment',
    body: { postId, commentId },
  }),
  answer: comments,
});

export const getStories = operation({
  call: 'GET social',
  request: () => '/feed/followers-who-posted-stories',
  answer: ({ data }: { data?: { mine?: Story[]; followers?: StoryAuthor[] } }) =>
    data && {
      mine: rowsOf(data.mine),
      followers: rowsOf(data.followers).map(author => ({ ...author, stories: rowsOf(author.stories) })),
    },
});

export const postStory = operation({
  call: 'POST social',
  request: (file: FormFile, location: string) => ({
    path: '/feed/post-story',
    body: form({ file, location }),
  }),
  isLong: true,
});

// Arrives in the author's chat.
export const storyReactions = operation({
  call: 'POST main',
  request: (emoji: string, sender: string, { userId, media, mediaType }: Story) => ({
    path: 'chat/social-story-reaction',
    body: {
      emoji,
      sender,
      reciever: userId,
      content: '',
      [mediaType === 'image' ? 'image' : 'video']: media,
    },
  }),
});

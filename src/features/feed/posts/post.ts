import { firstLetters } from '../../../rules/cut';
import type { Post } from '../../../services/feed';
import type { Medium } from '../../../ui/layers/MediaViewer';
import { pictureIn, textIn } from '../author';

// Only the address's ending tells.
export const mediumAt = (uri: string): Medium => ({
  kind: /\.(mp4|mov|avi|mkv|webm|flv)$/i.test(uri) ? 'video' : 'image',
  uri,
});

const countIn = (value: unknown) => Math.max(0, Number(value) || 0);

// A post with all that the service may leave out or send in another form.
export function tidied({ user, media, ...post }: Post) {
  const clubPicture = pictureIn(user?.facility?.image);
  return {
    postId: post.postId,
    userId: post.userId,
    name: firstLetters(textIn(user?.name).trim(), 24),
    picture: pictureIn(user?.photo) ?? clubPicture,
    isByClub: clubPicture !== undefined,
    caption: textIn(post.caption),
    location: textIn(post.location),
    timestamp: post.timestamp ?? 0,
    media: Array.isArray(media) ? media.filter(pictureIn).map(mediumAt) : [],
    likes: countIn(post.likes),
    comments: countIn(post.comments),
    likedByMe: post.likedByMe === true,
  };
}

export type KnownPost = ReturnType<typeof tidied>;

// Tells it from the posts around it, for the ear.
export function titleOf({ name, caption }: KnownPost) {
  const words = caption.trim().split(/\s+/).slice(0, 5).join(' ');
  return `${name}'s post${words && ` "${words}"`}`;
}

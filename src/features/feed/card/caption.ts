import { videoIn } from '../../../rules/links';
import { ShareLinks } from '../../../rules/shareText';
import type { KnownPost } from '../posts/post';

// The match of the first share link that leads to one. `site` is the web site's address.
export const matchIn = (caption: string, site: string) =>
  caption
    .split(`${site}${ShareLinks.shareMatch}/`)
    .slice(1)
    .map(rest => /^[A-Za-z\d]+/.exec(rest)?.[0])
    .find(Boolean);

// The video of the video site that a post without media shows in their place.
export const previewOf = ({ media, caption }: Pick<KnownPost, 'media' | 'caption'>) =>
  media.length === 0 ? videoIn(caption, { isLenient: true }) : undefined;

const surelyOneLine = 35; // letters, also in a narrow window

// Whether two lines may not show all of it.
export const isCut = (caption: string) =>
  caption.length > 50 ||
  caption
    .split('\n')
    .reduce((lines, { length }) => lines + Math.max(1, Math.ceil(length / surelyOneLine)), 0) > 2;

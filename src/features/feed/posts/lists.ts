import { getFeedPost, searchPosts } from '../../../services/feed';
import { getFeedPost as getPostsOf } from '../../../services/profiles';
import { keyOf, type Load } from '../../../shell/keys';
import type { Options } from '../../../shell/load';
import { usePagedQuery, type LoadingPages } from '../../../shell/pages';
import { keepingPosts, useGone } from './knownPosts';

export const loadFeed = keepingPosts(getFeedPost);
export const loadPostsOf = keepingPosts(getPostsOf);
export const loadFound = keepingPosts(searchPosts);

export const postLists = [keyOf(loadFeed), keyOf(loadPostsOf), keyOf(loadFound)];

// The ids of a list's posts, page by page.
export function usePosts<Args extends unknown[]>(
  load: Load<Args, string[]>,
  argsOf: (page: number) => [...NoInfer<Args>],
  options?: Options,
): LoadingPages<string> {
  const pages = usePagedQuery(load, argsOf, { idOf: id => id, firstPage: 0, ...options });
  const gone = useGone();
  return {
    ...pages,
    ...showing(
      pages,
      pages.data?.filter(id => !gone.has(id)),
    ),
  };
}

// Pages of which some rows are left out. The rows on the screen then stand further down in the pages, by that many at most.
export function showing({ data = [], onShown }: LoadingPages<string>, ids: string[] | undefined) {
  const hidden = data.length - (ids?.length ?? 0);
  return {
    data: ids,
    onShown: (first: number, last: number) =>
      onShown(first + Math.min(hidden, 0), last + Math.max(hidden, 0)),
  };
}

export const columns = 3;

// The same pages as the lines of a grid: a row is the ids of up to three posts.
export function inLines({ data, onShown, ...pages }: LoadingPages<string>): LoadingPages<string[]> {
  const lines = { length: Math.ceil((data?.length ?? 0) / columns) };
  return {
    ...pages,
    data: data && Array.from(lines, (_, at) => data.slice(at * columns, (at + 1) * columns)),
    onShown: (first, last) => onShown(first * columns, (last + 1) * columns - 1),
  };
}

// An account's posts for a list whose rows are drawn by `PostGrid`.
export const usePostGrid = (userId: string, options?: Options) =>
  inLines(usePosts(loadPostsOf, page => [userId, page], options));

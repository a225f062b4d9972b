/*
 * Holds the sheets, the editor, the viewers and the search for the cards inside it, which reach
 * them through the `Host` context. One `opened` object says what shows, and `open` replaces it
 * whole, so a newly opened thing takes the place of the last. The search has a layer of its own
 * beside that.
 */
import { useState, type ReactNode } from 'react';

import { useLayer } from '../../ui/layers/useLayer';
import { MediaViewer } from '../../ui/layers/MediaViewer';
import { VideoOverlay } from '../tutorials';
import { CommentsSheet } from './comments/CommentsSheet';
import { LikesSheet } from './comments/LikesSheet';
import { PostEditor } from './composer/PostEditor';
import { Host, type Opened } from './host';
import { SearchSheet } from './search/SearchSheet';
import { useFeedSearch } from './search/useFeedSearch';

interface Props {
  onDeleted?: () => void;
  children: ReactNode;
}

// All that a screen's cards can open. It stands around them: a card that scrolls out of sight is gone.
export function PostHost({ onDeleted, children }: Props) {
  const [opened, open] = useState<Opened>({});
  const searching = useLayer();
  const search = useFeedSearch();
  const close = () => open({});
  // Its answer may come when something else is open.
  const isSameEdit = (now: Opened) => now.editor?.postId === opened.editor?.postId;
  // `opened` is from the render that made this callback, `now` is the present state. If the editor
  // of post A closes late, after that of post B was opened, the ids differ and B stays.
  const closeEditor = () => open(now => (isSameEdit(now) ? {} : now));
  // `VideoOverlay` takes tutorials, so the link is put in the shape of one and serves as its own
  // id.
  const linked = opened.linkedVideo && {
    _id: opened.linkedVideo,
    title: '',
    youtube_url: opened.linkedVideo,
  };

  function openSearch(hashtag?: string) {
    search.begin(hashtag);
    searching.open();
  }

  return (
    <Host value={{ open, search: openSearch, onDeleted }}>
      {children}
      <CommentsSheet postId={opened.comments} onClose={close} />
      <LikesSheet postId={opened.likes} onClose={close} />
      <PostEditor post={opened.editor} onClose={closeEditor} />
      <MediaViewer medium={opened.video} onClose={close} />
      {linked && <VideoOverlay selected={linked} tutorials={[linked]} onClose={close} />}
      <SearchSheet isOpen={searching.isOpen} search={search} onClose={searching.close} />
    </Host>
  );
}

import { createContext } from 'react';

import type { Medium } from '../../ui/layers/MediaViewer';
import type { KnownPost } from './posts/post';

// What lies over the cards: one of these at a time.
export interface Opened {
  comments?: string; // of the post with this id
  likes?: string;
  editor?: KnownPost;
  video?: Medium;
  linkedVideo?: string; // its id on the video site
}

interface CardHost {
  open: (opened: Opened) => void;
  search: (hashtag?: string) => void;
  onDeleted?: () => void;
}

export const Host = createContext<CardHost>({ open() {}, search() {} });

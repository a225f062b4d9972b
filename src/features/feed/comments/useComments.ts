import { useState } from 'react';

import { nameOf } from '../../../rules/nameOf';
import { getCommentsPost, type PostComment } from '../../../services/feed';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { usePagedQuery } from '../../../shell/pages';
import { useUser } from '../../../store/store';
import { sayFailed } from '../say';
import { addComment, idOf, isSame, removeComment } from './commenting';

// A post's comments, the oldest first. What the user has added or removed shows before the pages tell of it.
export function useComments(postId: string, onSent: (text: string) => void) {
  const user = useUser();
  const pages = usePagedQuery(getCommentsPost, page => [postId, page], { idOf, firstPage: 0 });
  const [added, setAdded] = useState<PostComment[]>([]);
  const [removed, setRemoved] = useState<PostComment[]>([]);

  const listed = pages.data ?? [];
  const all = [...listed, ...added.filter(comment => !listed.some(one => isSame(one, comment)))];
  const outcome = { changes: [keyOf(getCommentsPost, postId)], failed: sayFailed };

  const own = { userId: user?._id ?? '', user: user ? { name: nameOf(user), photo: user.profile_url } : {} };
  const sending = useAction(
    (text: string) => addComment(postId, { ...own, text }, found => all.some(known => isSame(known, found))),
    {
      ...outcome,
      done(comment) {
        setAdded(before => [...before, comment]);
        onSent(comment.text);
      },
    },
  );
  const removal = useAction((commentId: string) => removeComment(postId, commentId), {
    ...outcome,
    done: id => setRemoved(before => [...before, ...all.filter(({ commentId }) => commentId === id)]),
  });

  const rows = all.filter(comment => !removed.some(gone => isSame(gone, comment)));
  return { pages, rows, sending, removal };
}

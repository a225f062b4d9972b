import { useState } from 'react';

import { getCommentsPost, type PostComment } from '../../../services/feed';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { usePagedQuery } from '../../../shell/pages';
import { useUser } from '../../../store/store';
import { nameOf } from '../../players';
import { sayFailed } from '../say';
import { addComment, idOf, removeComment } from './commenting';

// A post's comments, the oldest first. What the user has added or removed shows before the pages tell of it.
export function useComments(postId: string, onSent: (text: string) => void) {
  const user = useUser();
  const pages = usePagedQuery(getCommentsPost, page => [postId, page], { idOf, firstPage: 0 });
  const [added, setAdded] = useState<PostComment[]>([]);
  const [removed, setRemoved] = useState<string[]>([]);

  const listed = new Set(pages.data?.map(idOf));
  const all = [...(pages.data ?? []), ...added.filter(comment => !listed.has(idOf(comment)))];
  const outcome = { changes: [keyOf(getCommentsPost, postId)], failed: sayFailed };

  const own = { userId: user?._id ?? '', user: user ? { name: nameOf(user), photo: user.profile_url } : {} };
  const sending = useAction(
    (text: string) =>
      addComment(postId, { ...own, text }, found => all.some(known => idOf(known) === idOf(found))),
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
    done: commentId => setRemoved(before => [...before, commentId]),
  });

  return { pages, rows: all.filter(comment => !removed.includes(idOf(comment))), sending, removal };
}

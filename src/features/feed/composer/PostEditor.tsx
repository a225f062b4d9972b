/*
 * Edits the caption and location of a known post in a `PostForm`. What the user typed is kept
 * apart from the post and laid over it for display, and just that part goes to `updatePost`.
 */
import { useState } from 'react';

import { useAction } from '../../../shell/act';
import { errorToast } from '../../../shell/toast';
import { updatePost } from '../posts/changes';
import type { KnownPost } from '../posts/post';
import { sayDone, sayFailed } from '../say';
import { PostForm, type Words } from './PostForm';

interface Props {
  post?: KnownPost; // none while it is closed
  onClose: () => void;
}

// Only "Cancel" and an update end an edit: after Back or a touch beside the sheet it is still there.
export function PostEditor({ post, onClose }: Props) {
  // Unsent edits by post id, so that those of one post don't turn up in another.
  const [edits, setEdits] = useState<Record<string, Partial<Words>>>({});
  const { postId = '', caption = '', location = '' } = post ?? {};
  const typed = edits[postId] ?? {};
  const words = { caption, location, ...typed };
  // This replaces the post's whole entry: a caller spreads `typed` to add a field, and `{}`
  // forgets them all.
  const keep = (edit: Partial<Words>) => setEdits(all => ({ ...all, [postId]: edit }));

  function end() {
    keep({});
    onClose();
  }

  const update = useAction(updatePost, {
    done() {
      end();
      sayDone('Post updated');
    },
    failed: sayFailed,
  });

  function submit() {
    if (words.location === '') errorToast('Location required to update');
    else if (words.caption === '') errorToast('Description required to update');
    else void update.run(postId, typed);
  }

  return (
    <PostForm
      title="Edit Post"
      isOpen={post !== undefined}
      words={words}
      onChange={more => keep({ ...typed, ...more })}
      action="Update"
      isBusy={update.isRunning}
      onSubmit={submit}
      onCancel={end}
      onClose={onClose}
    />
  );
}

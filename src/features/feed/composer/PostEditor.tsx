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
  const [edits, setEdits] = useState<Record<string, Words | undefined>>({});
  const { postId = '', caption = '', location = '' } = post ?? {};
  const words = edits[postId] ?? { caption, location };
  const keep = (edit: Words | undefined) => setEdits(all => ({ ...all, [postId]: edit }));

  function end() {
    keep(undefined);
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
    else void update.run(postId, words.caption, words.location);
  }

  return (
    <PostForm
      title="Edit Post"
      isOpen={post !== undefined}
      words={words}
      onChange={typed => keep({ ...words, ...typed })}
      action="Update"
      isBusy={update.isRunning}
      onSubmit={submit}
      onCancel={end}
      onClose={onClose}
    />
  );
}

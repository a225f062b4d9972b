import { useState } from 'react';

import { useAction } from '../../../shell/act';
import { errorToast } from '../../../shell/toast';
import { updatePost } from '../posts/changes';
import type { KnownPost } from '../posts/post';
import { sayDone, sayFailed } from '../say';
import { PostForm } from './PostForm';

export function PostEditor({ post, onClose }: { post: KnownPost; onClose: () => void }) {
  const [words, setWords] = useState({ caption: post.caption, location: post.location });
  const update = useAction(updatePost, {
    done() {
      onClose();
      sayDone('Post updated');
    },
    failed: sayFailed,
  });

  function submit() {
    if (words.location === '') errorToast('Location required to update');
    else if (words.caption === '') errorToast('Description required to update');
    else void update.run(post.postId, words.caption, words.location);
  }

  return (
    <PostForm
      title="Edit Post"
      words={words}
      onChange={typed => setWords({ ...words, ...typed })}
      action="Update"
      isBusy={update.isRunning}
      onSubmit={submit}
      onCancel={onClose}
      onClose={onClose}
    />
  );
}

import { useState } from 'react';

import type { User } from '../../../services/accounts';
import { getProfileInfo, getUserProfile, type SocialProfile } from '../../../services/profiles';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { errorToast } from '../../../shell/toast';
import { answers } from '../../../store/answers';
import { useUser } from '../../../store/store';
import { changeProfile } from '../../accounts';

export type BioEditor = ReturnType<typeof useBioEditor>;

// It belongs above the list: what is typed lasts while the field is scrolled out of sight, and after a refusal.
export function useBioEditor() {
  const user = useUser();
  const [draft, setDraft] = useState<string>();
  const saving = useAction(saveBio, {
    changes: profilesOf(user?._id),
    done: () => setDraft(undefined),
    failed: () => errorToast('Something went wrong'),
  });
  return {
    draft,
    setDraft,
    isSaving: saving.isRunning,
    save: () => user && saving.run(user, draft ?? ''),
  };
}

const profilesOf = (userId?: string) => [keyOf(getUserProfile, userId), keyOf(getProfileInfo, userId)];

// The old bio must not come back, neither for a moment nor with the next save of the profile form.
async function saveBio(user: User, bio: string) {
  const answer = await changeProfile(user, { bio });
  if (!answer.ok) return answer;
  for (const queryKey of profilesOf(user._id)) {
    answers.setQueriesData<SocialProfile>(
      { queryKey },
      profile => profile && { ...profile, metadata: { ...profile.metadata, bio } },
    );
  }
  return answer;
}

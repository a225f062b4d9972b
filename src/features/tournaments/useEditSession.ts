import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import { OUTCOME_UNKNOWN, type ApiResult, type Failed } from '../../services/apiResult';
import { useAction } from '../../shell/act';
import { isSame } from '../../shell/form';
import { askAfter, askAgain } from '../../shell/keys';
import { useUnsaved } from './unsaved';

interface Options<Edits, Answer> {
  // If only a part can still be saved, `keep` that.
  send: (edits: Edits, keep: (part: Edits) => void) => Promise<ApiResult<Answer>>;
  changes: QueryKey[]; // what a save changes, by `keyOf`
  addsUp?: boolean; // what is saved twice counts twice: without an answer the editing ends, and the record is shown anew
  done?: (answer: Answer, edits: Edits) => unknown; // tells of the success
  failed?: (failure: Failed) => unknown; // says why in a toast unless told otherwise
}

// Editing something that the services keep. The edits lie apart from the record, so no reload touches them, and they
// end only when they are stored or given up: a save that fails says why, and the editing goes on.
export function useEditSession<Edits, Answer = void>({
  send,
  changes,
  addsUp,
  done,
  failed,
}: Options<Edits, Answer>) {
  const [session, setSession] = useState<{ first: Edits; edits: Edits }>();
  const cancel = () => setSession(undefined);

  const saving = useAction(
    async (edits: Edits) => {
      const answer = await send(edits, part => setSession(now => now && { ...now, edits: part }));
      if (answer.ok || (addsUp && answer.code === OUTCOME_UNKNOWN)) {
        setSession(now => now && { ...now, first: edits }); // nothing is left to lose
        await Promise.all(changes.map(askAgain)); // or the old record would show for a moment
        cancel();
        if (answer.ok) done?.(answer.data, edits);
      } else askAfter(answer, changes);
      return answer;
    },
    { failed },
  );

  const isChanged = session !== undefined && !isSame(session.edits, session.first);
  useUnsaved(isChanged, cancel); // also during a save, which may yet be refused

  // What came during a save would be lost with it.
  function change(next: (edits: Edits) => Edits) {
    if (!saving.isRunning) setSession(now => now && { ...now, edits: next(now.edits) });
  }

  function save() {
    if (isChanged) return saving.run(session.edits);
    if (!saving.isRunning) cancel();
  }

  return {
    edits: session?.edits,
    isEditing: session !== undefined,
    isSaving: saving.isRunning,
    begin: (first: Edits) => setSession({ first, edits: first }),
    change,
    save,
    cancel,
  };
}

import type { PickedMedium } from '../platform/media';
import { forgetCopies } from '../platform/media/forgetCopies';
import { uploadMedia } from '../services/uploads';

// A picture or video as a form holds it. It can lie in a draft: the file itself is kept here, until the app ends.
export interface Upload {
  address?: string; // of the last file that was stored
  attempt?: string; // a newer file is on its way, or did not arrive
  failure?: string; // why not
}

// Changes it as it is by then: the answer may come after the form's page was left.
export type EditUpload = (edit: (now: Upload) => Upload) => void;

const attempts = new Map<
  string | undefined,
  { picked: PickedMedium; folder: string; outcome: Promise<Upload> }
>();

// One that a restart has cut off has failed too.
export function stateOf({ address, attempt, failure }: Upload) {
  if (!attempt) return address ? 'done' : 'none';
  return failure === undefined && attempts.has(attempt) ? 'running' : 'failed';
}

// Only the newest file of a field counts, whichever arrives last.
export function startUpload(picked: PickedMedium, folder: string, edit: EditUpload) {
  const attempt = `${Date.now()} ${Math.random()}`;
  const outcome = uploadMedia(picked.file, folder).then(answer => {
    const ended = answer.ok ? { address: answer.data } : { attempt, failure: answer.message };
    edit(now => (now.attempt !== attempt ? now : answer.ok ? ended : { ...now, ...ended }));
    if (answer.ok) {
      attempts.delete(attempt);
      forgetCopies(picked);
    }
    return ended;
  });
  attempts.set(attempt, { picked, folder, outcome });
  edit(now => ({ ...withoutAttempt(now), attempt }));
}

// False when its file is no longer known.
export function repeatUpload({ attempt }: Upload, edit: EditUpload) {
  const known = attempts.get(attempt);
  if (known) startUpload(known.picked, known.folder, edit);
  return known !== undefined;
}

// What was stored before stays.
export function withoutAttempt({ address, attempt }: Upload): Upload {
  attempts.delete(attempt);
  return address ? { address } : {};
}

// What it is once it no longer runs.
export const uploaded = async (upload: Upload) => (await attempts.get(upload.attempt)?.outcome) ?? upload;

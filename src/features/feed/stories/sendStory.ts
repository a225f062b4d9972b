import { OUTCOME_UNKNOWN } from '../../../services/apiResult';
import { getStories, postStory } from '../../../services/feed';
import type { FormFile } from '../../../services/form';
import { getUserStories } from '../../../services/profiles';
import { askAgain, keyOf } from '../../../shell/keys';

export async function sendStory(file: FormFile, place: string) {
  const answer = await postStory(file, place);
  if (answer.ok || answer.code === OUTCOME_UNKNOWN)
    [keyOf(getStories), keyOf(getUserStories)].forEach(key => void askAgain(key));
  return answer;
}

import { answered, OUTCOME_UNKNOWN } from '../../../services/apiResult';
import { getStories, postStory, type Story } from '../../../services/feed';
import type { FormFile } from '../../../services/form';
import { getUserStories } from '../../../services/profiles';
import { askAfter, keyOf } from '../../../shell/keys';
import { answers } from '../../../store/answers';

// After a lost answer it is looked for beside the own ones of before, where these are known: sent again, it would stand twice.
export async function sendStory(file: FormFile, place: string) {
  const known = answers.getQueryState<{ mine: Story[] }>(keyOf(getStories));
  const before = known?.isInvalidated ? undefined : known?.data?.mine;
  const answer = await postStory(file, place);
  const isLost = !answer.ok && answer.code === OUTCOME_UNKNOWN;
  const now = isLost && before ? await getStories() : undefined;
  const isNew = ({ storyId }: Story) => before?.every(story => story.storyId !== storyId);
  askAfter(answer, [keyOf(getStories), keyOf(getUserStories)]);
  return now?.ok && now.data.mine.some(isNew) ? answered() : answer;
}

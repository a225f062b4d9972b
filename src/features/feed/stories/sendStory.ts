import { answered, OUTCOME_UNKNOWN } from '../../../services/apiResult';
import { getStories, postStory, type Story } from '../../../services/feed';
import type { FormFile } from '../../../services/form';
import { getUserStories } from '../../../services/profiles';
import { answerOf, askAfter, keyOf } from '../../../shell/keys';
import { lookUp } from '../../../shell/lookUp';
import { answers } from '../../../store/answers';

const known = () =>
  answers.fetchQuery({
    queryKey: keyOf(getStories),
    queryFn: () => answerOf(getStories),
    staleTime: Infinity,
  });

const isAmong = (stories: Story[]) => (story: Story) =>
  stories.some(({ storyId }) => storyId === story.storyId);

// Sent again after a lost answer, it would stand twice: so it is looked for beside the own ones of before.
export async function sendStory(file: FormFile, place: string) {
  const before = await known().catch(() => undefined);
  const answer = await postStory(file, place);
  const isLost = !answer.ok && answer.code === OUTCOME_UNKNOWN;
  const isThere =
    isLost && before && (await lookUp(getStories, ({ mine }) => !mine.every(isAmong(before.mine))));
  askAfter(answer, [keyOf(getStories), keyOf(getUserStories)]);
  return isThere ? answered() : answer;
}

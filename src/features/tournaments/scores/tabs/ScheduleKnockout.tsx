/*
 * Offers a button that makes a category's knockout, as long as the services say that it is due.
 * Pressing it runs schedule, which sends the request and, if the answer got lost, looks whether
 * the knockout was made after all. On success it writes false into the cached status that the
 * button is shown by, so the button goes without waiting for another load.
 */
import { OUTCOME_UNKNOWN, type ApiResult } from '../../../../services/apiResult';
import { matchesComplettionStatus, schedulegroupskoKonckouts } from '../../../../services/tournamentMatches';
import { keyOf } from '../../../../shell/keys';
import { useServiceQuery } from '../../../../shell/load';
import { lookUp } from '../../../../shell/lookUp';
import { successToast } from '../../../../shell/toast';
import { answers } from '../../../../store/answers';
import { FloatingButton } from '../../../../ui/FloatingButton';
import { OverPage } from '../../aroundBody';
import { scoreChanges } from '../scoreChanges';
import { useLastingAction } from '../../useLastingAction';

interface Props {
  tournamentId: string;
  categoryId: string;
}

// Shows once the last match of the category's groups is locked, until its knockout is made.
export function ScheduleKnockout({ tournamentId, categoryId }: Props) {
  // Undefined until the first answer, so nothing shows while it loads.
  const { data: isDue } = useServiceQuery(matchesComplettionStatus, [categoryId, tournamentId]);

  const scheduling = useLastingAction(`knockout ${categoryId}`, () => schedule(tournamentId, categoryId), {
    changes: scoreChanges,
    done: () => successToast('Matches created'),
  });
  return (
    isDue && (
      <OverPage>
        <FloatingButton title="Schedule KO Matches" busy={scheduling.isRunning} onPress={scheduling.run} />
      </OverPage>
    )
  );
}

async function schedule(tournamentId: string, categoryId: string): Promise<ApiResult<unknown>> {
  // The status turns false once the knockout exists, so "no longer due" is read as made.
  const isMade = () =>
    lookUp(
      () => matchesComplettionStatus(categoryId, tournamentId),
      isDue => !isDue,
    );
  const answer = await schedulegroupskoKonckouts({ tournament_id: tournamentId, category_id: categoryId });
  // A refusal is returned at once. A lost answer is returned as a failure only if isMade finds
  // nothing; otherwise the run goes on as a success.
  if (!answer.ok && !(answer.code === OUTCOME_UNKNOWN && (await isMade()))) return answer;
  // Category first and tournament second, as in the component's query. In another order this would
  // write to a different key and the button would stay.
  answers.setQueryData(keyOf(matchesComplettionStatus, categoryId, tournamentId), false);
  return { ok: true, status: 200, data: undefined };
}

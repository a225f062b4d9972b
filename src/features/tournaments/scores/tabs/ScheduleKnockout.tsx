import { matchesComplettionStatus, schedulegroupskoKonckouts } from '../../../../services/tournamentMatches';
import { useAction } from '../../../../shell/act';
import { keyOf } from '../../../../shell/keys';
import { useServiceQuery } from '../../../../shell/load';
import { successToast } from '../../../../shell/toast';
import { answers } from '../../../../store/answers';
import { FloatingButton } from '../../../../ui/FloatingButton';
import { scoreChanges } from '../scoreChanges';

interface Props {
  tournamentId: string;
  categoryId: string;
}

// Shows once the last match of the category's groups is locked, until its knockout is made.
export function ScheduleKnockout({ tournamentId, categoryId }: Props) {
  const { data: isDue } = useServiceQuery(matchesComplettionStatus, [categoryId, tournamentId]);

  async function schedule() {
    const answer = await schedulegroupskoKonckouts({ tournament_id: tournamentId, category_id: categoryId });
    if (answer.ok) answers.setQueryData(keyOf(matchesComplettionStatus, categoryId, tournamentId), false);
    return answer;
  }

  const scheduling = useAction(schedule, {
    changes: scoreChanges,
    done: () => successToast('Matches created'),
  });

  return isDue && <FloatingButton title="Schedule KO Matches" onPress={() => scheduling.run()} />;
}

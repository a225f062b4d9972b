import { nameOf } from '../../../rules/nameOf';
import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { removePlayerFromMatch } from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { confirm } from '../../../shell/ask';
import { errorToast } from '../../../shell/toast';
import { reloadMatch, whyNot } from '../useMatch';
import { exitQuestion, owedTo } from './exit';
import { refunds } from './owed';
import { payBack } from './payBack';

// The owner takes a player out. Only a payment that is known and noted here is given up: the services refuse any other.
export function useRemoval(match: Match) {
  async function remove(userId: string, how?: { withRefund: true }) {
    const owed = how && owedTo(match, userId);
    if (owed) refunds.put(owed);
    const answer = await removePlayerFromMatch({
      userId,
      bookingId: match._id,
      ...(owed && { isCancel: true }),
    });
    if (owed) void payBack(owed);
    await reloadMatch(match._id);
    return answer;
  }

  return useAction(remove, {
    failed: failure =>
      errorToast(
        failure.code === 'PAID_PLAYER'
          ? 'Player cannot be removed, payment already done'
          : whyNot(failure, 'Not able to remove player from booking'),
      ),
  });
}

export async function agreesToExit(match: Match, player: Person) {
  const description = exitQuestion(match, player._id, Date.now());
  return !description || confirm({ title: nameOf(player), description, look: 'danger' });
}

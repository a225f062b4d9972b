import type { Match } from '../../../services/matches';
import { joinMatch, sendMatchJoinInviteToSpecificPlayer } from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { errorToast } from '../../../shell/toast';
import { reloadMatch, whyNot } from '../useMatch';

// Puts a player into a free seat and tells them.
export function useInviting({ _id: bookingId }: Match, invitedBy: string, done: () => void) {
  async function invite(userId: string, index: number) {
    const answer = await joinMatch(bookingId, { user_id: userId, index, joined_type: 'Invited' });
    if (answer.ok) void sendMatchJoinInviteToSpecificPlayer({ userId, bookingId, invitedBy });
    await reloadMatch(bookingId);
    return answer;
  }

  return useAction(invite, {
    done,
    failed: failure => errorToast(whyNot(failure, 'Not able to add players in match')),
  });
}

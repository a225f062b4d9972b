import { useState } from 'react';

import type { Match } from '../../../services/matches';
import {
  removePlayerFromMatch,
  type MatchJoinRequest,
  sendPaymentFailedPushNotification,
  sendPlayerJoinedMatchNotification,
} from '../../../services/matchPlay';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { useIsHere } from '../../../ui/layers/navigation';
import { useLayer } from '../../../ui/layers/useLayer';
import { isPaidHere, tellConfirmed, usePayment } from '../../payments';
import { seatOf } from '../matchRights';
import { reloadMatch } from '../useMatch';
import { sharePurchase } from './joinRequest';

// The press that takes a seat and pays for it.
export function useJoining(match: Match, userId: string) {
  const { _id: matchId } = match;
  const confirmation = useLayer();
  const isHere = useIsHere();
  const [isPaid, setPaid] = useState(() => isPaidHere(userId, matchId));

  const { pay, isPaying } = usePayment({
    // Nothing was paid here. The seat goes back unless the player was invited or has gone, or the services know better.
    async unpaid(showFailure) {
      const isKept = seatOf(match, userId)?.joined_type === 'Invited' || !isHere();
      const answer = isKept ? undefined : await removePlayerFromMatch({ userId, bookingId: matchId });
      if (answer?.ok === false && answer.code === 'PAID_PLAYER') return tellConfirmed();
      showFailure({ matchId });
      void sendPaymentFailedPushNotification({ UserId: userId, matchId });
    },
  });
  useWithoutNotice(push => push.matchId === matchId, { when: isPaying });

  async function join(request: MatchJoinRequest) {
    const bought = await pay(sharePurchase(match, request));
    setPaid(isPaidHere(userId, matchId));
    void reloadMatch(matchId);
    if (!bought) return;
    confirmation.open();
    const ids = { matchId, joinedUserId: userId, matchAdminId: match.user_id, notificationId: 'NO_ID' };
    void sendPlayerJoinedMatchNotification(ids);
  }

  return { join, isPaying, isPaid, confirmation };
}

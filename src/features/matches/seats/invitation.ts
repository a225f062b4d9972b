import type { ApiResult } from '../../../services/apiResult';
import {
  acceptOrRejectMatchInvite,
  rejectMatchInvite,
  sendPlayerJoinedMatchNotification,
} from '../../../services/matchPlay';

interface Invitation {
  matchId: string;
  userId: string;
  notificationId?: string; // of the notice that brought it
}

// Of each answer's two requests one decides whether it was given. The other only tells somebody, and may fail.
export async function answerInvitation(
  { matchId: bookingId, userId, notificationId }: Invitation,
  acceptOrReject: 'Accepted' | 'Rejected',
): Promise<ApiResult<unknown>> {
  const answer = await acceptOrRejectMatchInvite({ bookingId, userId, acceptOrReject });
  if (acceptOrReject === 'Rejected') {
    return rejectMatchInvite({ rejectedByUserId: userId, bookingId, notificationId });
  }
  if (!answer.ok) return answer;
  await sendPlayerJoinedMatchNotification({
    matchId: bookingId,
    joinedUserId: userId,
    matchAdminId: 'NOT_FOUND',
    notificationId: notificationId ?? 'NO_ID',
  });
  return answer;
}

import { useState } from 'react';

import type { Match } from '../../../services/matches';
import { useAction } from '../../../shell/act';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { useIsHere } from '../../../ui/layers/navigation';
import { showChanged } from '../../bookings';
import type { Rights } from '../matchRights';
import { answerInvitation } from '../seats/invitation';
import { reloadMatch } from '../useMatch';
import { OwnerActions } from './OwnerActions';

interface Viewer {
  userId: string;
  now: number;
  notificationId?: string;
}

type Answer = Parameters<typeof answerInvitation>[1];

// What the match wants of whoever looks at it: an answer, a share, the owner's decisions, or nothing.
export function useMatchFoot(match: Match, rights: Rights, { userId, now, notificationId }: Viewer) {
  const { seat, canAnswer, owesShare } = rights;
  const [isAnswered, setAnswered] = useState(false);
  const isHere = useIsHere();
  const join = () =>
    navigateToScreen('UserMatchJoinSummary', {
      id: match._id,
      createMatchData: match,
      playerPosition: seat?.index,
    });

  async function answer(given: Answer) {
    const outcome = await answerInvitation({ matchId: match._id, userId, notificationId }, given);
    if (outcome.ok) {
      const answered = given === 'Accepted' && seat ? [{ ...seat, invite: given }] : []; // a "no" frees the seat
      showChanged(match._id, ({ booking_players }) => ({
        booking_players: booking_players?.flatMap(one => (one._id === seat?._id ? answered : one)),
      }));
    }
    await reloadMatch(match._id);
    return outcome.ok ? { ...outcome, data: given } : outcome;
  }

  const answering = useAction(answer, {
    done(given) {
      setAnswered(true);
      if (given === 'Rejected') successToast('Rejected Match Invitation');
      else if (owesShare && isHere()) join();
    },
  });

  // A rejection that has not freed the seat may have stopped halfway: it can be given again.
  const isInvited = seat?.invite === 'Invited' || (seat?.invite === 'Rejected' && !isAnswered);
  if (isInvited && canAnswer) {
    const { run, isRunning } = answering;
    return (
      <Buttons>
        <Button title="Accept" look="accept" disabled={isRunning} onPress={() => run('Accepted')} />
        <Button title="Reject" look="reject" disabled={isRunning} onPress={() => run('Rejected')} />
      </Buttons>
    );
  }
  if (owesShare) return <Button title="Join" onPress={join} />;
  return rights.canExtend && <OwnerActions match={match} canChange={rights.canChange} now={now} />;
}

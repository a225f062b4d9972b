import { useState, type ReactNode } from 'react';

import type { Person, User } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { Elsewhere } from '../../../shell/Elsewhere';
import { goBack, navigateToScreen, replaceScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { FailedCard } from '../../../ui/FailedCard';
import { Blocking } from '../../../ui/layers/Blocking';
import { useIsHere } from '../../../ui/layers/navigation';
import { Outline } from '../../../ui/Outline';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { radius } from '../../../ui/theme';
import { useNow } from '../../../ui/useNow';
import { PaymentSuccessModel, TimesCard } from '../../payments';
import { isSplit, matchRights, paymentOf, seatedIds } from '../matchRights';
import { courtName, playerShare } from '../matchView';
import { InviteSheet } from '../seats/InviteSheet';
import { SeatRow } from '../seats/SeatRow';
import { useInviting } from '../seats/useInviting';
import { useRemoval } from '../seats/useRemoval';
import { useMatch } from '../useMatch';
import { JoinFoot } from './JoinFoot';
import { joinRequest } from './joinRequest';
import { seating } from './seating';
import { ShareOptions, useShare } from './ShareOptions';
import { useJoining } from './useJoining';

interface Props {
  id?: string;
  createMatchData?: Match; // what the opener knows of it
  playerPosition?: number; // the seat that was tapped there
  isRedirect?: boolean; // an owner who has invited somebody goes on to the match
}

const title = 'Booking Summary';

export default function UserMatchJoinSummary({ id, createMatchData, playerPosition, isRedirect }: Props) {
  const user = useUser();
  const { match, data, failure, refresh } = useMatch(id, createMatchData);
  if (!id || !user) return <Elsewhere go={() => replaceScreen('Matches')} />;
  const failed = failure && !data && (
    <FailedCard title="The match did not load" reason={failure.message} onRetry={refresh} />
  );
  if (match) {
    const opened = { playerPosition, isRedirect, failed, isLoaded: Boolean(data) };
    return <Joining key={`${id} ${playerPosition}`} match={match} user={user} {...opened} />;
  }
  return (
    <Screen title={title} onBack={goBack}>
      {failed || [70, 114].map(height => <Outline key={height} height={height} round={radius.card} />)}
    </Screen>
  );
}

interface JoiningProps extends Pick<Props, 'playerPosition' | 'isRedirect'> {
  match: Match;
  user: User;
  isLoaded: boolean;
  failed: ReactNode;
}

// A player takes a free seat and pays for it. Whoever is in the match already invites somebody into it.
function Joining({ match, user, playerPosition, isRedirect, isLoaded, failed }: JoiningProps) {
  const [tapped, setTapped] = useState(playerPosition);
  const { join, isPaying, isPaid, confirmation } = useJoining(match, user._id);
  const rights = matchRights(match, user._id, useNow(), isPaid);
  const { isOwner, isIn, isOpen, isExtra, invites, canSeat } = rights;
  const onlyInvites = isOwner || (isExtra && invites);
  const { players, chosen, inviteTo, isFull } = seating(match, user, rights, tapped);
  const share = useShare(match, user._id, { when: !onlyInvites && !isIn });
  const removal = useRemoval(match);
  const isHere = useIsHere();
  const inviting = useInviting(match, user._id, () => {
    setTapped(undefined);
    if (isOwner && isRedirect && isHere()) navigateToScreen('MatchDetails', { id: match._id });
  });

  const freeSeat = (at: number) =>
    isOpen && !isPaying
      ? { label: `${invites ? 'Invite a player to' : 'Take'} seat ${at + 1}`, onPress: () => setTapped(at) }
      : undefined;

  // Those who have paid are taken out on the match's own page, which asks first and pays back.
  const remove = ({ _id }: Person) =>
    canSeat && isSplit(match) && !paymentOf(match, _id) ? () => removal.run(_id) : undefined;

  const canJoin = isLoaded && isOpen && share.isKnown && chosen !== undefined;
  return (
    <Screen
      title={title}
      onBack={goBack}
      foot={
        onlyInvites ? undefined : isIn ? (
          <Text role="status" tone="second" center>
            You have already joined this match
          </Text>
        ) : (
          <JoinFoot
            share={share}
            missing={!isOpen ? 'match' : chosen !== undefined ? undefined : isFull ? 'freeSeat' : 'choice'}
            isPaying={isPaying}
            onPress={canJoin ? () => join(joinRequest(match, user._id, chosen, share.way)) : undefined}
          />
        )
      }
    >
      {failed}
      <TimesCard
        date={match.booking_date}
        start={match.start_time}
        end={match.end_time}
        club={match.facility?.name}
        court={courtName(match.court?.name, match.court?.type)}
      />
      <SeatRow
        match_type={match.match_type}
        players={players}
        sport={match.court?.game}
        share={playerShare(match)}
        freeSeat={freeSeat}
        removal={remove}
      />
      {!onlyInvites && !isIn && <ShareOptions share={share} />}
      <InviteSheet
        isOpen={isLoaded && inviteTo !== undefined}
        seated={seatedIds(match)}
        isBusy={inviting.isRunning}
        onPick={({ _id }) => inviteTo !== undefined && inviting.run(_id, inviteTo)}
        onClose={() => setTapped(undefined)}
        onCancel={goBack}
      />
      <Blocking isOpen={removal.isRunning} message="Please wait …" />
      <PaymentSuccessModel
        isOpen={confirmation.isOpen}
        onClose={confirmation.close}
        matchId={match._id}
        title="Yay! Booking Confirmed"
      />
    </Screen>
  );
}

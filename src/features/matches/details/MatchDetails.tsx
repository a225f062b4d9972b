/*
 * Loads one match and lays out its page. MatchDetails chooses between leaving for the match list,
 * the page, a failure card and a loading outline. MatchPage then derives the user's rights from
 * the match, the time and the payment state, and these rights decide which actions the head, the
 * seats, the chat and the foot offer.
 */
import { useState, type ReactNode } from 'react';

import type { Match } from '../../../services/matches';
import { Elsewhere } from '../../../shell/Elsewhere';
import { goBack, replaceScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Chip } from '../../../ui/Chip';
import { Chips } from '../../../ui/Chips';
import { FailedCard } from '../../../ui/FailedCard';
import { useLayer } from '../../../ui/layers/useLayer';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { useNow } from '../../../ui/useNow';
import { ContactCard } from '../../clubs';
import { isPaidHere } from '../../payments';
import { matchRights } from '../matchRights';
import { isOver } from '../matchView';
import { useMatch } from '../useMatch';
import { EditSheet } from './EditSheet';
import { ExtraPlayers } from './ExtraPlayers';
import { MatchChat } from './MatchChat';
import { MatchFacts, MatchOutline, MatchPicture } from './MatchHead';
import { PlayerDetails } from './PlayerDetails';
import { useMatchFoot } from './useMatchFoot';

interface Props {
  id?: string;
  matchdetails?: Match; // what the opener knows of it
  notificationId?: string;
}

export default function MatchDetails({ id, matchdetails, ...opened }: Props) {
  // Called before the check for an id, since a hook may not be skipped by an early return.
  const { match, data, failure, refresh } = useMatch(id, matchdetails);
  if (!id) return <Elsewhere go={() => replaceScreen('Matches')} />;
  // Once data is there, a failed refresh leaves the page without this card. A match can be at hand
  // while data is not, so the card is also passed to the page and shown below the picture.
  const failed = failure && !data && (
    <FailedCard title="The match did not load" reason={failure.message} onRetry={refresh} />
  );
  // The key mounts a new page for another id; otherwise isPaid and an open edit sheet would carry
  // over from the match before.
  if (match) return <MatchPage key={id} match={match} failed={failed} refresh={refresh} {...opened} />;
  return (
    <Screen name="Match" overPicture={!failed} onBack={goBack}>
      {failed || <MatchOutline />}
    </Screen>
  );
}

interface PageProps extends Omit<Props, 'id' | 'matchdetails'> {
  match: Match;
  failed: ReactNode;
  refresh: () => Promise<unknown>;
}

function MatchPage({ match, failed, refresh, notificationId }: PageProps) {
  const userId = useUser()?._id ?? '';
  const now = useNow();
  const editing = useLayer();
  // The initializer runs once per mount, so later renders keep the first answer.
  const [isPaid] = useState(() => isPaidHere(userId, match._id));
  // Rights, foot and extra seats all get this same now, so that they judge the match at one
  // moment.
  const rights = matchRights(match, userId, now, isPaid);
  const foot = useMatchFoot(match, rights, { userId, now, notificationId });
  const { court, facility } = match;

  // The owner's EditSheet stays mounted even when editing is not allowed; what goes away then is
  // onEdit, the way to open it.
  return (
    <Screen
      overPicture
      onBack={goBack}
      actions={rights.seat && <MatchChat match={match} userId={userId} />}
      onRefresh={refresh}
      foot={foot}
    >
      <MatchPicture match={match} />
      {failed}
      <MatchFacts match={match} isOwn={rights.isOwner} onEdit={rights.canEdit ? editing.open : undefined} />
      <PlayerDetails match={match} rights={rights} userId={userId} />
      <ExtraPlayers match={match} userId={userId} canSeat={rights.canSeat} isPast={isOver(match, now)} />
      {court && (
        <Section title="Court">
          <Chips>
            <Chip icon="map-pin" title={court.name} />
            {Boolean(court.type) && <Chip icon="court" title={court.type ?? ''} />}
          </Chips>
        </Section>
      )}
      {facility && (
        <Section title="Facility">
          <ContactCard club={facility} names="club" />
        </Section>
      )}
      {rights.isOwner && <EditSheet match={match} isOpen={editing.isOpen} onClose={editing.close} />}
    </Screen>
  );
}

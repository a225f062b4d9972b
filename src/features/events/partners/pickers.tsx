// The three lists that a partner is picked from.
import { getPairList, getVizedEdozerList, type Player } from '../../../services/players';
import { useServiceQuery } from '../../../shell/load';
import { usePagedQuery } from '../../../shell/pages';
import { errorToast } from '../../../shell/toast';
import { useSearch } from '../../../shell/useSearch';
import { useUser } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { OnePlayerPicker, TournamentPlayerSheet, type OnePlayerProps as Props } from '../../players';
import { InviteLink } from './InviteLink';

const idOf = ({ _id }: Player) => _id;

/**
 * The search words are part of the query, so the service is asked again with the new words, a page
 * at a time. `PairPlayerBottomSheet` differs: its query takes only the event and the user, and the
 * words go to the picker alone.
 */
export function AddPlayerBottomSheet({
  eventId,
  onInvite,
  ...sheet
}: Props & { eventId: string; onInvite: () => void }) {
  const search = useSearch();
  const players = usePagedQuery(getVizedEdozerList, page => [eventId, page, search.words], {
    idOf,
    when: sheet.isOpen,
  });
  return (
    <OnePlayerPicker
      {...sheet}
      onPick={useAnother(sheet.onPick)}
      title="Add Player"
      button="Save"
      of={players}
      search={search}
      top={
        <InviteLink
          onPress={() => {
            // Closing comes first, or the sheet would still count as open while the invitation
            // takes over.
            sheet.onClose();
            onInvite();
          }}
        />
      }
      empty={<EmptyList message="Player not found" />}
    />
  );
}

/**
 * Without a signed-in user the query gets an empty id in place of the user's.
 */
export function PairPlayerBottomSheet({ eventId, ...sheet }: Props & { eventId: string }) {
  const search = useSearch();
  const players = useServiceQuery(getPairList, [eventId, useUser()?._id ?? ''], { when: sheet.isOpen });
  return (
    <OnePlayerPicker
      {...sheet}
      onPick={useAnother(sheet.onPick)}
      title="Pair Player"
      button="Save"
      of={players}
      search={search}
      empty={<EmptyList message="Players not found" />}
    />
  );
}

/**
 * The title and `onPick` stand after the spread, so they win over those of the caller; before it,
 * the check against picking oneself would be lost.
 */
export function TeamMateSheet(sheet: Props) {
  return <TournamentPlayerSheet {...sheet} title="Add Player" onPick={useAnother(sheet.onPick)} />;
}

// Nobody is their own partner.
function useAnother(onPick: Props['onPick']) {
  // With nobody signed in this is undefined, which matches no player's id, and the pick goes
  // through.
  const userId = useUser()?._id;
  return (player: Player) =>
    player._id === userId ? errorToast('Player already exists in selected list !') : onPick(player);
}

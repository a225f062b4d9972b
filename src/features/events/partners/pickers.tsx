// The three lists that a partner is picked from.
import type { ComponentProps } from 'react';

import {
  getAllUsersPaginateList,
  getPairList,
  getVizedEdozerList,
  type Player,
} from '../../../services/players';
import { useServiceQuery } from '../../../shell/load';
import { usePagedQuery } from '../../../shell/pages';
import { errorToast } from '../../../shell/toast';
import { useSearch } from '../../../shell/useSearch';
import { useUser } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { PlayerPicker, Ratings, usePicks } from '../../players';
import { InviteLink } from './InviteLink';

interface Props {
  isOpen: boolean;
  busy?: boolean;
  onPick: (player: Player) => void; // the pick stays until the sheet closes
  onClose: () => void;
}

const idOf = ({ _id }: Player) => _id;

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
    <OnePlayer
      {...sheet}
      title="Add Player"
      button="Save"
      of={players}
      search={search}
      top={
        <InviteLink
          onPress={() => {
            sheet.onClose();
            onInvite();
          }}
        />
      }
      empty={<EmptyList message="Player not found" />}
    />
  );
}

export function PairPlayerBottomSheet({ eventId, ...sheet }: Props & { eventId: string }) {
  const search = useSearch();
  const players = useServiceQuery(getPairList, [eventId, useUser()?._id ?? ''], { when: sheet.isOpen });
  return (
    <OnePlayer
      {...sheet}
      title="Pair Player"
      button="Save"
      of={players}
      search={search}
      empty={<EmptyList message="Players not found" />}
    />
  );
}

export function TeamMateSheet(sheet: Props) {
  const search = useSearch();
  const players = usePagedQuery(getAllUsersPaginateList, page => [{ page, keyword: search.words }], {
    idOf,
    when: sheet.isOpen,
  });
  return (
    <OnePlayer
      {...sheet}
      title="Add Player"
      subtitle="Challenge your friend and play together!"
      button="Add"
      of={players}
      search={search}
      onCancel={sheet.onClose}
    />
  );
}

type Picker = Omit<ComponentProps<typeof PlayerPicker<Player>>, 'picks' | 'noteOf' | 'onDone'>;

function OnePlayer({ onPick, ...picker }: Picker & Props) {
  const userId = useUser()?._id;
  const picks = usePicks<Player>(1);
  if (!picker.isOpen && picks.players.length > 0) picks.clear();
  return (
    <PlayerPicker
      {...picker}
      hasCloseIcon={!picker.onCancel}
      hasProfiles
      picks={picks}
      noteOf={player => <Ratings player={player} />}
      onDone={([player]) => {
        if (player?._id === userId) errorToast('Player already exists in selected list !');
        else if (player) onPick(player);
      }}
    />
  );
}

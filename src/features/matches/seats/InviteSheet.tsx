import { getPlayerListFilter, type Player } from '../../../services/players';
import { usePagedQuery } from '../../../shell/pages';
import { useSearch } from '../../../shell/useSearch';
import { useStore } from '../../../store/store';
import { PlayerPicker, Ratings, usePicks } from '../../players';

interface Props {
  isOpen: boolean;
  seated: string[]; // they are not offered
  isBusy?: boolean;
  onPick: (player: Player) => void;
  onClose: () => void;
  onCancel?: () => void; // after "Cancel" has closed it
}

// One player for one seat, from those nearby.
export function InviteSheet({ isOpen, seated, isBusy, onPick, onClose, onCancel }: Props) {
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const search = useSearch();
  const picks = usePicks<Player>(1);
  const players = usePagedQuery(
    getPlayerListFilter,
    page => [place, { keyword: search.words, exclude: seated, page }],
    { idOf: ({ _id }) => _id, when: isOpen },
  );

  function reset() {
    picks.clear();
    search.type('');
  }

  // Whoever has got a seat is no pick any more.
  if (picks.players.some(({ _id }) => seated.includes(_id))) reset();

  return (
    <PlayerPicker
      isOpen={isOpen}
      title="Add Player"
      subtitle="Challenge your friend and play together!"
      of={players}
      search={search}
      picks={picks}
      noteOf={player => <Ratings player={player} />}
      hasProfiles
      button="Add"
      busy={isBusy}
      onDone={picked => picked.forEach(player => onPick(player))}
      onClose={onClose}
      onCancel={() => {
        reset();
        onClose();
        onCancel?.();
      }}
    />
  );
}

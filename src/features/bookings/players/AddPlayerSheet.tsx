import { nameOf } from '../../../rules/nameOf';
import {
  addBookingPlayerBulk,
  getBookingPlayerList,
  getPlayersListForbooking,
} from '../../../services/bookings';
import type { Player } from '../../../services/players';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import { successToast } from '../../../shell/toast';
import { useSearch } from '../../../shell/useSearch';
import { useUser } from '../../../store/store';
import { levelOf, PlayerPicker, usePicks } from '../../players';

interface Props {
  bookingId: string;
  isOpen: boolean;
  onClose: () => void;
}

// Players who have the app are picked here, a few at a time.
export function AddPlayerSheet({ bookingId, isOpen, onClose }: Props) {
  const user = useUser();
  const search = useSearch();
  const picks = usePicks<Player>(5);
  const players = useServiceQuery(getPlayersListForbooking, [bookingId]);
  const others = players.data?.filter(
    ({ _id, mobileno }) => _id !== user?._id && String(mobileno) !== String(user?.mobileno),
  );

  const addition = useAction(addBookingPlayerBulk, {
    changes: [keyOf(getBookingPlayerList, bookingId), keyOf(getPlayersListForbooking, bookingId)],
    done() {
      successToast('The player has been successfully added to the bookings.', 'Player Successfully Added');
      picks.clear();
      search.type('');
      onClose();
    },
  });

  const add = (picked: Player[]) =>
    addition.run({
      booking_id: bookingId,
      players: picked.map(player => ({
        ...player,
        name: nameOf(player),
        country: 'IND',
        user_id: player._id,
      })),
    });

  return (
    <PlayerPicker
      isOpen={isOpen}
      title="Add Player"
      hasCloseIcon
      of={{ ...players, data: others }}
      search={search}
      picks={picks}
      noteOf={levelOf}
      button="Add Player"
      busy={addition.isRunning}
      onDone={add}
      onClose={onClose}
    />
  );
}

import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import {
  addBookingPlayerBulk,
  getBookingPlayerList,
  getPlayersListForbooking,
  type AddablePlayer,
} from '../../../services/bookings';
import { useAction } from '../../../shell/act';
import { ask } from '../../../shell/ask';
import { keyOf } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { EmptyList } from '../../../ui/EmptyList';
import { Sheet } from '../../../ui/layers/Sheet';
import { Outlines } from '../../../ui/Outlines';
import { Row } from '../../../ui/Row';
import { SearchField } from '../../../ui/SearchField';
import { levelOf, nameOf, searchPlayers } from './addablePlayers';

interface Props {
  bookingId: string;
  isOpen: boolean;
  onClose: () => void;
}

const most = 5;

// Players who have the app are picked here, a few at a time.
export function AddPlayerSheet({ bookingId, isOpen, onClose }: Props) {
  const user = useUser();
  const [text, setText] = useState('');
  const [picked, setPicked] = useState<AddablePlayer[]>([]);
  const players = useServiceQuery(getPlayersListForbooking, [bookingId]);
  const isPicked = ({ _id }: AddablePlayer) => picked.some(player => player._id === _id);

  const addition = useAction(addBookingPlayerBulk, {
    changes: [keyOf(getBookingPlayerList, bookingId), keyOf(getPlayersListForbooking, bookingId)],
    done() {
      successToast('The player has been successfully added to the bookings.', 'Player Successfully Added');
      setPicked([]);
      setText('');
      onClose();
    },
  });

  const add = () =>
    addition.run({
      booking_id: bookingId,
      players: picked.map(player => ({
        ...player,
        name: nameOf(player),
        country: 'IND',
        user_id: player._id,
      })),
    });

  function press(player: AddablePlayer) {
    if (isPicked(player)) setPicked(picked.filter(({ _id }) => _id !== player._id));
    else if (picked.length < most) setPicked([...picked, player]);
    else tellMost();
  }

  return (
    <Sheet
      isOpen={isOpen}
      title="Add Player"
      height={0.85}
      scroll={false}
      onClose={onClose}
      foot={
        <Button title="Add Player" disabled={picked.length === 0} busy={addition.isRunning} onPress={add} />
      }
    >
      <SearchField label="Search Players" value={text} onChange={setText} />
      <Loaded of={players} name="The players" outline={<Outlines />} empty={noPlayers}>
        {all => (
          <FlatList
            data={searchPlayers(all, text, user)}
            keyExtractor={({ _id }) => _id}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            ListEmptyComponent={noPlayers}
            renderItem={({ item }) => (
              <Row
                title={nameOf(item)}
                note={levelOf(item)}
                left={<Avatar size={44} name={item.firstname} picture={item.profile_url} />}
                isPicked={isPicked(item)}
                onPress={() => press(item)}
              />
            )}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

const noPlayers = <EmptyList />;

const tellMost = () =>
  ask({
    title: 'Maximum Players Exceeded',
    description: `You can only select a maximum of ${most} players.`,
    choices: [{ title: 'OK', answer: true }],
  });

const styles = StyleSheet.create({ list: { flex: 1 } });

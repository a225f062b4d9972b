import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import { getUserSkillLevelRatingByGame } from '../../../rules/skills';
import {
  getBookingPlayerList,
  removeBookingPlayer,
  type Booking,
  type BookingPlayer,
} from '../../../services/bookings';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import type { Loading } from '../../../shell/load';
import { pushScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { FailedCard } from '../../../ui/FailedCard';
import { FreePlace } from '../../../ui/FreePlace';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { useLayer } from '../../../ui/layers/useLayer';
import { Row } from '../../../ui/Row';
import { Rows } from '../../../ui/Rows';
import { Section } from '../../../ui/Section';
import { SkillLevelV2 } from '../../../ui/SkillLevelV2';
import { StatusLabel } from '../../../ui/StatusLabel';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { AddPlayerSheet } from './AddPlayerSheet';

// Who plays: the host, and whoever was added. The players of a match are the match's own business.
export function PlayerList({ booking, players }: { booking: Booking; players: Loading<BookingPlayer[]> }) {
  const user = useUser();
  const sheet = useLayer();
  const [isEditing, setEditing] = useState(false);
  const removal = useAction(removeBookingPlayer, { changes: [keyOf(getBookingPlayerList, booking.id)] });
  const isMatch = booking.booking_type === 'match';

  return (
    <Section
      title="Player List"
      action={
        !isMatch &&
        Boolean(players.data?.length) && (
          <IconButton
            icon={isEditing ? 'user-check' : 'pencil-simple'}
            label={isEditing ? 'Done' : 'Remove players'}
            color={Colors.active}
            onPress={() => setEditing(!isEditing)}
          />
        )
      }
    >
      <Rows>
        <Row
          title={`${cut(user ? nameOf(user) : '', 12)} (Host)`}
          left={<Avatar size={44} name={user?.firstname} picture={user?.profile_url} />}
        />
        {players.data?.map(player => (
          <Player
            key={player._id}
            player={player}
            sport={booking.court?.game}
            onRemove={isEditing ? () => removal.run(player._id) : undefined}
          />
        ))}
        {!isMatch && (
          <Row
            title="+ Add Player"
            left={<FreePlace size={44} />}
            onPress={() => {
              setEditing(false);
              sheet.open();
            }}
          />
        )}
        {!isMatch && (
          <Row
            title="Add Players Manually"
            right={<Icon name="plus" size={18} color={Colors.active} />}
            onPress={() => pushScreen('addbookingplayer', { id: booking.id })}
          />
        )}
      </Rows>
      {players.failure && !players.data && (
        <FailedCard
          title="The players did not load"
          reason={players.failure.message}
          onRetry={players.refresh}
        />
      )}
      {!isMatch && <AddPlayerSheet bookingId={booking.id} isOpen={sheet.isOpen} onClose={sheet.close} />}
    </Section>
  );
}

interface PlayerProps {
  player: BookingPlayer;
  sport?: string;
  onRemove?: () => void;
}

function Player({ player: { name, invite, user_id }, sport, onRemove }: PlayerProps) {
  const level = getUserSkillLevelRatingByGame(sport ?? '', user_id?.skill_level_new);
  return (
    <View style={styles.player}>
      <Avatar size={44} name={name} picture={user_id?.profile_url} fill={Colors.active} ring="none" />
      <View style={styles.words}>
        <Text look="strong" lines={1} style={styles.name}>
          {name}
        </Text>
        <SkillLevelV2 skill={level?.skill_level ?? { label: '' }} />
      </View>
      {invite && <StatusLabel status={invite} />}
      {onRemove && (
        <IconButton icon="x-circle" label={`Remove ${name}`} color={Colors.red} onPress={onRemove} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.m },
  words: { flex: 1, gap: space.xs },
  name: { textTransform: 'capitalize' },
});

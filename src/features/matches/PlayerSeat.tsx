import { StyleSheet, View } from 'react-native';

import type { Person } from '../../services/accounts';
import { opens } from '../../shell/opens';
import { useUser } from '../../store/store';
import { Avatar } from '../../ui/Avatar';
import { FreePlace } from '../../ui/FreePlace';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';

interface PlayerProps {
  player: Person;
  face: number; // how wide
  note: number; // how high the name is written
  width: number;
  ring?: 'paid' | 'winner' | 'none';
  disabled?: boolean;
}

export function Player({ player, face, note, width, ring = 'none', disabled }: PlayerProps) {
  const isUser = useUser()?._id === player._id;
  const open = opens('profile1', { id: player._id, thirdPersonView: true });
  return (
    <View style={[styles.seat, { width }]}>
      <Touch label={player.firstname} width={face} height={face} disabled={disabled || !open} onPress={open}>
        <Avatar name={player.firstname} picture={player.profile_url} size={face} ring={ring} />
      </Touch>
      <Name size={note}>{isUser ? `${player.firstname} (You)` : player.firstname}</Name>
    </View>
  );
}

interface FreeSeatProps extends Pick<PlayerProps, 'face' | 'note' | 'width'> {
  share?: string; // rupees
  onPress?: () => void;
}

export const FreeSeat = ({ face, note, width, share, onPress }: FreeSeatProps) => (
  <View style={[styles.seat, { width }]}>
    <FreePlace label="Join" size={face} onPress={onPress} />
    <Name size={note}>{share ? `₹ ${share}` : 'Available'}</Name>
  </View>
);

// Among the extra players nobody pays, and the match's page gives the seat.
export const FreeExtraSeat = ({ face, note, width }: FreeSeatProps) => (
  <View style={[styles.seat, { width }]}>
    <View style={[styles.plus, { width: face, height: face }]}>
      <Icon name="plus" size={face / 2} />
    </View>
    <Name size={note}>Available</Name>
  </View>
);

const Name = ({ size, children }: { size: number; children: string }) => (
  <Text lines={1} center style={[styles.name, { fontSize: size, lineHeight: size + 3 }]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  seat: { alignItems: 'center', gap: space.xs },
  plus: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: Colors.opwhite1,
  },
  name: { alignSelf: 'stretch' },
});

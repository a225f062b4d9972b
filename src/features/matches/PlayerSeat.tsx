import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../rules/nameOf';
import type { Person } from '../../services/accounts';
import { opensProfile } from '../../shell/opens';
import { useUser } from '../../store/store';
import { Avatar } from '../../ui/Avatar';
import { FreePlace } from '../../ui/FreePlace';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { isPictured } from './shareMatch';

export interface Place {
  face: number; // how wide
  note: number; // how high the name is written
  width: number;
}

export interface Press {
  label: string; // spoken
  onPress: () => void;
}

export const heightOf = ({ face, note }: Place) => face + space.xs + note + 3;

interface PlayerProps extends Place {
  player: Person;
  ring?: 'paid' | 'winner' | 'none';
  disabled?: boolean;
  children?: ReactNode; // a rating under the name, a mark on the face
}

export function Player({ player, face, note, width, ring, disabled, children }: PlayerProps) {
  const isForOthers = isPictured.useValue();
  const isUser = useUser()?._id === player._id && !isForOthers;
  const name = player.firstname ?? '';
  const open = disabled ? undefined : opensProfile(player._id);
  return (
    <View style={[styles.seat, { width }]}>
      <Touch label={`Profile of ${nameOf(player)}`} width={face} height={face} onPress={open}>
        <Avatar name={name} picture={player.profile_url} size={face} ring={ring} />
      </Touch>
      <Name size={note}>{isUser ? `${name} (You)` : name}</Name>
      {children}
    </View>
  );
}

interface NamedProps extends Place {
  name?: string;
  picture?: string;
  isWinner?: boolean;
}

// Someone of whom a record tells no more than name and picture: there is no profile to open.
export const NamedSeat = ({ name = '', picture, isWinner, face, note, width }: NamedProps) => (
  <View style={[styles.seat, { width }]}>
    <Avatar name={name} picture={picture} size={face} ring={isWinner ? 'winner' : 'grey'} />
    <Name size={note}>{name}</Name>
  </View>
);

interface FreeSeatProps extends Place {
  share?: string; // rupees
  press?: Press;
  isGone?: boolean; // nobody can have it any more
}

interface FreeExtraSeatProps extends FreeSeatProps {
  isClosed?: boolean; // to whoever looks at it
}

export const FreeSeat = ({ face, note, width, share, press, isGone }: FreeSeatProps) => (
  <View style={[styles.seat, { width }]}>
    <View style={isGone && styles.gone}>
      <FreePlace {...press} size={face} />
    </View>
    <Name size={note}>{share ? `₹ ${share}` : 'Available'}</Name>
  </View>
);

// Among the extra players nobody pays, and only the owner gives a seat. One that stayed empty is a circle and no more.
export const FreeExtraSeat = ({ face, note, width, press, isGone, isClosed }: FreeExtraSeatProps) => (
  <View style={[styles.seat, { width }, isClosed && styles.gone]}>
    <Touch {...press} width={face} height={face}>
      <View style={[styles.circle, { width: face, height: face }]}>
        {!isGone && <Icon name="plus" size={face * 0.45} />}
      </View>
    </Touch>
    {!isGone && <Name size={note}>Available</Name>}
  </View>
);

const Name = ({ size, children }: { size: number; children: string }) => (
  <Text lines={1} center style={[styles.name, { fontSize: size, lineHeight: size + 3, height: size + 3 }]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  seat: { alignItems: 'center', gap: space.xs, pointerEvents: 'box-none' }, // the mark before it reaches into it
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite1,
  },
  gone: { opacity: 0.35 },
  name: { alignSelf: 'stretch' },
});

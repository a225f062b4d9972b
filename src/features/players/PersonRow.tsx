/*
 * Draws a player as a row with a face and a name. The face is either part of the row or a touch of
 * its own beside it, depending on whether onFace is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../rules/nameOf';
import type { Player } from '../../services/players';
import { Avatar } from '../../ui/Avatar';
import { Row } from '../../ui/Row';
import { space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';

interface Props {
  player: Player;
  note?: ReactNode; // under the name: a level, ratings
  right?: ReactNode;
  isPicked?: boolean;
  onPress?: () => void;
  onFace?: () => void; // opens the profile
}

export function PersonRow({ player, onFace, ...row }: Props) {
  const name = nameOf(player);
  const face = <Avatar size={44} name={player.firstname || 'Quillo'} picture={player.profile_url} />;
  // Without onFace, the face goes inside the row and shares its press.
  if (!onFace) return <Row title={name} left={face} {...row} />;
  // Here the face stands outside the row, so that pressing it opens the profile without also
  // picking the player.
  return (
    <View style={styles.person}>
      <Touch label={`Profile of ${name}`} onPress={onFace}>
        {face}
      </Touch>
      <View style={styles.rest}>
        <Row title={name} {...row} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  rest: { flex: 1 },
});

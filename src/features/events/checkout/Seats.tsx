/*
 * Draws the seats of an entry side by side on a card. The player's own seat is there in every
 * case; a dotted line and a second seat follow unless the player goes alone. That second seat
 * holds either the partner, who can be removed, or a button that asks for one. Nothing is stored
 * here: both actions go to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { opensProfile } from '../../../shell/opens';
import { Avatar } from '../../../ui/Avatar';
import { Card } from '../../../ui/Card';
import { FreePlace } from '../../../ui/FreePlace';
import { Pressable } from '../../../ui/Pressable';
import { RemoveMark } from '../../../ui/RemoveMark';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

interface Face {
  id?: string; // the face then opens the profile
  name: string;
  picture?: string;
}

/**
 * `isAlone` wins over `partner`: a partner passed along with it is not drawn.
 */
interface Props {
  own: Face;
  partner?: Face;
  isAlone: boolean; // there is no second seat
  invitation: string; // on the free one
  onAdd: () => void;
  onRemove: () => void;
}

// Who enters: the player, and beside them the partner or a free place.
export const Seats = ({ own, partner, isAlone, invitation, onAdd, onRemove }: Props) => (
  <Card style={styles.card}>
    <Seat {...own} />
    {!isAlone && (
      <>
        <DottedLine />
        {partner ? (
          <Seat {...partner} onRemove={onRemove} />
        ) : (
          <Pressable role="button" onPress={onAdd} style={styles.seat}>
            <FreePlace />
            <Text>{invitation}</Text>
          </Pressable>
        )}
      </>
    )}
  </Card>
);

/**
 * Serves both players. Only the partner's seat gets `onRemove`, so the player's own seat shows no
 * mark for removal.
 */
const Seat = ({ id, name, picture, onRemove }: Face & { onRemove?: () => void }) => (
  <View style={styles.seat}>
    <Touch label={`Profile of ${name}`} onPress={opensProfile(id)}>
      <Avatar size={45} name={name} picture={picture} />
    </Touch>
    <Text lines={1}>{name}</Text>
    {onRemove && <RemoveMark face={45} label={`Remove ${name}`} onPress={onRemove} />}
  </View>
);

const DottedLine = () => (
  <View style={styles.dashes}>
    <View style={styles.dash} />
    <View style={styles.dash} />
    <View style={styles.dash} />
  </View>
);

/**
 * Both seats take equal shares of the width, which keeps the line between them in the middle; a
 * lone seat takes the whole card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  seat: { flex: 1, alignItems: 'center', gap: space.xs },
  dashes: { gap: space.s },
  dash: { width: 2, height: 10, backgroundColor: Colors.white, opacity: 0.5 },
});

import { StyleSheet, View } from 'react-native';

import { opensProfile } from '../../../shell/opens';
import { Avatar } from '../../../ui/Avatar';
import { Card } from '../../../ui/Card';
import { FreePlace } from '../../../ui/FreePlace';
import { Icon } from '../../../ui/Icon';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

interface Face {
  id?: string; // the face then opens the profile
  name: string;
  picture?: string;
}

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

const Seat = ({ id, name, picture, onRemove }: Face & { onRemove?: () => void }) => (
  <View style={styles.seat}>
    <View>
      <Touch label={`Profile of ${name}`} onPress={opensProfile(id)}>
        <Avatar size={45} name={name} picture={picture} />
      </Touch>
      {onRemove && (
        <View style={styles.corner}>
          <Touch label={`Remove ${name}`} width={18} height={18} onPress={onRemove}>
            <View style={styles.mark}>
              <Icon name="x" size={12} color={Colors.bluebg} />
            </View>
          </Touch>
        </View>
      )}
    </View>
    <Text lines={1}>{name}</Text>
  </View>
);

const DottedLine = () => (
  <View style={styles.dashes}>
    <View style={styles.dash} />
    <View style={styles.dash} />
    <View style={styles.dash} />
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  seat: { flex: 1, alignItems: 'center', gap: space.xs },
  corner: { position: 'absolute', top: -2, right: -8 },
  mark: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.white,
  },
  dashes: { gap: space.s },
  dash: { width: 2, height: 10, backgroundColor: Colors.white, opacity: 0.5 },
});

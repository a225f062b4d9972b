import { StyleSheet, View } from 'react-native';

import { openOutside } from '../../platform/links';
import { MapView } from '../../platform/map';
import { numbersOf } from '../../rules/clubNumbers';
import type { Facility } from '../../services/clubs';
import { webVersions } from '../../services/settings';
import { openWhatsApp } from '../../shell/whatsApp';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { pictureOf } from './club';
import { markersOf } from './onMap';

interface Props {
  club: Facility;
  names: 'manager' | 'club'; // away from the club's own page it says which club it is
}

export const openDirections = ({ location }: Facility) =>
  openOutside(`${webVersions.maps}/maps/search/?api=1&query=${location?.lat},${location?.lon}`);

export function ContactCard({ club, names }: Props) {
  const numbers = numbersOf(club).slice(0, 2);
  const [number] = numbers;
  const manager = names === 'manager' ? club.manager_name : undefined;
  const note = names === 'club' ? club.city : manager && 'Venue Manager';
  return (
    <Card flush>
      <View style={styles.words}>
        <View style={styles.row}>
          <Picture source={pictureOf(club)} width={48} height={48} round={radius.button} />
          <View style={styles.manager}>
            <Text look="strong" lines={1}>
              {manager ?? club.name}
            </Text>
            {note !== undefined && (
              <Text look="note" tone="third">
                {note}
              </Text>
            )}
          </View>
          {number && names === 'manager' && (
            <IconButton icon="whatsapp-logo" label="WhatsApp" onPress={() => openWhatsApp(number)} />
          )}
          {number && <IconButton icon="phone" label="Call" onPress={() => openOutside(`tel:${number}`)} />}
        </View>
        <View style={styles.row}>
          {club.ratings !== undefined && (
            <View style={styles.rating}>
              <Icon name="star" filled size={16} color={Colors.amateur} />
              <Text tone="second">{club.ratings}</Text>
            </View>
          )}
          <Text tone="second" lines={1} style={styles.numbers}>
            {numbers.join(' / ')}
          </Text>
        </View>
      </View>
      {markersOf([club]).map(marker => (
        <MapView
          key={marker.id}
          label="Directions"
          height={150}
          region={{ ...marker.position, latitudeDelta: 0.0004, longitudeDelta: 0.0006 }}
          markers={[marker]}
          onPress={() => openDirections(club)}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  words: { gap: space.m, padding: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  manager: { flex: 1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  numbers: { flex: 1 },
});

import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import type { Facility } from '../../services/clubs';
import { share } from '../../shell/share';
import { Card, CardTitle } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { radius, space } from '../../ui/theme';
import { pictureOf, sportsOf } from './club';
import { FavouriteHeart } from './FavouriteHeart';
import { useOpenClub } from './useOpenClub';

export const clubSize = { width: 240, height: 160 };

interface Props {
  club: Facility;
  hasHeart?: boolean;
  onPress?: () => void; // the club's page then opens with a long press
}

// A club in a strip.
export function ClubTile({ club, hasHeart = true, onPress }: Props) {
  const openClub = useOpenClub();
  const open = () => openClub(club);
  return (
    <Card
      flush
      hasButtons
      label={club.name}
      onPress={onPress ?? open}
      onLongPress={onPress && open}
      style={[clubSize, styles.card]}
    >
      <Picture source={pictureOf(club)} style={StyleSheet.absoluteFill} />
      <View style={styles.veil} />
      <View style={styles.row}>
        {sportsOf(club).map(sport => (
          <View key={sport} style={styles.sport}>
            <Icon name={sportOf(sport).icon} size={12} />
            <Text look="note" style={styles.name}>
              {sport}
            </Text>
          </View>
        ))}
        {hasHeart && (
          <View style={styles.end}>
            <FavouriteHeart club={club} />
          </View>
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.words}>
          <CardTitle>
            <Text look="strong" lines={1}>
              {club.name}
            </Text>
          </CardTitle>
          <View style={styles.place}>
            <Icon name="map-pin" size={14} />
            <Text look="note" lines={1} style={styles.words}>
              {club.city}
            </Text>
          </View>
        </View>
        <IconButton
          icon="share-fat"
          label={`Share ${club.name ?? 'this club'}`}
          size={20}
          onPress={() => share('club', club)}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', padding: space.m },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  sport: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 24,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    backgroundColor: '#051B2CB3',
  },
  name: { textTransform: 'capitalize' },
  end: { flex: 1, alignItems: 'flex-end' },
  words: { flex: 1 },
  place: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginTop: 2 },
});

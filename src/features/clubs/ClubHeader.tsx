import { StyleSheet, View } from 'react-native';

import type { Facility } from '../../services/clubs';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { radius, space } from '../../ui/theme';
import { pictureOf } from './club';

interface Props {
  club?: Pick<Facility, 'name' | 'address' | 'image'>;
  hasLogo?: boolean; // ours in the place of the club's picture
  notes?: string[];
}

// For the pickers that change a booking's times. Not every club says how long a slot is.
export const slotNotes = ({ slot_size }: Facility) =>
  slot_size
    ? [`Min ${Number(slot_size) / 60} hour, Max 3 hours booking`, `Each slot is for ${slot_size} mins`]
    : [];

// The club that times are picked at, or were.
export const ClubHeader = ({ club, hasLogo, notes = [] }: Props) => (
  <View style={styles.header}>
    {hasLogo ? (
      <Picture art="mark" width={64} height={64} fit="contain" />
    ) : (
      <Picture source={club && pictureOf(club)} width={64} height={64} round={radius.card} />
    )}
    <View style={styles.words}>
      <Text look="strong" lines={1}>
        {club?.name}
      </Text>
      <Text tone="second" lines={notes.length ? 1 : 2}>
        {club?.address}
      </Text>
      {notes.map(note => (
        <Text key={note} look="note" tone="third">
          {note}
        </Text>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: 2 },
});

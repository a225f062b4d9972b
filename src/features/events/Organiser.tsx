/*
 * Shows who organises a club event, with icon and name in one row.
 */
import { StyleSheet, View } from 'react-native';

import type { ClubEvent } from '../../services/events';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { radius, space } from '../../ui/theme';

/**
 * Without an organizer the expression gives that empty value itself, which React draws as nothing,
 * so a caller can place this without a check of its own.
 */
export const Organiser = ({ organizer }: Pick<ClubEvent, 'organizer'>) =>
  organizer && (
    <View style={styles.row}>
      <Picture source={organizer.icon} width={45} height={45} round={radius.card} />
      <View style={styles.words}>
        <Text look="strong" lines={2}>
          {organizer.name}
        </Text>
        <Text look="note" tone="third">
          Organiser
        </Text>
      </View>
    </View>
  );

/**
 * The words take the width beside the icon, so a long name wraps to its second line instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginVertical: space.xs },
  words: { flex: 1 },
});

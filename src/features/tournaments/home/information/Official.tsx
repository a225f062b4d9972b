import { StyleSheet, View } from 'react-native';

import type { NamedPerson } from '../../../../services/events';
import { Avatar } from '../../../../ui/Avatar';
import { Text } from '../../../../ui/Text';
import { space } from '../../../../ui/theme';

interface Props {
  post: 'Organizer' | 'Referee';
  isPostFirst?: boolean; // above the name
  person?: NamedPerson;
}

export const Official = ({ post, isPostFirst, person }: Props) => (
  <View style={styles.row}>
    <Avatar name={person?.fullName} picture={person?.profile_url} />
    <View style={[styles.words, isPostFirst && styles.reversed]}>
      <Text look="strong" lines={2}>
        {person?.fullName ?? `${post} details not available`}
      </Text>
      <Text look="note" tone="third">
        {post}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: 2 },
  reversed: { flexDirection: 'column-reverse' },
});

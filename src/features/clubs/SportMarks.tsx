import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import type { Facility } from '../../services/clubs';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { sportsOf } from './club';

export const SportMarks = ({ club }: { club: Facility }) => (
  <View style={styles.marks}>
    {sportsOf(club).map(sport => (
      <View key={sport} style={styles.mark}>
        <Icon name={sportOf(sport).icon} size={16} color={Colors.light_blueGrey} />
        <Text look="note" tone="second">
          {sportOf(sport).title}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', gap: space.s },
  mark: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});

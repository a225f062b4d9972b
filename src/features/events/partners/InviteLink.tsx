import { StyleSheet } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

export const InviteLink = ({ onPress }: { onPress: () => void }) => (
  <Touch height={32} onPress={onPress} style={styles.link}>
    <Icon name="plus-circle" size={22} color={Colors.active} />
    <Text look="strong" tone={Colors.active} style={styles.words}>
      Invite Partner
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { lineHeight: 32 },
});

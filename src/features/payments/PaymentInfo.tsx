import { StyleSheet, View } from 'react-native';

import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';

export const PaymentInfo = ({ message }: { message: string }) => (
  <View style={styles.box}>
    <Icon name="warning-circle" size={20} color={Colors.active} />
    <Text look="note" style={styles.message}>
      {message}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.active,
    borderRadius: radius.card,
  },
  message: { flex: 1 },
});

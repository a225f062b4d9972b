/*
 * Fills the spare height of its container with one centred message; a general wording stands in
 * when the caller gives none.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { Colors, Fonts } from './theme';

export const EmptyList = ({ message = 'No data found' }: { message?: string }) => (
  <View style={styles.place}>
    <Text look="strong" tone={Colors.active} center style={styles.message}>
      {message}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  message: { fontFamily: Fonts.semiBold },
});

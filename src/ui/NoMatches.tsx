import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, space } from './theme';

export function NoMatches({ reason = 'No Matches Found' }: { reason?: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.place}>
      <Picture art="empty" width="100%" height={width * 0.6} fit="contain" />
      <Text look="strong" tone={Colors.active} center>
        {reason}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, justifyContent: 'center', gap: space.l, paddingVertical: 20 },
});

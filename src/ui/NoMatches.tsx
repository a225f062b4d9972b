import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Picture } from './Picture';

export function NoMatches() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.place}>
      <Picture art="empty" width="100%" height={width * 0.6} fit="contain" label="No matches" />
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, justifyContent: 'center', paddingVertical: 20 } });

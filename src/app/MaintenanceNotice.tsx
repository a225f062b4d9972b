import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '../store/store';
import { Icon } from '../ui/Icon';
import { Overlay } from '../ui/layers/Overlay';
import { Text } from '../ui/Text';
import { Colors, space } from '../ui/theme';

const promise = "We're making some improvements to enhance your experience. Please check back soon!";

// Shows while the services don't answer although the network is there. Closed, it stays away until they fail anew.
export function MaintenanceNotice() {
  const isServerDown = useStore(state => state.UserInfo.isServerDown);
  const [isClosed, setClosed] = useState(false);
  if (!isServerDown && isClosed) setClosed(false);
  if (!isServerDown || isClosed) return null;
  return (
    <Overlay label="Maintenance" onClose={() => setClosed(true)}>
      <View style={styles.notice}>
        <Icon name="wrench" size={100} color={Colors.light_blueGrey} />
        <Text look="heading" center>
          We’re{'  '}Under Maintenance
        </Text>
        <Text center>{promise}</Text>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.m, paddingHorizontal: 38, paddingVertical: 58 },
});

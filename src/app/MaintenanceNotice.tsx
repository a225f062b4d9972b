import type { QueryFilters } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { quietly } from '../services/client';
import { getAllBanners } from '../services/homeContent';
import { loadMissingConfiguration } from '../shell/configuration';
import { answers } from '../store/answers';
import { store, useStore } from '../store/store';
import { afterDrawing } from '../ui/afterDrawing';
import { Icon } from '../ui/Icon';
import { Overlay } from '../ui/layers/Overlay';
import { Text } from '../ui/Text';
import { Colors, space } from '../ui/theme';

const promise = "We're making some improvements to enhance your experience. Please check back soon!";

const pause = 10_000;

// Shows while the services don't answer although the network is there. Closed, it stays away until they fail anew.
export function MaintenanceNotice() {
  const isServerDown = useStore(state => state.UserInfo.isServerDown);
  const [isClosed, setClosed] = useState(false);
  if (!isServerDown && isClosed) setClosed(false);

  const isShown = isServerDown && !isClosed;
  useEffect(() => {
    if (!isShown) return;
    // It may have been one lost answer. The page that misses it is told a moment after this notice.
    void afterDrawing().then(lookAgain);
    const looking = setInterval(lookAgain, pause);
    return () => clearInterval(looking);
  }, [isShown]);

  if (!isShown) return null;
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

// Any answer ends the notice. What the page misses is asked for first: if that alone gets none, something small does.
async function lookAgain() {
  void loadMissingConfiguration();
  const missed: QueryFilters = { type: 'active', predicate: ({ state }) => state.status === 'error' };
  await quietly(() => answers.refetchQueries(missed, { cancelRefetch: false }));
  if (store.getState().UserInfo.isServerDown) void getAllBanners();
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.m, paddingHorizontal: 38, paddingVertical: 58 },
});

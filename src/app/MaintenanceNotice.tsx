import type { QueryFilters } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isOnline } from '../platform/network';
import { hasAnsweredSince, quietly } from '../services/client';
import { getAllBanners } from '../services/homeContent';
import { loadMissingConfiguration } from '../shell/configuration';
import { briefly } from '../shell/lookBriefly';
import { answers } from '../store/answers';
import { useStore } from '../store/store';
import { afterDrawing } from '../ui/afterDrawing';
import { Icon } from '../ui/Icon';
import { Overlay } from '../ui/layers/Overlay';
import { Text } from '../ui/Text';
import { Colors, space } from '../ui/theme';

const promise = "We're making some improvements to enhance your experience. Please check back soon!";

const patience = 5000;
const pause = 10_000;

// A request had no answer although the network is there: it may be the only one.
export const MaintenanceNotice = () => useStore(state => state.UserInfo.isServerDown) && <Silence />;

// Closed, the notice stays away until the services fail anew.
function Silence() {
  const [isShown, setShown] = useState<boolean>(); // not decided while they may still answer

  useEffect(() => {
    if (isShown === false) return;
    let since = Date.now();

    // Perhaps nobody has asked since.
    async function decide() {
      if (await briefly(getAllBanners())) lookAgain();
      else if (hasAnsweredSince(since)) since = Date.now();
      else if (await isOnline()) setShown(true);
    }

    void afterDrawing().then(lookAgain); // the page that misses an answer is told a moment later
    const waiting = isShown ? setInterval(lookAgain, pause) : setInterval(decide, patience);
    return () => clearInterval(waiting);
  }, [isShown]);

  if (!isShown) return null;
  return (
    <Overlay label="Maintenance" onClose={() => setShown(false)}>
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

// Any answer ends the notice: something small is asked for beside what the page misses, which may wait long for its own.
function lookAgain() {
  const missed: QueryFilters = { type: 'active', predicate: ({ state }) => state.status === 'error' };
  void quietly(() => answers.refetchQueries(missed, { cancelRefetch: false }));
  void getAllBanners();
  void loadMissingConfiguration();
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.m, paddingHorizontal: 38, paddingVertical: 58 },
});

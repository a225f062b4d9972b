import { StyleSheet, View } from 'react-native';

import type { Loading } from '../../../shell/load';
import { FailedCard } from '../../../ui/FailedCard';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { edge, space } from '../../../ui/theme';

export const DrawOutline = () => (
  <View style={styles.place}>
    <Outlines count={4}>
      <Outline height={76} round={8} />
    </Outlines>
  </View>
);

export const DrawFailed = ({ name, of }: { name: string; of: Loading<unknown> }) => (
  <View style={styles.place}>
    <FailedCard title={`${name} did not load`} reason={of.failure?.message ?? ''} onRetry={of.refresh} />
  </View>
);

const styles = StyleSheet.create({ place: { paddingHorizontal: edge, paddingTop: space.s } });

import { StyleSheet, View } from 'react-native';

import { Card } from '../../../ui/Card';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { space } from '../../../ui/theme';

export const EventOutlines = () => (
  <Outlines>
    <Card flush>
      <Outline height={170} round={0} />
      <View style={styles.lines}>
        <Outline width="55%" height={14} />
        <Outline width="45%" />
        <Outline width="35%" />
        <Outline width="35%" />
      </View>
    </Card>
  </Outlines>
);

const styles = StyleSheet.create({ lines: { gap: space.m, padding: space.m } });

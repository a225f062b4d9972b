/*
 * Stands in for a profile's head while it loads: blocks of set heights and the real Bio take the
 * room beforehand, so that what lies below moves little when the content arrives.
 */
import { StyleSheet, View } from 'react-native';

import { Outline } from '../../../ui/Outline';
import { height, radius, space } from '../../../ui/theme';
import { Bio } from './Bio';

// As high as picture, bio, counters and buttons will be.
export const HeadOutline = ({ bio = '', hasButtons }: { bio?: string; hasButtons: boolean }) => (
  <View role="progressbar" aria-label="Loading" style={styles.head}>
    <View style={styles.person}>
      <Outline width={96} height={96} />
      <View style={styles.lines}>
        <Outline width="70%" height={18} />
        <Outline width="35%" />
      </View>
    </View>
    <Bio text={bio} />
    <Outline height={44} round={radius.button} />
    {hasButtons && <Outline height={height.button} round={radius.button} />}
  </View>
);

/**
 * The row with the picture is at least 108 high: 96 for the block and 6 of padding above and
 * below.
 */
const styles = StyleSheet.create({
  head: { gap: space.l },
  person: { flexDirection: 'row', alignItems: 'center', gap: 18, padding: 6 },
  lines: { flex: 1, gap: space.m },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagePart } from '../../ui/PagePart';
import { edge, space } from '../../ui/theme';

// Keeps sections 24 apart. A title brings half of that itself.
export const Block = ({ untitled, children }: { untitled?: boolean; children: ReactNode }) =>
  untitled ? (
    <View style={styles.untitled}>{children}</View>
  ) : (
    <PagePart height={260} style={styles.titled}>
      {children}
    </PagePart>
  );

const styles = StyleSheet.create({
  untitled: { marginTop: space.xl, paddingHorizontal: edge },
  titled: { marginTop: space.m, paddingHorizontal: edge },
});

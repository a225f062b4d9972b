import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EnlargeProfile } from '../../../ui/layers/EnlargeProfile';
import { useLayer } from '../../../ui/layers/useLayer';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { Face } from '../Face';

interface Props {
  name: string;
  picture?: string;
  children: ReactNode; // under the name
}

// Who a page is about. A press shows the picture large.
export function Portrait({ name, picture, children }: Props) {
  const large = useLayer();
  return (
    <>
      <Pressable role="button" onPress={large.open} style={styles.row}>
        <Face name={name} picture={picture} size={100} />
        <View style={styles.words}>
          <Text look="heading" style={styles.name}>
            {name}
          </Text>
          {children}
        </View>
      </Pressable>
      <EnlargeProfile isOpen={large.isOpen} onClose={large.close} name={name} picture={picture} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, paddingBottom: space.s },
  words: { flex: 1, gap: space.xs },
  name: { fontSize: 21, lineHeight: 27 },
});

import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '../IconButton';
import { Photo } from '../Photo';
import { edge, height } from '../theme';
import { Video } from '../Video';
import { Layer } from './Layer';

export interface Medium {
  kind: 'image' | 'video';
  uri: string;
}

interface Props {
  medium?: Medium; // closed without one
  onClose: () => void;
}

// An uploaded picture or video over the whole screen. A video closes it when it ends.
export function MediaViewer({ medium, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const label = medium?.kind === 'video' ? 'Video' : 'Picture';
  return (
    <Layer isOpen={medium !== undefined} onClose={onClose} label={label} mask="#000000E6">
      {presence => (
        <Animated.View
          pointerEvents="box-none"
          style={[styles.fill, { opacity: presence, paddingTop: top, paddingBottom: bottom + height.header }]}
        >
          <View style={styles.head}>
            <IconButton icon="x" label="Close" look="overPicture" onPress={onClose} />
          </View>
          <View style={styles.fill}>
            {medium?.kind === 'video' && <Video address={medium.uri} isPlayer onEnd={onClose} />}
            {medium?.kind === 'image' && (
              <Photo source={medium.uri} fit="contain" label={label} style={styles.fill} />
            )}
          </View>
        </Animated.View>
      )}
    </Layer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { height: height.header, alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: edge },
});

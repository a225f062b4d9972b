/*
 * Shows the picked picture or video in a panel above the text field, with the state of its
 * sending. It decides nothing itself: the composer passes in the medium and both flags, and
 * closing is reported back. Sending covers the panel, while a failure adds a line under the medium
 * and leaves it visible.
 */
import { StyleSheet, View } from 'react-native';

import { IconButton } from '../../../ui/IconButton';
import type { Medium } from '../../../ui/layers/MediaViewer';
import { Photo } from '../../../ui/Photo';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, edge, space } from '../../../ui/theme';
import { VideoStill } from '../../../ui/VideoStill';

interface Props {
  medium: Medium;
  /**
   * The composer derives it from the same unsent message as `hasFailed`, so the two are not true
   * together.
   */
  isSending: boolean;
  hasFailed?: boolean;
  onClose: () => void;
}

// The picked picture or video, over the composer until it is sent.
export const Preview = ({ medium, isSending, hasFailed, onClose }: Props) => (
  <View style={styles.panel}>
    <View style={styles.medium}>
      {medium.kind === 'video' ? (
        <VideoStill address={medium.uri} />
      ) : (
        <Photo source={medium.uri} fit="contain" label="Picture to send" style={StyleSheet.absoluteFill} />
      )}
    </View>
    {isSending && (
      <View role="status" style={styles.sending}>
        <Spinner size={36} />
        <Text look="strong">Sending...</Text>
      </View>
    )}
    {hasFailed && (
      <Text role="alert" tone={Colors.toastError} center style={styles.failed}>
        Not sent. Press Send to try again.
      </Text>
    )}
    <View style={styles.close}>
      <IconButton icon="x" label="Close preview" look="overPicture" onPress={onClose} />
    </View>
  </View>
);

/**
 * Next to a sibling of flex 1, such as the message list, 1.5 takes three fifths: 300 of 500 shared
 * points. `sending` covers the whole panel, but the close button comes later in the tree and so
 * lies above it and can still be pressed.
 */
const styles = StyleSheet.create({
  panel: { flex: 1.5, paddingTop: space.m, backgroundColor: Colors.composer },
  medium: { flex: 1 },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    backgroundColor: Colors.mask,
  },
  failed: { paddingTop: space.s },
  close: { position: 'absolute', top: space.m, left: edge },
});

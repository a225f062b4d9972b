import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Story } from '../../../services/feed';
import { Photo } from '../../../ui/Photo';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Video } from '../../../ui/Video';

interface Props {
  story: Story;
  isPaused: boolean;
  onSettled: (isShown: boolean) => void; // otherwise it never will
}

export function StoryMedium({ story: { media, mediaType }, isPaused, onSettled }: Props) {
  const [state, setState] = useState<'loading' | 'shown' | 'lost'>('loading');
  const settle = (as: typeof state) => () => {
    setState(as);
    onSettled(as === 'shown');
  };
  const outcomes = { onShown: settle('shown'), onLost: settle('lost') };
  return (
    <View style={styles.place}>
      {state === 'loading' && <Spinner size={36} />}
      {state === 'lost' && <Text tone="second">This story did not load</Text>}
      {mediaType === 'image' ? (
        <Photo source={media} fit="contain" style={StyleSheet.absoluteFill} {...outcomes} />
      ) : (
        <Video address={media} fit="cover" isPlaying={!isPaused} {...outcomes} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

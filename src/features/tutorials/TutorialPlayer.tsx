/*
 * Shows one video in a frame with buttons to the one before and after it. Only the id of the shown
 * tutorial is state; its position and address are worked out from the list at each drawing, so
 * they follow a list that loads later.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Tutorial } from '../../services/homeContent';
import { videoPlayer } from '../../services/settings';
import { tell } from '../../shell/ask';
import { goTo } from '../../shell/navigate';
import { IconButton } from '../../ui/IconButton';
import { space } from '../../ui/theme';
import { VideoFrame } from '../../ui/VideoFrame';

interface Props {
  selected?: Tutorial;
  tutorials: Tutorial[]; // to step through
}

// Plays a video, and the ones beside it in a list.
export function TutorialPlayer({ selected, tutorials }: Props) {
  // Read at the first drawing only. Who may pass another `selected` later gives the player a key
  // by its id, or the old video would stay.
  const [shown, setShown] = useState(selected?._id);
  const position = shown ? tutorials.findIndex(({ _id }) => _id === shown) : 0;
  // While the list is still loading the position is -1 and finds no entry, so the chosen
  // tutorial's own address is played.
  const video = tutorials[position]?.youtube_url || selected?.youtube_url;
  const count = tutorials.length;
  const step = (by: 1 | -1) => setShown(tutorials[(position + by + count) % count]?._id);

  return (
    <View style={styles.player}>
      <View style={styles.video}>
        {video && (
          <VideoFrame
            key={video}
            address={videoPlayer + encodeURIComponent(video)}
            onLink={address => goTo({ address })}
            onEnd={() => tell('video has finished playing!')}
          />
        )}
      </View>
      <View style={styles.steps}>
        <IconButton icon="arrow-left" label="Previous" disabled={position === 0} onPress={() => step(-1)} />
        <IconButton
          icon="arrow-right"
          label="Next"
          disabled={position === count - 1}
          onPress={() => step(1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { gap: space.l },
  video: { height: 250 },
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
});

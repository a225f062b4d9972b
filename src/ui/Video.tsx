import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoProps {
  address: string;
  isPlayer?: boolean; // it starts by itself and has controls; otherwise it stands still at its first picture
  isPlaying?: boolean; // of one without controls
  fit?: 'contain' | 'cover';
  onShown?: () => void;
  onLost?: () => void;
  onEnd?: () => void;
}

// An uploaded video. It fills the place that it lies in.
export function Video({
  address,
  isPlayer = false,
  isPlaying,
  fit = 'contain',
  onShown,
  onLost,
  onEnd,
}: VideoProps) {
  const player = useVideoPlayer(address, made => {
    if (isPlayer) made.play();
    else if (isPlaying === undefined) made.bufferOptions = { preferredForwardBufferDuration: 1 };
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => status === 'error' && onLost?.());
  useEffect(() => {
    if (isPlaying) player.play();
    else if (isPlaying === false) player.pause();
  }, [player, isPlaying]);
  return (
    <VideoView
      player={player}
      onFirstFrameRender={onShown}
      contentFit={fit}
      nativeControls={isPlayer}
      fullscreenOptions={{ enable: false }}
      surfaceType="textureView" // Android's other kind knows no round corners and no fading
      pointerEvents={isPlayer ? 'auto' : 'none'}
      style={StyleSheet.absoluteFill}
    />
  );
}

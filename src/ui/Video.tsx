import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

export interface VideoProps {
  address: string;
  isPlayer?: boolean; // it starts by itself and has controls; otherwise it stands still at its first picture
  fit?: 'contain' | 'cover';
  onEnd?: () => void;
}

// An uploaded video. It fills the place that it lies in.
export function Video({ address, isPlayer = false, fit = 'contain', onEnd }: VideoProps) {
  const player = useVideoPlayer(address, made => isPlayer && made.play());
  useEventListener(player, 'playToEnd', () => onEnd?.());
  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={isPlayer}
      fullscreenOptions={{ enable: false }}
      surfaceType="textureView" // Android's other kind knows no round corners and no fading
      pointerEvents={isPlayer ? 'auto' : 'none'}
      style={StyleSheet.absoluteFill}
    />
  );
}

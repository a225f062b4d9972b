/*
 * Plays a video in a browser's own element, which covers the place that it lies in. A player
 * starts by itself and has controls; otherwise isPlaying starts and stops it.
 */
import { useEffect, useRef } from 'react';

import type { VideoProps } from './Video';

const filling = { position: 'absolute', width: '100%', height: '100%' } as const;

// A browser may refuse to start a video with its sound.
const start = (video: HTMLVideoElement) =>
  video.play().catch(({ name }: Error) => {
    // Only a refusal to start is tried once more, muted. A second refusal is dropped, and the
    // video stands still.
    if (name !== 'NotAllowedError') return;
    video.muted = true;
    video.play().catch(() => {});
  });

export function Video({
  address,
  isPlayer = false,
  isPlaying,
  fit = 'contain',
  onShown,
  onLost,
  onEnd,
}: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // An undefined isPlaying matches neither branch, which leaves a player to autoPlay and its
    // controls.
    if (isPlaying && video.current) void start(video.current);
    else if (isPlaying === false) video.current?.pause();
  }, [isPlaying]);
  return (
    <video
      ref={video}
      onLoadedData={onShown}
      onError={onLost}
      src={isPlayer ? address : `${address}#t=0.1`} // Safari draws no picture of the very start
      autoPlay={isPlayer}
      controls={isPlayer}
      playsInline
      preload="metadata"
      aria-hidden={!isPlayer}
      onEnded={onEnd}
      style={{ ...filling, objectFit: fit, pointerEvents: isPlayer ? 'auto' : 'none' }}
    />
  );
}

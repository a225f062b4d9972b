import type { VideoProps } from './Video';

const filling = { position: 'absolute', width: '100%', height: '100%' } as const;

export const Video = ({ address, isPlayer = false, fit = 'contain', onEnd }: VideoProps) => (
  <video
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

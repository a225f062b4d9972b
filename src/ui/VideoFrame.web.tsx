/*
 * Embeds a video site's player in an iframe and reports when its video has ended. Once loaded, the
 * frame is sent the listening message, and its answers arrive at this window's listener.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import type { VideoFrameProps } from './VideoFrame';
import { hasEnded, listening } from './videoMessages';

export function VideoFrame({ address, onEnd }: VideoFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    // Other frames and scripts can post to this window too, so the sender is compared first.
    if (source === frame.current?.contentWindow && hasEnded(data)) onEnd();
  });

  useEffect(() => {
    const listener = (message: MessageEvent) => hear(message);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <iframe
      ref={frame}
      title="Video"
      src={address}
      allow="fullscreen; encrypted-media; picture-in-picture"
      onLoad={() => frame.current?.contentWindow?.postMessage(listening, '*')}
      style={{ flex: 1, border: 0 }}
    />
  );
}

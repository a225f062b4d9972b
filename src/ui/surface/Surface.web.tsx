/*
 * Lets the browser scroll the drawing in a div, and adds zooming and mouse dragging through
 * listeners of its own. These report the seen band to see, which has children draw what is near.
 * The scale lives in the frame's --scale variable, not in React's state.
 */
import { useContext, useEffect, useRef, type CSSProperties, type UIEvent } from 'react';

import { wantsStillness } from '../motion';
import { ScreenScroll } from '../Screen';
import { addMouseDragging, addZooming } from './grips';
import { revealMargin, useNear, type SurfaceProps } from './sight';

export function Surface({ label, width, height, reveal, children }: SurfaceProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [near, see] = useNear();
  const tellScreen = useContext(ScreenScroll);

  useEffect(() => {
    if (!frame.current) return;
    // One abort takes away the listeners of both calls.
    const grips = new AbortController();
    addZooming(frame.current, grips.signal, see);
    addMouseDragging(frame.current, grips.signal);
    return () => grips.abort();
  }, [see]);

  function onScroll({ currentTarget: { scrollLeft: x, scrollTop: y } }: UIEvent) {
    // The screen expects a native scroll event, so one is imitated with the offset alone.
    tellScreen({ nativeEvent: { contentOffset: { x, y } } } as Parameters<typeof tellScreen>[0]);
  }

  return (
    <div ref={frame} role="region" aria-label={label} tabIndex={0} style={scrolling} onScroll={onScroll}>
      <div style={{ position: 'relative', width, height, zoom: 'var(--scale, 1)' }}>
        {reveal && (
          <div
            key={`${reveal.left} ${reveal.top}`}
            ref={show}
            style={{ position: 'absolute', scrollMargin: revealMargin, ...reveal }}
          />
        )}
        {children(near)}
      </div>
    </div>
  );
}

/**
 * Runs when the marker is mounted. Its key holds left and top, so a moved area mounts a new one,
 * while this constant function isn't called again by other renders.
 */
const show = (area: HTMLElement | null) =>
  area?.scrollIntoView({
    block: 'nearest',
    inline: 'nearest',
    behavior: wantsStillness() ? 'auto' : 'smooth',
  });

const scrolling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'auto',
  overscrollBehaviorX: 'contain',
  outlineOffset: -2,
  touchAction: 'pan-x pan-y',
  userSelect: 'none',
  WebkitUserSelect: 'none', // Safari's
};

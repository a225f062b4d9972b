import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { afterDrawing } from './afterDrawing';
import { drawnWhenNear } from './drawnWhenNear';
import { useScreenFocus } from './layers/navigation';
import type { Props } from './PagePart';

// A browser counts much as near the window. A part that was out of sight comes back a drawing after its page.
export function PagePart({ height, style, children }: Props) {
  const view = useRef<View>(null);
  const isSeen = useRef(true);
  const isInUse = useScreenFocus();

  useEffect(() => {
    const part = view.current as unknown as HTMLElement;
    const watch = new IntersectionObserver(changes => {
      if (part.checkVisibility?.()) isSeen.current = changes.at(-1)?.isIntersecting ?? true;
    });
    watch.observe(part);
    return () => watch.disconnect();
  }, []);

  useEffect(() => {
    const { style } = view.current as unknown as HTMLElement;
    if (isInUse) void afterDrawing().then(() => style.setProperty('content-visibility', 'auto'));
    else if (!isSeen.current) style.setProperty('content-visibility', 'hidden');
  }, [isInUse]);

  return (
    <View ref={view} style={[style, drawnWhenNear(height)]}>
      {children}
    </View>
  );
}

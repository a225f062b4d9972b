import { useContext, useRef, type RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { Scroller } from './IntoView';
import { ScreenScroll } from './Screen';
import { useRefresh } from './useRefresh';

interface Props extends ScrollViewProps {
  onRefresh?: () => Promise<unknown>; // pulled down at its top
  ref?: RefObject<ScrollView | null>;
}

// In a Screen with scroll={false}: content that scrolls as a whole, beside or under something that doesn't.
export function Scrolling({ onRefresh, ref, children, ...others }: Props) {
  const own = useRef<ScrollView>(null);
  const scroller = ref ?? own;
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={useContext(ScreenScroll)}
      refreshControl={useRefresh(onRefresh)}
      {...others}
    >
      <Scroller value={scroller}>{children}</Scroller>
    </ScrollView>
  );
}

import { useContext, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { ScreenScroll } from './Screen';
import { useRefresh } from './useRefresh';

interface Props extends ScrollViewProps {
  onRefresh?: () => Promise<unknown>; // pulled down at its top
  ref?: Ref<ScrollView>;
}

// In a Screen with scroll={false}: content that scrolls as a whole, beside or under something that doesn't.
export function Scrolling({ onRefresh, ...others }: Props) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={useContext(ScreenScroll)}
      refreshControl={useRefresh(onRefresh)}
      {...others}
    />
  );
}

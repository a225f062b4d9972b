import { use, useImperativeHandle, useRef, type Ref } from 'react';
import type { View } from 'react-native';

import { placeIn, Scroller } from './IntoView';

export interface Focusable {
  focus: () => void;
}

// For the ref of a field that is pressed, not typed in. A phone's own focus() does nothing for it, so the screen
// scrolls there too.
export function useFocusable(ref?: Ref<Focusable>) {
  const view = useRef<View>(null);
  const scroller = use(Scroller);
  useImperativeHandle(ref, () => ({
    focus() {
      view.current?.focus();
      placeIn(scroller.current, view.current, ({ top, shown }) =>
        scroller.current?.scrollTo({ y: top - shown / 3, animated: false }),
      );
    },
  }));
  return view;
}

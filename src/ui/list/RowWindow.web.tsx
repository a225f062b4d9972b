import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Virtualizer, type VirtualizerHandle } from 'virtua';

import type { RowWindowProps } from './window';

const end = Symbol('the place of the foot');
// Virtualizer never comes back to a place that it has measured as empty, and turns presses away while it scrolls.
const cell = { display: 'flex', flexDirection: 'column', minHeight: 1, pointerEvents: 'auto' } as const;

// In a browser FlatList holds up the scrolling while it draws ten rows at once: here each comes as it nears the window.
// An inverted list stands in reading order, so that the mouse wheel turns it the right way.
export function RowWindow<Row>({
  rows,
  idOf,
  draw,
  empty,
  foot,
  inverted = false,
  onShown,
  ref,
  contentContainerStyle,
  ...scrolling
}: RowWindowProps<Row>) {
  const scroller = useRef<HTMLElement>(null);
  const list = useRef<VirtualizerHandle>(null);
  const isAtNewest = useRef(true);
  const count = rows.length;
  const { paddingTop = 0, paddingBottom = 0 } = StyleSheet.flatten(contentContainerStyle) ?? {};

  // Older rows come in above those that are being read, which stay where they are.
  const last = rows.at(-1);
  const oldest = last && idOf(last);
  const [drawn, setDrawn] = useState({ count, oldest, areOlder: false });
  if (count !== drawn.count || oldest !== drawn.oldest) {
    setDrawn({ count, oldest, areOlder: oldest !== drawn.oldest });
  }

  // Until it is measured nothing is being read, and Virtualizer would wait for a scroll that a short list never makes.
  const [isMeasured, setMeasured] = useState(false);

  function toNewest() {
    isAtNewest.current = true;
    list.current?.scrollToIndex(count, { align: 'end', offset: Number(paddingBottom) });
  }
  const follow = () => void (inverted && isAtNewest.current && toNewest());
  useLayoutEffect(follow);
  useImperativeHandle(ref, () => ({
    // At once: a smooth way up ends where a row turns out higher than was thought.
    scrollToTop: inverted ? toNewest : () => scroller.current?.scrollTo({ top: 0 }),
    scrollToEnd: toNewest,
  }));

  function tell() {
    if (!list.current || !onShown) return;
    const { findItemIndex, scrollOffset, viewportSize } = list.current;
    const [top, bottom] = [findItemIndex(scrollOffset), findItemIndex(scrollOffset + viewportSize)];
    if (!inverted) onShown(top, bottom);
    else if (isAtNewest.current) onShown(0, bottom - top);
    else onShown(count - bottom, count - top);
  }
  // New rows count as very low until they are drawn: more of them would seem to be on the screen than are.
  const tellOnceDrawn = () => void requestAnimationFrame(() => setTimeout(tell));
  const tellAgain = useEffectEvent(tellOnceDrawn);
  useEffect(() => tellAgain(), [rows]);

  function hasMoved(offset: number) {
    const { scrollSize = 0, viewportSize = 0 } = list.current ?? {};
    isAtNewest.current = scrollSize - offset - viewportSize < 20;
    tell();
  }

  // Virtualizer needs the browser's own scrollTo, which ScrollView covers up.
  function hold(view: ScrollView | null) {
    if (view) Reflect.deleteProperty(view, 'scrollTo');
    scroller.current = view as unknown as HTMLElement | null;
  }

  return (
    <ScrollView
      ref={hold}
      scrollEventThrottle={32}
      contentContainerStyle={[contentContainerStyle, inverted && count > 0 && styles.fromBelow]}
      {...scrolling}
    >
      {count === 0 && empty}
      <Virtualizer<Row | typeof end>
        ref={list}
        data={inverted ? [end, ...rows.toReversed()] : [...rows, end]}
        shift={inverted && isMeasured && drawn.areOlder}
        startMargin={Number(paddingTop)}
        scrollRef={scroller}
        onScroll={hasMoved}
        onResize={() => {
          setMeasured(true);
          follow();
          tellOnceDrawn();
        }}
      >
        {row => (
          <div key={row === end ? 'foot' : idOf(row)} style={cell}>
            {row === end ? foot : draw(row)}
          </div>
        )}
      </Virtualizer>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fromBelow: { justifyContent: 'flex-end' } });

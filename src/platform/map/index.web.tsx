/*
 * Draws a map in the browser from image tiles and lets the user drag, pinch, wheel and click it.
 * MapView measures the room and hands it to Ground, which holds the view: a middle on the world
 * square and a scale in pixels. Pointer and wheel events become points counted from the middle of
 * the map, moved turns them into the next view, and tilesIn and placeOf turn that view back into
 * pixels. Until the user moves the map, the view follows the region it is given.
 */
import { useEffect, useEffectEvent, useRef, useState, type PointerEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '../../ui/IconButton';
import { Colors, space } from '../../ui/theme';
import type { MapProps } from '.';
import { Pin } from './Pin';
import { tileAddress } from './tile';
import { moved, onWorld, tilesIn, type Point, type View as Shown } from './view';

export type { MapMarker, MapProps, MapRegion } from '.';

// A browser has no map of its own: this one is dragged, zoomed and marked like the phone's.
export function MapView({ height, ...map }: MapProps) {
  // A width of 0 would give a scale of 0, which moved divides by, so Ground is drawn only after
  // the first real layout.
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width > 0) setSize(layout); // under another screen it has no size, and keeps its view
      }}
      style={[styles.place, height === undefined ? styles.fill : { height }]}
    >
      {size.width > 0 && <Ground size={size} {...map} />}
    </View>
  );
}

interface GroundProps extends Omit<MapProps, 'height'> {
  size: { width: number; height: number };
}

function Ground({ size, region, markers, position, onMarker, onPress, label }: GroundProps) {
  // The region's width in degrees fills the window: 390 pixels for 0.1 degrees make the whole
  // world 390 * 360 / 0.1 = 1,404,000 pixels wide. Its latitudeDelta plays no part.
  const start: Shown = { ...onWorld(region), scale: (size.width * 360) / region.longitudeDelta };
  const [own, setOwn] = useState<Shown>(); // once the user has moved the map
  const view = own ?? start;
  const ground = useRef<HTMLDivElement>(null);
  // The last point of each pressed pointer, by pointerId. As a ref it changes without drawing
  // anything anew.
  const fingers = useRef(new Map<number, Point>());
  // Pixels travelled since the first finger came down, all fingers together. Above 8, the click
  // that follows counts as the end of a drag.
  const way = useRef(0);
  const isStill = onPress !== undefined;
  const Marker = isStill ? 'div' : 'button'; // no button lies in another one

  function pointOf({ clientX, clientY }: { clientX: number; clientY: number }): Point {
    const { left = 0, top = 0 } = ground.current?.getBoundingClientRect() ?? {};
    return { x: clientX - left - size.width / 2, y: clientY - top - size.height / 2 };
  }

  function touch(event: PointerEvent) {
    if (fingers.current.size === 0) way.current = 0;
    fingers.current.set(event.pointerId, pointOf(event));
  }

  function drag(event: PointerEvent) {
    const before = fingers.current;
    if (isStill || !before.has(event.pointerId)) return;
    // A copy, since the updater below may run later and must still find the old points in before.
    // One event moves one finger, so a pinch is a row of small steps.
    const after = new Map(before).set(event.pointerId, pointOf(event));
    fingers.current = after;
    way.current += Math.abs(event.movementX) + Math.abs(event.movementY);
    setOwn((shown = start) => moved(shown, [...before.values()], [...after.values()]));
  }

  const release = (event: PointerEvent) => void fingers.current.delete(event.pointerId);

  // The same point before and after stays where it is while the scale changes. The plus and minus
  // buttons name none and zoom about the middle.
  const zoom = (factor: number, at: Point = { x: 0, y: 0 }) =>
    setOwn((shown = start) => moved(shown, [at], [at], factor));

  // React listens to the wheel without a say in what the page does with it.
  const turn = useEffectEvent((event: WheelEvent) => {
    if (isStill) return;
    event.preventDefault();
    // A deltaY of -200 doubles the scale, 200 halves it, and 100 gives 2 ** -0.5, about 0.71.
    zoom(2 ** (-event.deltaY / 200), pointOf(event));
  });
  // Only a listener that isn't passive can keep the page from scrolling along. It is added once,
  // and turn still sees the values of the latest render.
  useEffect(() => {
    const place = ground.current;
    place?.addEventListener('wheel', turn, { passive: false });
    return () => place?.removeEventListener('wheel', turn);
  }, []);

  const placeOf = (point: Point) => ({
    left: size.width / 2 + (point.x - view.x) * view.scale,
    top: size.height / 2 + (point.y - view.y) * view.scale,
  });

  return (
    <>
      <div
        ref={ground}
        role={isStill ? 'button' : 'group'}
        tabIndex={isStill ? 0 : undefined}
        aria-label={label}
        onClick={onPress}
        onKeyDown={event => event.key === 'Enter' && onPress?.()}
        // The end of a drag is no press. A key's press counts no clicks.
        onClickCapture={event => event.detail > 0 && way.current > 8 && event.stopPropagation()}
        onPointerDown={touch}
        onPointerMove={drag}
        onPointerUp={release}
        onPointerCancel={release}
        onPointerLeave={release}
        style={{
          position: 'absolute',
          inset: 0,
          touchAction: isStill ? 'auto' : 'none',
          userSelect: 'none',
          WebkitUserSelect: 'none', // Safari's
        }}
      >
        {tilesIn(view, size).map(({ id, left, top, ...tile }) => (
          <img
            key={id}
            alt=""
            draggable={false}
            src={tileAddress(tile)}
            style={{
              position: 'absolute',
              left: Math.floor(size.width / 2 + left),
              top: Math.floor(size.height / 2 + top),
              width: Math.ceil(tile.size) + 1,
              height: Math.ceil(tile.size) + 1,
            }}
          />
        ))}
        {position && <div style={{ ...spot, ...placeOf(onWorld(position)) }} />}
        {markers.map(({ id, title, position: place }) => (
          <Marker
            key={id}
            aria-label={isStill ? undefined : title}
            onClick={() => onMarker?.(id)}
            style={{ ...pin, ...placeOf(onWorld(place)) }}
          >
            <Pin />
          </Marker>
        ))}
      </div>
      {!isStill && (
        <View style={styles.buttons}>
          {position && (
            <IconButton
              icon="navigation-arrow"
              label="My location"
              look="overPicture"
              onPress={() => setOwn({ ...view, ...onWorld(position) })}
            />
          )}
          <IconButton icon="plus" label="Zoom in" look="overPicture" onPress={() => zoom(2)} />
          <IconButton icon="minus" label="Zoom out" look="overPicture" onPress={() => zoom(1 / 2)} />
        </View>
      )}
    </>
  );
}

/**
 * The shift puts the place under the pin's tip: half its width to the left, and up by 93% of its
 * height, about 41 of 44 pixels.
 */
const pin = {
  position: 'absolute',
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  transform: 'translate(-50%, -93%)',
} as const;

const spot = {
  position: 'absolute',
  width: 14,
  height: 14,
  borderRadius: 10,
  border: `3px solid ${Colors.white}`,
  background: Colors.blue,
  transform: 'translate(-50%, -50%)',
} as const;

const styles = StyleSheet.create({
  place: { overflow: 'hidden' },
  fill: { flex: 1 },
  buttons: { position: 'absolute', right: space.l, bottom: space.l, gap: space.m },
});

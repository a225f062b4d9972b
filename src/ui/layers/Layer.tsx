import { memo, useEffect, useId, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { glide } from '../motion';
import { Pressable } from '../Pressable';
import { Colors } from '../theme';
import { openLayers } from './openLayers';
import { Preparing } from './Preparing';
import { Toasts } from './Toasts';
import { useBack } from './useBack';
import { Window } from './Window';

export interface LayerProps {
  isOpen?: boolean;
  onClose?: () => void; // Back, Escape or a press beside it. Without this only the layer's own buttons close it
}

interface Props extends LayerProps {
  label: string; // spoken
  mask?: string; // over the screen behind
  slides?: boolean; // into place: until it is there it takes no press, which would meet whatever passes
  toastsFrom?: number; // how far below the top they start, where a header's height is not enough
  children: (presence: Animated.Value) => ReactNode; // from 0, away, to 1
}

// Ears and keys pass it by. In a browser -1 would still take the focus, which belongs to what the layer holds: React
// Native Web leaves out what is no number.
const outOfReach = { accessible: false, tabIndex: 'none' } as object;

// All that lies over a screen is a look of this.
export function Layer({
  isOpen = true,
  onClose,
  label,
  mask = Colors.mask,
  slides,
  toastsFrom,
  children,
}: Props) {
  const id = useId();
  const [presence] = useState(() => new Animated.Value(0));
  const [isDrawn, setDrawn] = useState(isOpen);
  const [hasArrived, setArrived] = useState(false);
  if (isOpen && !isDrawn) setDrawn(true);
  if (!isOpen && hasArrived) setArrived(false);

  const isCovered = openLayers.useValue().slice(0, -1).includes(id);

  useBack(isOpen, onClose);

  useEffect(() => {
    if (!isDrawn) return;
    glide(presence, isOpen ? 1 : 0, ({ finished }) => {
      if (finished && !isOpen) setDrawn(false);
      if (finished && isOpen) setArrived(true);
    });
    if (!isOpen) return;
    openLayers.set([...openLayers.get(), id]);
    return () => openLayers.set(openLayers.get().filter(open => open !== id));
  }, [presence, isOpen, isDrawn, id]);

  if (!isDrawn) return null;
  return (
    <Window label={label} isCovered={isCovered} onBack={() => onClose?.()}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: mask, opacity: presence }]}>
        {/* What opens by itself would else be put away unseen, by a press meant for the page. */}
        <Pressable {...outOfReach} onPress={() => hasArrived && onClose?.()} style={styles.beside} />
      </Animated.View>
      <AsItWas isOpen={isOpen}>{children(presence)}</AsItWas>
      {(!isOpen || (slides && !hasArrived)) && <View style={StyleSheet.absoluteFill} />}
      <Preparing />
      <Toasts layer={id} from={toastsFrom} />
    </Window>
  );
}

// A layer that leaves shows what it showed last, whatever its owner has forgotten by then, and takes no more presses.
const AsItWas = memo(
  ({ children }: { isOpen: boolean; children: ReactNode }) => children,
  (_before, { isOpen }) => !isOpen,
);
AsItWas.displayName = 'AsItWas';

const styles = StyleSheet.create({ beside: { flex: 1, cursor: 'auto' } });

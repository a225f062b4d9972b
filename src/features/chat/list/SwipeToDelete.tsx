/*
 * Lets a row be dragged left to uncover a delete button, and glides it to rest when the finger is
 * gone. The parent owns whether the row is open; this component holds just the drag and the
 * animated position. A touch is noted at its start, becomes a drag once it is clearly sideways,
 * moves the row directly, and on release reports open or closed through onChange. The effect then
 * glides the row to whatever the parent has decided.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { newFinger } from '../../../ui/finger';
import { Icon } from '../../../ui/Icon';
import { glide } from '../../../ui/motion';
import { Pressable } from '../../../ui/Pressable';
import { Colors, edge } from '../../../ui/theme';

interface Props {
  isOpen: boolean;
  /**
   * Keeps a new swipe from starting, to open or to close; a drag that has already begun goes on.
   */
  isLocked: boolean;
  onChange: (isOpen: boolean) => void;
  onDelete: () => void;
  children: ReactNode;
}

/**
 * Shared by the resting place, the limit of the drag and the red panel, which sits this far
 * outside the right edge. They have to agree, or the open row would show a gap or cut the button.
 */
const width = 65;
const slack = 10; // a finger that moves less is pressing

// A row that gives way to the left, to a delete button. The line under it stays.
export function SwipeToDelete({ isOpen, isLocked, onChange, onDelete, children }: Props) {
  const rest = isOpen ? -width : 0;
  const [place] = useState(() => new Animated.Value(rest));
  const [finger] = useState(newFinger);
  const [isDragged, setDragged] = useState(false);

  // Waits while the finger holds the row, as a glide would pull against it. If the parent leaves
  // isOpen as it was after a release, the end of the drag still brings the row back.
  useEffect(() => {
    if (!isDragged) glide(place, rest);
  }, [place, rest, isDragged]);

  // Counts from the resting place and stays between -65 and 0. An open row moved 20 to the right
  // stands at -45, and a closed one pulled 100 to the left stops at -65.
  const placeAt = (event: GestureResponderEvent) => Math.min(0, Math.max(-width, rest + finger.way(event).x));

  // Asked in the capture phase, so a swipe is taken before the buttons inside the row get it. The
  // way must lead towards the other state and be more than twice as long as it is high: on a
  // closed row, 30 left and 10 down is a swipe (30 > 20), 30 left and 20 down is not (30 < 40).
  function isSwipe(event: GestureResponderEvent) {
    const { x, y } = finger.way(event);
    return !isLocked && (isOpen ? x : -x) > Math.max(slack, 2 * Math.abs(y));
  }

  function letGo(event: GestureResponderEvent) {
    // Past half the width counts as open: -45 is below -32.5 and stays open, -25 closes. A drag
    // that is broken off does not come here, so the row returns to its former state.
    onChange(placeAt(event) < -width / 2);
    setDragged(false);
  }

  return (
    <View
      style={styles.place}
      onStartShouldSetResponderCapture={finger.down}
      onMoveShouldSetResponderCapture={isSwipe}
      onResponderGrant={() => {
        setDragged(true);
        return true; // Android's list would take the finger away
      }}
      onResponderMove={event => place.setValue(placeAt(event))}
      onResponderTerminationRequest={() => false}
      onResponderRelease={letGo}
      onResponderTerminate={() => setDragged(false)}
    >
      <View style={styles.line} />
      <Animated.View style={{ transform: [{ translateX: place }] }}>
        {children}
        {/* A mouse that lets go over the row would click it. */}
        {isDragged && <View style={StyleSheet.absoluteFill} />}
        <View aria-hidden={!isOpen} style={styles.beside}>
          {(isOpen || isDragged) && (
            <Pressable role="button" aria-label="Delete" onPress={onDelete} style={styles.button}>
              <Icon name="trash" />
            </Pressable>
          )}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', touchAction: 'pan-y' } as object,
  line: {
    position: 'absolute',
    left: edge,
    right: 0,
    bottom: 0,
    height: 1,
    marginLeft: 62,
    backgroundColor: Colors.line,
  },
  beside: { position: 'absolute', top: 0, bottom: 0, right: -width, width, backgroundColor: Colors.red },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

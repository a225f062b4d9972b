/*
 * Draws a row of pills of which one is marked as chosen. It keeps no choice of its own: a press
 * only reports the id, and the dot moves once the caller passes that id back as `selectedId`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '../../../ui/Pressable';
import { Colors, height, radius, space } from '../../../ui/theme';

interface Option<Id> {
  /**
   * Also the React key, so it has to be unique within the group; two equal ids would both show the
   * dot.
   */
  id: Id;
  content: ReactNode;
}

interface Props<Id> {
  radioButtons: Option<Id>[];
  selectedId: Id;
  onPress: (id: Id) => void;
}

export const CustomRadioGroup = <Id extends string>({ radioButtons, selectedId, onPress }: Props<Id>) => (
  <View role="radiogroup" style={styles.group}>
    {radioButtons.map(({ id, content }) => (
      <Pressable
        key={id}
        role="radio"
        aria-checked={id === selectedId}
        onPress={() => onPress(id)}
        style={styles.pill}
      >
        <View style={styles.ring}>{id === selectedId && <View style={styles.dot} />}</View>
        <View style={styles.content}>{content}</View>
      </Pressable>
    ))}
  </View>
);

/**
 * Each radius is half its width, which makes circles. Inside its border of 1 the ring leaves 18,
 * so the dot of 12 has 3 around it.
 */
const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: space.m },
  pill: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.white,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.active },
  content: { flexShrink: 1 },
});

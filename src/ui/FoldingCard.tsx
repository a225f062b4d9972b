/*
 * Shows a card whose head opens and closes what is below it. Whether it is open is kept here and
 * the caller isn't told of a change.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from './Card';
import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

interface Props {
  title: string;
  tone?: string; // of the title
  /**
   * Read at the first drawing alone: a later change of this prop neither opens nor closes the
   * card.
   */
  startsOpen?: boolean;
  children: ReactNode;
}

export function FoldingCard({ title, tone, startsOpen = false, children }: Props) {
  // Closing takes the children out of the tree instead of hiding them, so state kept inside them
  // is lost and they start afresh when opened. What must outlive that belongs above this card.
  const [isOpen, setOpen] = useState(startsOpen);
  return (
    <Card flush>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Text look="strong" tone={tone}>
          {title}
        </Text>
        <View style={styles.caret}>
          <Icon name={isOpen ? 'caret-up' : 'caret-down'} size={14} />
        </View>
      </Pressable>
      {isOpen && <View style={styles.inside}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: height.touch + space.xs,
    paddingHorizontal: space.m,
  },
  caret: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite1,
  },
  inside: { padding: space.m, paddingTop: space.xs },
});

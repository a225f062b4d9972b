import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../Button';
import { Buttons } from '../Buttons';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Colors, Fonts, radius, space } from '../theme';
import { Layer, type LayerProps } from './Layer';

interface Choice {
  title: string;
  look?: 'primary' | 'danger' | 'outline';
  onPress: () => void;
}

interface Props extends LayerProps {
  title?: string;
  description: string;
  note?: string; // weaker, under it
  buttons: Choice[];
  sideBySide?: boolean;
}

// A question or warning. Going back answers nothing, as its "Cancel" would.
export function Dialog({ isOpen, onClose, title, description, note, buttons, sideBySide }: Props) {
  const choices = buttons.map(({ title: name, look, onPress }) => (
    <Button
      key={name}
      title={name}
      size="tall"
      look={look === 'danger' ? 'delete' : look}
      onPress={onPress}
    />
  ));
  return (
    <Layer isOpen={isOpen} onClose={onClose} label={title ?? description}>
      {presence => (
        <View pointerEvents="box-none" style={styles.place}>
          <Animated.View style={[styles.card, { opacity: presence }]}>
            <View tabIndex={-1} style={styles.words}>
              {title !== undefined && (
                <Text role="heading" center style={styles.title}>
                  {title}
                </Text>
              )}
              <ScrollView>
                <Text center style={styles.description}>
                  {description}
                </Text>
              </ScrollView>
              {note !== undefined && (
                <View style={styles.note}>
                  <Icon name="warning-circle" size={16} color={Colors.blueGrey} />
                  <Text tone="third">{note}</Text>
                </View>
              )}
            </View>
            {sideBySide ? <Buttons>{choices}</Buttons> : choices}
          </Animated.View>
        </View>
      )}
    </Layer>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '90%',
    maxWidth: 420,
    maxHeight: '85%', // a long text scrolls above the buttons
    gap: space.m,
    paddingVertical: space.xl,
    paddingHorizontal: '4.5%',
    borderWidth: 1,
    borderColor: '#1D4361',
    borderRadius: radius.button,
    backgroundColor: Colors.bluebg,
  },
  words: { flexShrink: 1, gap: space.s, marginBottom: space.m, outlineStyle: 'none' } as object,
  title: { fontFamily: Fonts.medium, fontSize: 26, lineHeight: 33 },
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  description: { fontSize: 16, lineHeight: 22 },
});

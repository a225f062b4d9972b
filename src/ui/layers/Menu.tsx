import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon, type IconName } from '../Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { Colors, Fonts, space } from '../theme';
import { Touch } from '../Touch';
import { Layer } from './Layer';
import { useLayer } from './useLayer';

interface Choice {
  title: string;
  note?: string; // under it
  icon?: IconName;
  isChosen?: boolean; // of a menu that holds one value
  onPress: () => void;
}

export interface MenuHandle {
  open: () => void;
}

interface Props {
  label: string; // spoken
  choices: Choice[];
  width?: number;
  size?: number; // of what opens it, as drawn
  ref?: Ref<MenuHandle>; // for a second way to open it
  children: ReactNode; // what opens it
}

const rowHeight = 48;

// Opens under what was pressed, points at it, and closes with a choice.
export function Menu({ label, choices, width = 160, size = 24, ref, children }: Props) {
  const menu = useLayer();
  const trigger = useRef<View>(null);
  const [at, setAt] = useState({ x: 0, y: 0, width: 0, height: 0 });
  const window = useWindowDimensions();

  const holdsValue = choices.some(({ isChosen }) => isChosen !== undefined);
  const middle = at.x + at.width / 2;
  const left = Math.min(Math.max(middle - width / 2, space.s), window.width - width - space.s);
  const under = at.y + at.height + space.m;
  const isAbove = under + choices.length * rowHeight > window.height;
  const place = isAbove ? { bottom: window.height - at.y + space.m } : { top: under };

  function open() {
    trigger.current?.measureInWindow((x, y, itsWidth, itsHeight) =>
      setAt({ x, y, width: itsWidth, height: itsHeight }),
    );
    menu.open();
  }
  useImperativeHandle(ref, () => ({ open }));

  return (
    <>
      <Touch label={label} width={size} height={size} dim={0.5} aria-expanded={menu.isOpen} onPress={open}>
        <View ref={trigger} collapsable={false} style={styles.trigger}>
          {children}
        </View>
      </Touch>
      <Layer isOpen={menu.isOpen} onClose={menu.close} label={label} mask="transparent">
        {presence => (
          <Animated.View style={[styles.menu, place, { left, width, opacity: presence }]}>
            <View
              style={[styles.pointer, isAbove ? styles.below : styles.above, { left: middle - left - 6 }]}
            />
            <View role={holdsValue ? 'radiogroup' : 'menu'} tabIndex={-1} style={styles.choices}>
              {choices.map(({ title, note, icon, isChosen, onPress }, index) => (
                <Pressable
                  key={title}
                  role={holdsValue ? 'radio' : 'menuitem'}
                  aria-checked={isChosen}
                  onPress={() => {
                    menu.close();
                    onPress();
                  }}
                  style={[styles.choice, index > 0 && styles.next, isChosen && styles.chosen]}
                >
                  {icon && <Icon name={icon} size={20} />}
                  <View style={styles.words}>
                    <Text look="strong" lines={1} style={styles.title}>
                      {title}
                    </Text>
                    {note && (
                      <Text look="note" tone="second">
                        {note}
                      </Text>
                    )}
                  </View>
                </Pressable>
              ))}
            </View>
          </Animated.View>
        )}
      </Layer>
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  menu: { position: 'absolute', boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)', borderRadius: 15 },
  pointer: {
    position: 'absolute',
    width: 12,
    height: 12,
    backgroundColor: Colors.bluedark,
    transform: [{ rotate: '45deg' }],
  },
  above: { top: -5 },
  below: { bottom: -5 },
  choices: {
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: Colors.bluedark,
    outlineStyle: 'none',
  } as object,
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: rowHeight,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  next: { borderTopWidth: 1, borderTopColor: Colors.opwhite },
  chosen: { backgroundColor: Colors.opwhite1 },
  words: { flexShrink: 1 },
  title: { fontFamily: Fonts.semiBold },
});

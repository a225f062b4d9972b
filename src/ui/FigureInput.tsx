import { use, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { bringIntoView, Scroller } from './IntoView';
import { Colors } from './theme';

// Android takes a centred single line for one that can slide, and gives it every drag that starts on it: among many
// fields nothing would scroll.
const lettingScroll = { multiline: true, submitBehavior: 'blurAndSubmit' } as const;

// A small box of a table or a score, whose content is replaced by typing.
export function FigureInput({ onFocus, onBlur, style, ...others }: TextInputProps) {
  const [isFocused, setFocused] = useState(false);
  const input = useInSight(isFocused);
  return (
    <TextInput
      ref={input}
      allowFontScaling={false}
      selectTextOnFocus
      selectionColor={Colors.active}
      {...(Platform.OS === 'android' && lettingScroll)}
      {...others}
      onFocus={event => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={event => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[styles.box, style, isFocused && styles.focused]}
    />
  );
}

// These stand in what scrolls sideways, and an iPhone can't be relied on to move the page around that.
function useInSight(isFocused: boolean) {
  const input = useRef<TextInput>(null);
  const scroller = use(Scroller);
  useEffect(() => {
    if (!isFocused || Platform.OS !== 'ios') return;
    const listener = Keyboard.addListener('keyboardDidShow', () =>
      bringIntoView(scroller.current, input.current),
    );
    return () => listener.remove();
  }, [isFocused, scroller]);
  return input;
}

const styles = StyleSheet.create({
  box: {
    padding: 0,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: Colors.background,
    color: Colors.text,
    textAlign: 'center',
    outlineStyle: 'none',
  } as object,
  focused: { borderWidth: 2, borderColor: Colors.active },
});

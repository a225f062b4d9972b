import { useLayoutEffect } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, type ViewProps } from 'react-native';

// Its content ends where the keyboard begins. The app is drawn from edge to edge, so Android makes no room by itself either.
export function AboveKeyboard(props: ViewProps) {
  // Android tells of a keyboard only when it rises: one that stayed from the screen before would cover this one.
  useLayoutEffect(() => {
    if (Platform.OS === 'android' && Keyboard.isVisible()) Keyboard.dismiss();
  }, []);
  return <KeyboardAvoidingView behavior="padding" {...props} />;
}

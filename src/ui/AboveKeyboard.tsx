import { KeyboardAvoidingView, type ViewProps } from 'react-native';

// Its content ends where the keyboard begins. The app is drawn from edge to edge, so Android makes no room by itself either.
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />;

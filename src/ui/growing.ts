import { StyleSheet, type TextInputProps } from 'react-native';

import { clearEdge } from './clearEdge';
import { Colors, Fonts, height, space } from './theme';

export interface GrowingFieldProps {
  label: string; // spoken, and shown while it is empty
  value: string;
  onChange: (value: string) => void;
  onFocus?: () => void;
  onSubmit: () => void;
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    ...clearEdge(11),
    minHeight: height.touch,
    maxHeight: 110,
    paddingHorizontal: space.l,
    borderRadius: height.touch / 2,
    backgroundColor: Colors.opwhite,
    fontFamily: Fonts.regular,
    fontSize: 16,
    lineHeight: 22,
    color: Colors.text,
    outlineStyle: 'none',
  } as object,
});

export const growingLook: TextInputProps = {
  multiline: true,
  allowFontScaling: false,
  placeholderTextColor: Colors.blueGrey,
  selectionColor: Colors.active,
  style: styles.field,
};

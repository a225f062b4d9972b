import { TextInput } from 'react-native';

import { growingLook, type GrowingFieldProps } from './growing';

// A round field that grows with its text, up to a few lines. On a phone its return key begins a new line.
export const GrowingField = ({ label, value, onChange, onFocus }: GrowingFieldProps) => (
  <TextInput
    {...growingLook}
    aria-label={label}
    placeholder={label}
    value={value}
    onChangeText={onChange}
    onFocus={onFocus}
  />
);

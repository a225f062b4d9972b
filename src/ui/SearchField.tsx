import { useRef } from 'react';
import { Platform, type TextInput } from 'react-native';

import { Field } from './Field';
import { Icon } from './Icon';
import { Colors } from './theme';
import { Touch } from './Touch';

interface Props {
  value: string;
  onChange: (value: string) => void;
  label?: string;
  placeholder?: string;
  clearLabel?: string; // spoken
  autoFocus?: boolean;
  onFocus?: () => void;
}

// A browser leaves the letters their size: Safari would zoom in.
const longHint = Platform.select({ web: { textOverflow: 'ellipsis' } as object, default: { fontSize: 12 } });

export function SearchField({
  value,
  onChange,
  label = 'Search',
  placeholder = label,
  clearLabel = 'Clear',
  autoFocus,
  onFocus,
}: Props) {
  const field = useRef<TextInput>(null);

  function clear() {
    onChange('');
    field.current?.focus();
  }

  return (
    <Field
      ref={field}
      label={label}
      isLabelHidden
      value={value}
      onChange={onChange}
      placeholder={placeholder}
      autoFocus={autoFocus}
      onFocus={onFocus}
      style={value === '' && placeholder.length > 40 && longHint}
      autoCorrect={false}
      inputMode="search"
      returnKeyType="search"
      left={<Icon name="magnifying-glass" size={20} color={Colors.blueGrey} />}
      right={
        value !== '' && (
          <Touch label={clearLabel} width={20} height={20} onPress={clear}>
            <Icon name="x" size={20} color={Colors.blueGrey} />
          </Touch>
        )
      }
    />
  );
}

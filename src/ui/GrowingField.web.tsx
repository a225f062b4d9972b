import { useLayoutEffect, useRef } from 'react';
import { TextInput, type TextInputKeyPressEvent } from 'react-native';

import { growingLook, type GrowingFieldProps } from './growing';

// A browser's field keeps its height unless told. With a keyboard of keys, Enter sends and Shift with it begins a new line.
export function GrowingField({ label, value, onChange, onFocus, onSubmit }: GrowingFieldProps) {
  const field = useRef<TextInput>(null);
  useLayoutEffect(() => fit(field.current as unknown as HTMLElement), [value]);

  function press(event: TextInputKeyPressEvent) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing || !matchMedia('(pointer: fine)').matches) return;
    event.preventDefault();
    onSubmit();
  }

  return (
    <TextInput
      {...growingLook}
      ref={field}
      numberOfLines={1}
      aria-label={label}
      placeholder={label}
      value={value}
      onChangeText={onChange}
      onFocus={onFocus}
      onKeyPress={press}
    />
  );
}

function fit(area: HTMLElement) {
  area.style.height = 'auto';
  area.style.height = `${area.scrollHeight + area.offsetHeight - area.clientHeight}px`;
}

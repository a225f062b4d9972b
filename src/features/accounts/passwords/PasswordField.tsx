import { useState } from 'react';

import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';

interface Props {
  label: string;
  placeholder: string;
  value: string;
  onChange: (password: string) => void;
  error?: string;
  maxLength?: number;
}

export function PasswordField(props: Props) {
  const [isShown, setShown] = useState(false);
  return (
    <Field
      {...props}
      secureTextEntry={!isShown}
      autoComplete="off"
      autoCapitalize="none"
      autoCorrect={false}
      right={
        <IconButton
          icon={isShown ? 'eye-slash' : 'eye'}
          label={isShown ? 'Hide password' : 'Show password'}
          onPress={() => setShown(!isShown)}
        />
      }
    />
  );
}

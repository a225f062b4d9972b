import type { ComponentProps } from 'react';

import { Field } from '../../../ui/Field';
import { isIndian, isPincode } from './person';

interface Props extends ComponentProps<typeof Field> {
  country_code?: string;
}

// Six digits in India. Other countries write theirs with letters and blanks too.
export function PincodeField({ country_code, ...field }: Props) {
  if (!isIndian(country_code)) {
    return (
      <Field
        {...field}
        maxLength={12}
        autoComplete="postal-code"
        autoCapitalize="characters"
        autoCorrect={false}
      />
    );
  }
  const isWrong = field.value !== '' && !isPincode(field.value);
  return (
    <Field
      {...field}
      error={isWrong ? 'Please enter a valid 6 digit pincode' : field.error}
      digits
      maxLength={6}
      autoComplete="postal-code"
    />
  );
}

import type { ComponentProps } from 'react';

import type { Tooltip } from '../../../../services/configuration';
import { useTooltips } from '../../../../shell/configuration';
import { Field } from '../../../../ui/Field';
import type { TypedName } from '../checks';
import type { Setup } from '../useSetup';

interface Props extends Omit<ComponentProps<typeof Field>, 'value' | 'onChange'> {
  form: Setup;
  name: TypedName;
  tooltip?: Tooltip;
  keep?: (text: string) => string; // what stays of the typed text
}

// A text field of the tournament's form.
export function Typed({ form: { values, problems, type, hold }, name, tooltip, keep, ...field }: Props) {
  const tips = useTooltips();
  return (
    <Field
      {...field}
      ref={input => hold(name, input)}
      tip={tooltip && tips[tooltip]}
      value={values[name]}
      error={problems[name]}
      onChange={text => type(name, keep ? keep(text) : text)}
    />
  );
}

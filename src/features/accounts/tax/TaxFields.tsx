import { Field } from '../../../ui/Field';
import { Colors } from '../../../ui/theme';
import { taxFields } from './taxDetails';
import type { useTaxDetails } from './useTaxDetails';

type Props = Omit<ReturnType<typeof useTaxDetails>, 'judge'>;

export const TaxFields = ({ details, problems, change, hold }: Props) =>
  taxFields.map(({ key, label, placeholder }) => (
    <Field
      key={key}
      ref={input => hold(key, input)}
      label={label}
      placeholder={placeholder}
      value={details[key]}
      onChange={text => change({ [key]: text })}
      error={problems[key]}
      maxLength={50}
      autoCorrect={false}
      {...(key === 'gst_no' && { autoCapitalize: 'characters' })}
      {...(key === 'ccountry' && { readOnly: true, style: { color: Colors.blueGrey } })}
      {...(key === 'cmail' && { inputMode: 'email', autoCapitalize: 'none' })}
    />
  ));

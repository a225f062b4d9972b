import type { Form } from '../../../shell/form';
import { Field } from '../../../ui/Field';
import { Colors } from '../../../ui/theme';
import { taxFields, type TaxDetails } from './taxDetails';

export const TaxFields = ({ values, problems, change, hold }: Form<TaxDetails>) =>
  taxFields.map(({ key, label, placeholder }) => (
    <Field
      key={key}
      ref={input => hold(key, input)}
      label={label}
      placeholder={placeholder}
      value={values[key]}
      onChange={text => change({ [key]: text })}
      error={problems[key]}
      maxLength={50}
      autoCorrect={false}
      {...(key === 'gst_no' && { autoCapitalize: 'characters' })}
      {...(key === 'ccountry' && { readOnly: true, style: { color: Colors.blueGrey } })}
      {...(key === 'cmail' && { inputMode: 'email', autoCapitalize: 'none' })}
    />
  ));

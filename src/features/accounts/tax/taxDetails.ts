import type { GstBillingDetails } from '../../../services/accounts';
import { isEmail } from '../profile/person';

export type TaxDetails = Required<GstBillingDetails>;
type Key = keyof TaxDetails;

interface Row {
  key: Key;
  label: string;
  placeholder: string;
  missing?: string; // what is said when it is left empty
}

// A company, as a tax invoice names it.
export const taxFields: Row[] = [
  { key: 'gst_no', label: 'GST Number*', placeholder: 'Enter GST number', missing: 'GST number is required' },
  {
    key: 'cname',
    label: 'Company Name*',
    placeholder: 'Enter company name',
    missing: 'Company name is required',
  },
  {
    key: 'caddress',
    label: 'Street Address 1*',
    placeholder: 'Enter street address 1',
    missing: 'Street address 1 is required',
  },
  {
    key: 'caddress2',
    label: 'Street Address 2*',
    placeholder: 'Enter street address 2',
    missing: 'Street address 2 is required',
  },
  { key: 'ccity', label: 'City*', placeholder: 'Enter city', missing: 'City is required' },
  { key: 'cstate', label: 'State*', placeholder: 'Enter state', missing: 'State is required' },
  { key: 'ccountry', label: 'Country*', placeholder: 'Enter country', missing: 'Country is required' },
  { key: 'cmail', label: 'Company Email', placeholder: 'Enter company email' },
];

// Two digits for the state, the company's ten-character tax number, its entry there, 'Z' and a check character.
const isGstNumber = (text: string) => /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[0-9A-Z]$/.test(text);

export const taxDetailsOf = (user?: GstBillingDetails | null) =>
  Object.fromEntries(
    taxFields.map(({ key }) => [key, key === 'ccountry' ? 'India' : (user?.[key] ?? '')]),
  ) as TaxDetails;

export function problemsWith(details: TaxDetails) {
  const problems: Partial<Record<Key, string>> = {};
  for (const { key, missing } of taxFields) {
    const value = details[key];
    if (!value) {
      if (missing) problems[key] = missing;
    } else if (key === 'gst_no' && !isGstNumber(value)) problems[key] = 'Invalid Number';
    else if (key === 'cmail' && !isEmail(value)) problems[key] = 'Invalid email address';
  }
  return problems;
}

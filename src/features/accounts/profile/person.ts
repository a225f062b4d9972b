import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

import { getNamesbyPincode } from '../../../services/lookups';
import { keyOf } from '../../../shell/keys';
import { answers } from '../../../store/answers';

dayjs.extend(customParseFormat);

const birthDateForms = ['DD/MM/YYYY', 'MM-DD-YYYY', 'YYYY-MM-DD', 'DD-MM-YYYY'];

// As 'YYYY-MM-DD', from whichever form it was once saved in.
export function readBirthDate(text?: string | null) {
  const form = birthDateForms.find(form => dayjs(text, form, true).isValid());
  return form && dayjs(text, form).format('YYYY-MM-DD');
}

// Players are at least 18.
export const latestBirthDate = (now = new Date()) => dayjs(now).subtract(18, 'year').format('YYYY-MM-DD');

export const isEmail = (text: string) => /^[\w%+'-]+(\.[\w%+'-]+)*@([a-z\d-]+\.)+[a-z]{2,}$/i.test(text);

export const isIndian = (country_code = '+91') => country_code === '+91';

export const isPincode = (text: string, country_code?: string) =>
  isIndian(country_code) ? /^[1-9]\d{5}$/.test(text) : text.trim() !== '';

// The registration takes a number or nothing. The profile takes any text.
export const pincodeAsNumber = (text: string) => (/^\d+$/.test(text.trim()) ? Number(text) : null);

const nowhere = { city: '', state: '', country: '' };

// Empty outside India, and where the lookup fails.
export async function placeOf(pincode: string, country_code?: string) {
  if (!isIndian(country_code) || !isPincode(pincode)) return nowhere;
  const found = await answers.fetchQuery({
    queryKey: keyOf(getNamesbyPincode, pincode),
    queryFn: () => getNamesbyPincode(pincode),
    staleTime: ({ state }) => (state.data?.ok ? Infinity : 0),
  });
  const [office] = found.ok ? found.data : [];
  return office ? { city: office.district, state: office.state, country: office.country } : nowhere;
}

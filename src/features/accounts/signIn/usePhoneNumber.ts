import { useState } from 'react';

import { india, problemWith, type Country } from './countries';
import type { PhoneNumber } from './phoneNumber';

// A number that is being typed, judged by the rules of the country that is chosen now.
export function usePhoneNumber() {
  const [text, setText] = useState('');
  const [country, setCountry] = useState(india);
  const problem = text === '' ? undefined : problemWith(text, country);
  const value: PhoneNumber = {
    phoneNumber: text,
    country: country === india ? 'India' : 'Other',
    country_code: country.callingCode,
  };
  return { text, setText, country, setCountry, problem, isValid: text !== '' && !problem, value };
}

export interface TypedNumber {
  text: string;
  setText: (text: string) => void;
  country: Country;
  setCountry: (country: Country) => void;
  problem?: string;
}

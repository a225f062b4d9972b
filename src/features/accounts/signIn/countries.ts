import names from 'countries-list/minimal/countries.en.min.json';
import {
  getCountries,
  getCountryCallingCode,
  parsePhoneNumberFromString,
  type CountryCode,
} from 'libphonenumber-js/min';

export interface Country {
  code: CountryCode; // 'IN'
  name: string;
  callingCode: string; // '+91'
}

export const countries: Country[] = getCountries()
  .map(code => ({
    code,
    name: (names as Record<string, string>)[code] ?? code,
    callingCode: `+${getCountryCallingCode(code)}`,
  }))
  .sort((one, other) => one.name.localeCompare(other.name));

export const india = countries.find(({ code }) => code === 'IN')!;

// By name or calling code, as someone looks for their own.
export function findCountries(text: string) {
  const wanted = text.trim().toLowerCase();
  return countries.filter(
    ({ name, callingCode }) =>
      name.toLowerCase().includes(wanted) || callingCode.replace('+', '').startsWith(wanted.replace('+', '')),
  );
}

// A leading zero would send the code to nobody.
export function problemWith(number: string, { code }: Country) {
  if (/\D/.test(number)) return 'Please enter a valid phone number.';
  const read = parsePhoneNumberFromString(number, code);
  return read?.isValid() && read.nationalNumber === number ? undefined : 'Invalid phone number.';
}

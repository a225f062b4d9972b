import { countries, india, problemWith } from './countries';
import { loginTarget, passwordTarget, type PhoneNumber } from './phoneNumber';

const indian: PhoneNumber = { phoneNumber: '9845012345', country: 'India', country_code: '+91' };
const singaporean: PhoneNumber = { phoneNumber: '81234567', country: 'Other', country_code: '+65' };

test('a code goes to the bare number by SMS in India, and to the whole one by WhatsApp elsewhere', () => {
  expect(loginTarget(indian)).toMatchObject({ login_id: '9845012345', channel: 'sms' });
  expect(loginTarget(singaporean)).toMatchObject({ login_id: '+6581234567', channel: 'whatsapp' });
  expect(passwordTarget(singaporean)).toMatchObject({ login_id: '81234567', country_code: '+65' });
});

const singapore = countries.find(({ code }) => code === 'SG')!;

test.each([
  ['9845012345', india, undefined],
  ['9845012345', singapore, 'Invalid phone number.'],
  ['81234567', singapore, undefined],
  ['09845012345', india, 'Invalid phone number.'],
  ['98450 12345', india, 'Please enter a valid phone number.'],
  ['+919845012345', india, 'Please enter a valid phone number.'],
])('%p in %o: %p', (number, country, problem) => expect(problemWith(number, country)).toBe(problem));

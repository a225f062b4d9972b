/*
 * Checks that a phone number loses its prefix only where exactly ten digits remain, and that other
 * text keeps its leading 0.
 */
import { typedDigits } from './typedDigits';

// 0091-098450-12345 sheds 0, 0, 91 and 0 in turn; 9198450123 already has ten digits, so its 91
// stays.
test.each([
  ['919845012345', '9845012345'],
  ['+91 98450 12345', '9845012345'],
  ['0091-098450-12345', '9845012345'],
  ['91984501234', '91984501234'], // its last digit is still to be typed
  ['9198450123', '9198450123'],
  ['91 91984 50123', '9198450123'],
  ['+971 50 123 4567', '971501234567'],
])('the phone number %s is %s', (text, number) => expect(typedDigits(text, 'phone')).toBe(number));

test('what is no phone number keeps its digits', () => expect(typedDigits('09,10,000 9')).toBe('09100009'));

import { numbersOf } from './numbersOf';

test.each<[string, string[][], string[]]>([
  ['with the country', [['+91 98765 43210']], ['9876543210']],
  ['with a hyphen', [['98765-43210']], ['9876543210']],
  ['with a 0 and brackets', [['(080) 4123 4567']], ['8041234567']],
  ['a short one goes whole', [['139']], ['139']],
  ['two of one contact', [['9000000005', '9000000006']], ['9000000005', '9000000006']],
  ['one that two share', [['9000000004'], ['9000000001'], ['+91 90000-00004']], ['9000000004', '9000000001']],
  ['none, and one without digits', [[], ['ask Priya']], []],
])('%s', (_, written, sent) => {
  expect(numbersOf(written.map(numbers => ({ numbers })))).toEqual(sent);
});

import { numbersOf } from './clubNumbers';

it.each([
  [['+91804'], ['+91804']],
  [['+91804', 0, '', null, '0'], ['+91804']],
  [
    [null, 804, '+91 805'],
    ['804', '+91 805'],
  ],
  [undefined, []],
])('%j holds the numbers %j', (mobileno, numbers) => expect(numbersOf({ mobileno })).toEqual(numbers));

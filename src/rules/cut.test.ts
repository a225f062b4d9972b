import { cut } from './cut';

test.each([
  ['Meera Subramanian', 'Meera Subramanian'],
  ['Meera Subramaniyan', 'Meera Subraman...'],
  ['Meera Subrama🎾🎾🎾🎾🎾', 'Meera Subrama🎾...'],
])('the name %s is written %s', (name, written) => expect(cut(name, 17, 14)).toBe(written));

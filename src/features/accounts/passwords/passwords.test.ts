import { canBeCreated, canBeReset } from './passwords';

test.each([
  ['Padel#2024', true, true],
  ['Padel.2024', true, false],
  ['Pad#204', false, false],
  ['Padel#20242024202', false, false],
  ['padel#2024', false, false],
  ['Padel#2024 ', false, false],
  ['Padel\\2024#', false, false],
  ['Padél#2024', false, false],
])('%p can be a password: %p after a reset, %p on creation', (password, afterReset, onCreation) => {
  expect([canBeReset(password), canBeCreated(password)]).toEqual([afterReset, onCreation]);
});

import type { Contact } from '../../../../platform/contacts/records';

// As the services know them: ten digits, without the country or a leading 0. Each once, in the order of the contacts.
export const numbersOf = (contacts: Pick<Contact, 'numbers'>[]) => [
  ...new Set(
    contacts.flatMap(({ numbers }) => numbers.flatMap(number => number.replace(/\D/g, '').slice(-10) || [])),
  ),
];

import { Contact, ContactField, ContactsSortOrder, requestPermissionsAsync } from 'expo-contacts';

import type { AddressBook } from './records';

// Asks for the permission while the phone still does. An iPhone may allow only some contacts: then it gives those.
export async function readContacts(): Promise<AddressBook> {
  if (!(await requestPermissionsAsync()).granted) return 'refused';
  const contacts = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES], {
    sortOrder: ContactsSortOrder.GivenName,
  });
  return contacts.map(({ id, fullName, phones }) => ({
    _id: id,
    name: fullName ?? '',
    numbers: (phones ?? []).flatMap(({ number }) => number || []),
  }));
}

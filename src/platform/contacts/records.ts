export interface Contact {
  _id: string;
  name: string; // may be empty
  numbers: string[]; // as they were written
}

// 'refused' can be changed in the phone's settings.
export type AddressBook = Contact[] | 'refused' | 'unavailable';

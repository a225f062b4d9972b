// The address book of a browser: demo players, with their numbers as people write them.
import type { Contact } from '../../src/platform/contacts/records.ts';

const addressBook: [name: string, ...numbers: string[]][] = [
  ['Aditya Kulkarni', '+91 10000-00008'],
  ['Ananya Iyer', '+91 90000-00002'],
  ['Arjun Rao', '090000 00005', '(080) 4123 4567'],
  ['Kavya Reddy', '9000000004'], // she is reached through Priya
  ['Priya Nair', '+91 90000 00004'],
  ['Rohan Mehta', '90000-00001'],
  ['Suresh Krishnan'],
  ['Venkatanarasimharajuvaripeta Lakshminarayanan Balasubramanian', '+91 98765-43210'],
  ['', '+91 98450 12345'],
];

export const contacts = addressBook.map(([name, ...numbers], at): Contact => ({
  _id: `${at}`,
  name,
  numbers,
}));

import { recorder } from '../recorder';
import type { AddressBook } from './records';

// A page has no address book. The sandbox lends it one.
export async function readContacts(): Promise<AddressBook> {
  if (!recorder) return 'unavailable';
  const response = await fetch(`${recorder}/contacts`);
  if (!response.ok) throw new Error(`The contacts answered ${response.status}`);
  return response.json();
}

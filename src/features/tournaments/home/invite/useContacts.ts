import { useState } from 'react';

import { readContacts } from '../../../../platform/contacts';
import type { Contact } from '../../../../platform/contacts/records';
import { openAppSettings } from '../../../../platform/links';
import { confirm, tell } from '../../../../shell/ask';
import { useIsHere } from '../../../../ui/layers/navigation';
import { useLayer } from '../../../../ui/layers/useLayer';

// The phone's contacts are read anew for each opening of their sheet.
export function useContacts() {
  const [contacts, setContacts] = useState<Contact[]>([]);
  const [isReading, setReading] = useState(false);
  const sheet = useLayer();
  const isHere = useIsHere();

  async function open() {
    setReading(true);
    const read = await readContacts().catch(
      error => void console.warn('The contacts can not be read', error),
    );
    setReading(false);
    if (!isHere()) return;
    if (!read) return tell('Unable to fetch contacts');
    if (read === 'unavailable') return tell('The permission is unavailable', permissionTitle);
    if (read === 'refused') return offerSettings();
    if (read.length === 0)
      return tell('There are no contacts available on your device.', 'No Contacts Available');
    setContacts(read);
    sheet.open();
  }

  return { contacts, isReading, open, isOpen: sheet.isOpen, close: sheet.close };
}

const permissionTitle = 'Vantor App';

async function offerSettings() {
  const description = 'The permission is denied, go to settings to enable it';
  if (await confirm({ title: permissionTitle, description, yes: 'OK', no: 'CANCEL' })) openAppSettings();
}

import { useState } from 'react';

import type { InvitedPartner } from '../../../services/events';
import { noChoices, type Choices } from './choices';

export type Choose = (change: Partial<Choices>) => void;

// `invited` comes back from the invitation form. It is taken once: it can be removed like any other partner.
export function useChoices(byCategory: boolean, invited?: InvitedPartner): [Choices, Choose] {
  const [choices, setChoices] = useState(() => noChoices(byCategory));
  const choose: Choose = change => setChoices(before => ({ ...before, ...change }));

  const [taken, setTaken] = useState<InvitedPartner>();
  if (invited && invited !== taken) {
    setTaken(invited);
    choose({ partner: invited, isSolo: false });
  }
  return [choices, choose];
}

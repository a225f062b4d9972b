import { useEffect, useEffectEvent, useState } from 'react';

import { told } from '../../../rules/told';
import type { User } from '../../../services/accounts';
import type { SocialProfile } from '../../../services/profiles';
import { useUser } from '../../../store/store';
import { changeProfile } from '../../accounts';
import { locateUser } from '../../location';

// A user whose own profile has no city gets the one that the phone is in.
export function useCity(profile: SocialProfile | undefined, isOwn: boolean) {
  const user = useUser();
  const [found, setFound] = useState('');
  const city = told(profile?.metadata?.current_city);
  const isMissing = isOwn && Boolean(profile) && !city;

  const find = useEffectEvent(() => user && findCity(user, setFound));
  useEffect(() => {
    if (isMissing) void find();
  }, [isMissing]);

  return city || found;
}

async function findCity(user: User, found: (city: string) => void) {
  const place = await locateUser();
  if (!place.ok) return;
  const current_city = place.data.name;
  found(current_city);
  await changeProfile(user, { current_city });
}

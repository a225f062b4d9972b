import { useEffect, useState } from 'react';

import { saveProfile, type User } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { goBack } from '../../../shell/navigate';
import { useIsHere } from '../../../ui/layers/navigation';
import { changeUser } from './changeUser';
import { isPincode, placeOf } from './person';

// What the user can change of the own record. It is filled once, and stays as typed until it is saved.
export function useProfileForm(user: User) {
  const [form, setForm] = useState(() => ({
    firstname: user.firstname,
    lastname: user.lastname,
    gender: user.gender,
    age_group: user.age_group,
    pincode: String(user.pincode ?? ''),
    bio: user.bio ?? '',
  }));
  const { pincode, gender, age_group } = form;
  const isHere = useIsHere();

  useEffect(() => void placeOf(pincode, user.country_code), [pincode, user.country_code]);

  const save = useAction(
    async () => {
      const isMoved = pincode !== String(user.pincode ?? '');
      const place = await placeOf(pincode, user.country_code);
      return saveProfile(user._id, {
        ...form,
        ...((isMoved || place.city) && place), // a lookup that fails takes no place away
        username: `${form.firstname} ${form.lastname}`,
        mobileno: user.mobileno,
        email: user.email,
        membership: user.membership,
        is_member: Boolean(user.membership) && user.membership !== 'FREE USER',
        skill_level: user.skill_level ?? JSON.stringify({ label: 'Beginner', value: '1' }),
      });
    },
    {
      done(saved) {
        changeUser(user._id, saved);
        if (isHere()) goBack();
      },
    },
  );

  return {
    form,
    change: (part: Partial<typeof form>) => setForm(before => ({ ...before, ...part })),
    canSave: isPincode(pincode, user.country_code) && gender !== '' && age_group !== null,
    save,
  };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;

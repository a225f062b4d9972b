/*
 * Holds the edits to the user's own profile and saves them. The form keeps its values apart from
 * the changes, and a save passes on only the changes and what follows from them.
 */
import { useEffect } from 'react';

import { nameOf } from '../../../rules/nameOf';
import type { User } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { useForm } from '../../../shell/form';
import { goBack } from '../../../shell/navigate';
import { useIsHere } from '../../../ui/layers/navigation';
import { changeProfile } from './changeProfile';
import { isPincode, placeOf } from './person';

// What the user can change of the own record.
export function useProfileForm(user: User) {
  const { values, changes, change, forget } = useForm({
    start: {
      firstname: user.firstname,
      lastname: user.lastname ?? '',
      gender: user.gender,
      age_group: user.age_group,
      pincode: String(user.pincode ?? ''),
      bio: user.bio ?? '',
    },
    problemsWith: () => ({}),
    mayBeOld: true,
  });
  const { pincode, gender, age_group } = values;
  const isHere = useIsHere();

  // Asks for the place while the user is still typing, so the save can find the answer in the
  // cache. For India `placeOf` returns early until the pincode is complete: typing 560038 asks at
  // the sixth digit. `void` keeps the promise from being returned to React as a cleanup.
  useEffect(() => void placeOf(pincode, user.country_code), [pincode, user.country_code]);

  // A changed pincode brings city, state and country along, blank if none is found, so the old
  // place doesn't stay with the new pincode. `username` is built from all values, so changing one
  // name keeps the other. An emptied first name is '' and still counts as a change, because `??`
  // passes over only null and undefined.
  const save = useAction(
    async () =>
      changeProfile(user, {
        ...changes,
        ...(changes.pincode !== undefined && (await placeOf(pincode, user.country_code))),
        ...((changes.firstname ?? changes.lastname) !== undefined && {
          username: nameOf(values),
        }),
      }),
    {
      done() {
        // The edits are dropped even if the user has moved on; only going back depends on this
        // screen still being the current one.
        forget();
        if (isHere()) goBack();
      },
    },
  );

  return {
    form: values,
    isChanged: Object.keys(changes).length > 0,
    change,
    canSave: isPincode(pincode, user.country_code) && gender !== '' && age_group !== null,
    save,
  };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;

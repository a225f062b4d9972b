import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';

import { appVersion } from '../../../platform/device';
import { launchLink } from '../../../platform/links';
import { registerUser } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { logStep, sendCleverTapEvent } from '../../../shell/analytics';
import { successToast } from '../../../shell/toast';
import { enter } from './enter';
import { isEmail, isPincode, pincodeAsNumber, placeOf } from '../profile/person';
import type { PhoneNumber } from './phoneNumber';

const nobody = {
  firstname: '',
  lastname: '',
  email: '',
  age_group: '', // the birth date
  pincode: '',
  gender: '',
  referralCode: '',
};

// The code in an invitation's link: "https://quillo.example/referral/ROH001".
const referralCodeIn = (link: string | null) =>
  link?.match(/:\/\/.*\breferral\/([^/?#]+)/)?.[1]?.slice(0, 10) ?? '';

// What a new player tells, up to the moment when it becomes an account.
export function useRegistration({ phoneNumber, country_code }: Omit<PhoneNumber, 'country'>) {
  const [person, setPerson] = useState(nobody);
  const { firstname, lastname, email, pincode, gender, referralCode } = person;
  const change = (part: Partial<typeof nobody>) => setPerson(before => ({ ...before, ...part }));

  const isComplete =
    firstname.length >= 3 &&
    lastname !== '' &&
    isEmail(email) &&
    gender !== '' &&
    isPincode(pincode, country_code);

  function changeReferralCode(referralCode: string) {
    change({ referralCode });
    if (referralCode.length !== 6) return;
    sendCleverTapEvent('Referral Code Entered', {
      'Referral Code': referralCode,
      'Phone Number': phoneNumber,
    });
  }

  const opened = useEffectEvent(() => {
    logStep('LANDED_REGISTRATION_PAGE');
    sendCleverTapEvent('Sign Up Screen', { 'Phone Number': phoneNumber });
    launchLink().then(link => changeReferralCode(referralCodeIn(link)));
  });
  useEffect(() => opened(), []);

  // By the time that the form is complete, the place is known.
  useEffect(() => void placeOf(pincode, country_code), [pincode, country_code]);

  const register = useAction(
    async () => {
      const place = await placeOf(pincode, country_code);
      sendCleverTapEvent('Sign Up Continue Button', {
        'Referral Code': referralCode,
        Pincode: pincode,
        'First Name': firstname,
        'Last Name': lastname,
        Email: email,
        'Phone Number': phoneNumber,
        Gender: gender,
        City: place.city,
        State: place.state,
      });
      return registerUser({
        mobileno: Number(phoneNumber),
        email,
        firstname,
        lastname,
        age_group: person.age_group,
        pincode: pincodeAsNumber(pincode),
        gender,
        ...place,
        roles: ['Padelist'],
        is_otp_verified: true,
        country_code,
        referral_code: referralCode,
        app_version: appVersion,
      });
    },
    {
      done(session) {
        enter(session);
        successToast('Signup Successfully. Welcome to Quillo.');
        const { _id: id, firstname, lastname } = session.user;
        logStep('Completed_Registration', {
          value: 1,
          content_type: 'user',
          content_id: id,
          first_name: firstname,
          last_name: lastname,
        });
        logStep('SIGNUP_SUCCESS', { id, firstname, lastname });
      },
    },
  );

  return {
    person,
    change,
    chooseBirthDate: (date: string) => change({ age_group: dayjs(date).format('MM-DD-YYYY') }),
    changeReferralCode,
    isComplete,
    register,
  };
}

/*
 * Draws the editable details of a profile from the values of a profile form. Each edit goes back
 * through `change` as a patch with a single key, so the form's owner holds the state and nothing
 * is kept here. Email and phone come straight from the user's record and are shown read-only.
 */
import dayjs from 'dayjs';

import type { User } from '../../../services/accounts';
import { navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { DateField } from '../../../ui/DateField';
import { Field } from '../../../ui/Field';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Colors } from '../../../ui/theme';
import { GenderChoice } from './GenderChoice';
import { latestBirthDate, readBirthDate } from './person';
import { PincodeField } from './PincodeField';
import type { ProfileForm } from './useProfileForm';

interface Props extends ProfileForm {
  /**
   * Read for what the form doesn't hold: email, phone, country code and whether there is a GST
   * number.
   */
  user: User;
}

/**
 * The birth date lives in `age_group` as text. A saved '15/08/1990' reaches the picker as
 * '1990-08-15', and a picked date is written back as DD/MM/YYYY, the one form with slashes that
 * `readBirthDate` knows. A blank pincode shows its error only once something in the form has
 * changed, so an untouched profile opens without one.
 */
export function ProfileDetails({ user, form, isChanged, change, save }: Props) {
  return (
    <FieldsWait value={save.isRunning}>
      <Buttons>
        <Field label="Firstname" value={form.firstname} onChange={firstname => change({ firstname })} />
        <Field label="Lastname" value={form.lastname} onChange={lastname => change({ lastname })} />
      </Buttons>
      <Fixed label="Email" value={user.email} />
      <Fixed label="Phone" value={String(user.mobileno)} />
      <GenderChoice label="Gender" gender={form.gender} onChange={gender => change({ gender })} />
      <DateField
        label="Age"
        value={readBirthDate(form.age_group)}
        text={form.age_group}
        latest={latestBirthDate()}
        onChange={date => change({ age_group: dayjs(date).format('DD/MM/YYYY') })}
      />
      <PincodeField
        label="Pincode"
        placeholder="Enter Pin Code"
        value={form.pincode}
        error={isChanged && !form.pincode.trim() ? 'Please enter your pincode' : undefined}
        onChange={pincode => change({ pincode })}
        country_code={user.country_code}
      />
      <Field
        label="About"
        placeholder="Enter Bio"
        value={form.bio}
        onChange={bio => change({ bio })}
        maxLength={150}
      />
      <Button
        title={`${user.gst_no ? 'Edit' : 'Add'} GST Details`}
        look="quiet"
        onPress={() => navigateToScreen('GSTDetails')}
      />
    </FieldsWait>
  );
}

/**
 * A missing value becomes an empty text. The `onChange` does nothing, so no edit can reach the
 * form from here.
 */
const Fixed = ({ label, value = '' }: { label: string; value?: string }) => (
  <Field label={label} value={value} onChange={() => {}} readOnly style={{ color: Colors.blueGrey }} />
);

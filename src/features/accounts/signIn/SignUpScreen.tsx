import type { ComponentProps } from 'react';

import { goBack } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { DateField } from '../../../ui/DateField';
import { Field } from '../../../ui/Field';
import { FieldsWait } from '../../../ui/FieldFrame';
import { PageTitle } from '../../../ui/PageTitle';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { GenderChoice } from '../profile/GenderChoice';
import { isEmail, latestBirthDate, readBirthDate } from '../profile/person';
import { PincodeField } from '../profile/PincodeField';
import type { PhoneNumber } from './phoneNumber';
import { StartOver } from './StartOver';
import { useRegistration } from './useRegistration';

type Props = Omit<PhoneNumber, 'country'>;

export default function SignUpScreen(props: Props) {
  return props.phoneNumber ? <Registration {...props} /> : <StartOver at="LoginScreen" />;
}

function Registration(number: Props) {
  const { person, change, chooseBirthDate, changeReferralCode, isComplete, register } =
    useRegistration(number);
  const { firstname, lastname, email, age_group, pincode, gender, referralCode } = person;

  return (
    <Screen
      onBack={goBack}
      foot={
        <Button title="Continue" disabled={!isComplete} busy={register.isRunning} onPress={register.run} />
      }
    >
      <PageTitle>Complete your registrations</PageTitle>
      <Text tone="second">Please enter the following details</Text>
      <FieldsWait value={register.isRunning}>
        <NameField
          label="First Name*"
          placeholder="Enter your first name"
          autoComplete="given-name"
          value={firstname}
          onChange={firstname => change({ firstname })}
        />
        <NameField
          label="Last Name*"
          placeholder="Enter your last name"
          autoComplete="family-name"
          value={lastname}
          onChange={lastname => change({ lastname })}
        />
        <Field
          label="Email*"
          placeholder="Enter your email address"
          value={email}
          onChange={text => change({ email: text.trim() })}
          error={/@.*\.|\..*@/.test(email) && !isEmail(email) ? 'Please enter a valid email id' : undefined}
          maxLength={320}
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
        />
        <DateField
          label="Date of birth"
          placeholder="Enter date of birth"
          value={readBirthDate(age_group)}
          text={age_group}
          latest={latestBirthDate()}
          onChange={chooseBirthDate}
        />
        <Buttons>
          <PincodeField
            label="Pincode*"
            placeholder="Enter pincode"
            value={pincode}
            onChange={text => change({ pincode: text })}
            country_code={number.country_code}
          />
          <GenderChoice label="Gender*" gender={gender} onChange={choice => change({ gender: choice })} />
        </Buttons>
        <Field
          label="Referral Code"
          placeholder="Enter a referral code"
          value={referralCode}
          onChange={changeReferralCode}
          maxLength={10}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </FieldsWait>
    </Screen>
  );
}

const NameField = ({ value, onChange, ...others }: ComponentProps<typeof Field>) => (
  <Field
    {...others}
    value={value}
    onChange={text => onChange(text.replace(/[^A-Za-z]/g, ''))}
    error={value && value.length < 3 ? 'Enter Minimum 3 characters' : undefined}
    maxLength={25}
    autoCapitalize="words"
    autoCorrect={false}
  />
);

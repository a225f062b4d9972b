import { useState } from 'react';

import { resetPassword } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { useIsHere } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { PasswordField } from './PasswordField';
import { canBeReset } from './passwords';
import { passwordTarget } from '../signIn/phoneNumber';
import { StartOver } from '../signIn/StartOver';

interface Props {
  phoneNumber: string;
  country_code: string;
  OTP: string; // the code that was accepted
}

export default function ResetPassword(props: Props) {
  return props.phoneNumber ? <NewPassword {...props} /> : <StartOver at="ForgotPassword" />;
}

function NewPassword({ OTP, ...number }: Props) {
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const isGood = canBeReset(password);
  const isHere = useIsHere();

  const save = useAction(() => resetPassword({ ...passwordTarget(number), otp: OTP, password }), {
    done(message) {
      successToast(message);
      if (isHere()) navigateToScreen('LoginScreen');
    },
  });

  return (
    <Screen title="Reset Password" onBack={goBack}>
      <Text tone="second">Set up a new password for your account</Text>
      <PasswordField
        label="Password (8 chars or more including 1 Special Char, 1 Number, 1 Upper Case,1 Lower Case)"
        placeholder="Enter a Password"
        value={password}
        onChange={setPassword}
        maxLength={16}
        error={password.length >= 8 && !isGood ? 'Password is not meeting required Criteria' : undefined}
      />
      <PasswordField
        label="Re-enter Password"
        placeholder="Re-enter Password"
        value={repeated}
        onChange={setRepeated}
        maxLength={16}
        error={password && repeated && password !== repeated ? "Password Doesn't Match" : undefined}
      />
      <Button
        title="Continue"
        disabled={!isGood || password !== repeated}
        busy={save.isRunning}
        onPress={save.run}
      />
    </Screen>
  );
}

import { verifyOTP } from '../../../services/accounts';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { CodeEntry } from '../signIn/CodeEntry';
import { loginTarget, type PhoneNumber } from '../signIn/phoneNumber';
import { StartOver } from '../signIn/StartOver';

export default function ForgotPasswordOTP(number: PhoneNumber) {
  const { phoneNumber, country_code } = number;
  if (!phoneNumber) return <StartOver at="ForgotPassword" />;
  return (
    <CodeEntry
      number={number}
      check={otp => verifyOTP({ ...loginTarget(number), otp })}
      onAccepted={(_, OTP) => {
        successToast('OTP verified successfully.');
        navigateToScreen('ResetPassword', { phoneNumber, country_code, OTP });
      }}
    />
  );
}

import { verifyOTP } from '../../../services/accounts';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { CodeEntry } from './CodeEntry';
import { loginTarget, type PhoneNumber } from './phoneNumber';

export default function OTPScreen(number: PhoneNumber) {
  const { phoneNumber, country_code } = number;
  return (
    <CodeEntry
      number={number}
      hasSupport
      check={otp => verifyOTP({ ...loginTarget(number), otp })}
      onAccepted={() => {
        successToast('OTP verified successfully.');
        navigateToScreen('SignUpScreen', { phoneNumber, country_code });
      }}
    />
  );
}

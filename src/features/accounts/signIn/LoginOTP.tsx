import { useEffect } from 'react';

import { loginUser } from '../../../services/accounts';
import { logStep, sendCleverTapEvent } from '../../../shell/analytics';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { CodeEntry } from './CodeEntry';
import { enter } from './enter';
import { loginTarget, type PhoneNumber } from './phoneNumber';
import { StartOver } from './StartOver';

export default function LoginOTP(number: PhoneNumber) {
  const { phoneNumber, country_code } = number;
  useEffect(() => void sendCleverTapEvent('OTP Screen Displayed'), []);

  if (!phoneNumber) return <StartOver at="LoginScreen" />;
  return (
    <CodeEntry
      number={number}
      hasSupport
      report={sendCleverTapEvent}
      check={otp => loginUser({ ...loginTarget(number), otp, country_code })}
      onAccepted={session => {
        logStep('OTP_SUCCESS');
        if (!session) return navigateToScreen('SignUpScreen', { phoneNumber, country_code });
        enter(session);
        successToast('Signed in successfully');
      }}
      onRefused={() => {
        sendCleverTapEvent('Wrong OTP Displayed', { 'Phone Number': phoneNumber });
        logStep('OTP_FAIL');
      }}
    />
  );
}

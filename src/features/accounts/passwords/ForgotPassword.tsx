import { forgotPassword } from '../../../services/accounts';
import { publicIPv4 } from '../../../services/lookups';
import { useAction } from '../../../shell/act';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { useIsHere } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { PhoneField } from '../signIn/PhoneField';
import { loginTarget, passwordTarget } from '../signIn/phoneNumber';
import { usePhoneNumber } from '../signIn/usePhoneNumber';

export default function ForgotPassword() {
  const number = usePhoneNumber();
  const isHere = useIsHere();
  const word = number.value.country === 'India' ? 'SMS' : 'WhatsApp';

  const sendCode = useAction(
    async () => {
      const { channel } = loginTarget(number.value);
      return forgotPassword({ ...passwordTarget(number.value), channel, ip: await publicIPv4() });
    },
    { done: () => isHere() && navigateToScreen('ForgotPasswordOTP', number.value) },
  );

  return (
    <Screen title="Forgot Password" onBack={goBack}>
      <Text tone="second">
        Please enter the phone number associated with the account. We will send a code via {word} to reset
        your password.
      </Text>
      <PhoneField {...number} />
      <Button title="Continue" disabled={!number.isValid} busy={sendCode.isRunning} onPress={sendCode.run} />
    </Screen>
  );
}

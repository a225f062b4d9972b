/*
 * Asks for the code that was sent to a phone number and has the caller check it. The typed code
 * sits in `otp`; Continue passes it to `check`, and an accepted one goes on to `onAccepted` with
 * the answer. A countdown holds back the resend link, and a successful resend empties the field
 * and restarts the countdown. Checking and resending keep out of each other's way: Continue is
 * disabled during a resend, and the link gives way to a waiting text while either runs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { resendOTP } from '../../../services/accounts';
import type { ApiResult } from '../../../services/apiResult';
import { publicIPv4 } from '../../../services/lookups';
import { supportEmail } from '../../../services/settings';
import { useAction } from '../../../shell/act';
import { goBack } from '../../../shell/navigate';
import { errorToast, successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Emphasis } from '../../../ui/Emphasis';
import { useIsHere, useScreenFocus } from '../../../ui/layers/navigation';
import { PageTitle } from '../../../ui/PageTitle';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { writeToSupport } from '../../pages';
import { CodeField, codeLength } from './CodeField';
import { channelWord, loginTarget, type PhoneNumber } from './phoneNumber';
import { useCountdown } from './useCountdown';

interface Props<Answer> {
  number: PhoneNumber;
  /**
   * Decides whether the code is right. `Answer` is whatever it yields, so the screen itself knows
   * nothing of its content.
   */
  check: (otp: string) => Promise<ApiResult<Answer>>;
  /**
   * Gets the code along with the answer, because the field here is already being cleared.
   */
  onAccepted: (answer: Answer, otp: string) => void;
  /**
   * Called for any failure of `check`, not just a wrong code, and before the error toast.
   */
  onRefused?: () => void;
  report?: (event: string) => void;
  hasSupport?: boolean;
}

// The code that was just sent to a number. What is typed stays until a code was accepted or a new one is on its way.
export function CodeEntry<Answer>({
  number,
  check,
  onAccepted,
  onRefused,
  report,
  hasSupport,
}: Props<Answer>) {
  const { phoneNumber, country, country_code } = number;
  const [otp, setOtp] = useState('');
  // The link shows once the seconds are down to 0. A failed resend doesn't restart the wait, so
  // the link comes back at once.
  const wait = useCountdown(30);
  const isInUse = useScreenFocus();
  // A function, to be asked when an answer arrives. `isInUse` is a value of the current render and
  // only steers the focus of the field.
  const isHere = useIsHere();

  const confirm = useAction(check, {
    done(answer) {
      // The state changes with the next render, so `otp` below still holds the code that was
      // typed.
      setOtp('');
      if (isHere()) onAccepted(answer, otp); // whoever has gone back wants another number
    },
    // The field isn't cleared here, so a mistyped digit can be corrected.
    failed({ message }) {
      onRefused?.();
      errorToast(message);
    },
  });

  // The public address is awaited before the request goes out, so a slow lookup delays the new
  // code.
  const resend = useAction(async () => resendOTP({ ...loginTarget(number), ip: await publicIPv4() }), {
    done(message) {
      successToast(message);
      setOtp('');
      wait.restart();
    },
  });

  function type(code: string) {
    // Reported when the code becomes complete; nothing is sent for checking until Continue is
    // pressed. `CodeField` drops what isn't a digit and cuts at six, so a pasted '123 4567'
    // arrives as '123456' and is reported. Deleting the last digit and typing it again reports
    // once more.
    if (code.length === codeLength) report?.('OTP Clicked');
    setOtp(code);
  }

  return (
    <Screen onBack={goBack}>
      <PageTitle style={styles.title}>Enter Code</PageTitle>
      <Text tone="second" style={styles.words}>
        Please enter the code we just sent to <Emphasis>{`${country_code}\u00A0${phoneNumber}`}</Emphasis> via{' '}
        {channelWord(country)} to proceed
      </Text>
      <CodeField code={otp} onChange={type} isReady={isInUse && !confirm.isRunning} />
      {wait.seconds > 0 ? (
        <Text tone="second" style={styles.wait}>
          Resend will be available in <Emphasis weight="semiBold">{wait.seconds}</Emphasis> Sec
        </Text>
      ) : (
        <Text tone="second" style={styles.wait}>
          Didn&apos;t receive Code?{' '}
          {resend.isRunning || confirm.isRunning ? (
            'Please wait …'
          ) : (
            <Emphasis
              onPress={() => {
                report?.('Resend OTP Clicked');
                resend.run();
              }}
            >
              Resend Code
            </Emphasis>
          )}
        </Text>
      )}
      <View style={styles.button}>
        <Button
          title="Continue"
          disabled={otp.length < codeLength || resend.isRunning}
          busy={confirm.isRunning}
          onPress={() => {
            report?.('Continue OTP  Clicked');
            confirm.run(otp);
          }}
        />
      </View>
      {hasSupport && (
        <Text tone="second" center style={styles.support}>
          Having trouble?{'\n'}
          <Emphasis onPress={writeToSupport}>{supportEmail}</Emphasis>
        </Text>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: space.l },
  words: { marginTop: -space.xs, marginBottom: space.l, fontSize: 16, lineHeight: 24 },
  wait: { marginTop: space.xs },
  button: { marginTop: space.m },
  support: { marginTop: 'auto', lineHeight: 22 },
});

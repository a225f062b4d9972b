import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getOTP } from '../../../services/accounts';
import { publicIPv4 } from '../../../services/lookups';
import { useAction } from '../../../shell/act';
import { logStep, sendCleverTapEvent } from '../../../shell/analytics';
import { navigateToScreen } from '../../../shell/navigate';
import { useStore } from '../../../store/store';
import { useIsHere } from '../../../ui/layers/navigation';
import { Button } from '../../../ui/Button';
import { Checkbox } from '../../../ui/Checkbox';
import { Emphasis } from '../../../ui/Emphasis';
import { Logo } from '../../../ui/Logo';
import { PageTitle } from '../../../ui/PageTitle';
import { Scene } from '../../../ui/Scene';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { operatorPages, whenOnline } from '../../pages';
import { Introduction } from './Introduction';
import { PhoneField } from './PhoneField';
import { loginTarget } from './phoneNumber';
import { usePhoneNumber } from './usePhoneNumber';

export default function LoginScreen() {
  const isTourDue = useStore(state => state.UserInfo.showCoverFlow);
  const [isIntroduced, setIntroduced] = useState(!isTourDue);
  const [isAgreed, setAgreed] = useState(true);
  const number = usePhoneNumber();
  const isHere = useIsHere();

  useEffect(() => {
    logStep('LANDED_PHONE_LOGIN');
    sendCleverTapEvent('Phone number screen displayed');
  }, []);

  const sendCode = useAction(async () => getOTP({ ...loginTarget(number.value), ip: await publicIPv4() }), {
    done: () => isHere() && navigateToScreen('LoginOTP', number.value),
  });

  function type(text: string) {
    if (text.length === 1) sendCleverTapEvent('Phone number clicked');
    number.setText(text);
  }

  function goOn() {
    const { phoneNumber, country, country_code } = number.value;
    sendCleverTapEvent('Continue Phone Button Clicked', {
      'Phone Number': phoneNumber,
      Timestamp: new Date().toISOString(),
    });
    logStep('USER_LOGIN', { country, phone_number: phoneNumber, country_code });
    sendCode.run();
  }

  return (
    <>
      <Scene art="start">
        <Logo width={196} />
        <PageTitle style={styles.title}>Login</PageTitle>
        <PhoneField {...number} setText={type} />
        <View style={styles.terms}>
          <Checkbox
            label="By signing up you agree with the Terms of Use and Privacy Policy"
            isTicked={isAgreed}
            onChange={setAgreed}
          >
            <Text tone="second">
              By signing up you agree with the <PageLink page="terms" />
              {'\n'}and <PageLink page="privacy" />
            </Text>
          </Checkbox>
        </View>
        <Button
          title="Continue"
          disabled={!number.isValid || !isAgreed}
          busy={sendCode.isRunning}
          onPress={goOn}
        />
      </Scene>
      <Introduction isOpen={!isIntroduced} onClose={() => setIntroduced(true)} />
    </>
  );
}

function PageLink({ page }: { page: 'terms' | 'privacy' }) {
  const { title } = operatorPages[page];
  return (
    <Emphasis onPress={() => whenOnline(() => navigateToScreen('WebView', operatorPages[page]))}>
      {title}
    </Emphasis>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: space.xl, marginBottom: space.m },
  terms: { marginTop: space.l, marginBottom: space.xl },
});

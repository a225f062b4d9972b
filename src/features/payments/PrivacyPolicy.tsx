import { View } from 'react-native';

import { pushScreen } from '../../shell/navigate';
import { Emphasis } from '../../ui/Emphasis';
import { Text } from '../../ui/Text';

const openTerms = () => pushScreen('terms');

// What a registration agrees to.
export const PrivacyPolicy = () => (
  <View>
    <Text center>
      By registering you are accepting our
      <Emphasis onPress={openTerms}> Privacy Policy</Emphasis>.
    </Text>
    <Text center>
      <Emphasis onPress={openTerms}>Disclaimer</Emphasis>
      {' &  '}
      <Emphasis onPress={() => pushScreen('policy')}>Cancellation & Refund Policy</Emphasis>
    </Text>
  </View>
);

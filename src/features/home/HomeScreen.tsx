import { Screen } from '../../ui/Screen';
import { Text } from '../../ui/Text';

export default function HomeScreen() {
  return (
    <Screen title="Play">
      <Text>Welcome</Text>
    </Screen>
  );
}

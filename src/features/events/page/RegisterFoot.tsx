import { StyleSheet, View } from 'react-native';

import type { ClubEvent } from '../../../services/events';
import { sendCleverTapEvent } from '../../../shell/analytics';
import type { Loading } from '../../../shell/load';
import { navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Outline } from '../../../ui/Outline';
import { Text } from '../../../ui/Text';
import { height, radius, space } from '../../../ui/theme';
import { hasCategories, type Standing } from '../standing';

interface Props {
  event?: ClubEvent;
  standing?: Standing;
  check: Loading<unknown>;
}

// Nobody is offered to register before it is known that they have not.
export function RegisterFoot({ event, standing, check }: Props) {
  if (check.failure) {
    return (
      <View style={styles.failed}>
        <Text role="alert" tone="second" style={styles.words}>
          We could not see whether you are registered.
        </Text>
        <Button title="Try Again" look="outline" size="small" onPress={check.refresh} />
      </View>
    );
  }
  if (!event || !standing || check.isLoading) {
    return (
      <View role="progressbar" aria-label="Loading">
        <Outline height={height.button} round={radius.button} />
      </View>
    );
  }
  if (standing.is !== 'open') return <Button title={standing.button} look="booked" disabled />;
  return (
    <Button
      title={standing.button}
      onPress={() => {
        sendCleverTapEvent('Register Now Clicked', { EventName: event.tournament_name });
        navigateToScreen(hasCategories(event) ? 'EventCheckout' : 'EventBooking', { id: event._id });
      }}
    />
  );
}

const styles = StyleSheet.create({
  failed: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
});

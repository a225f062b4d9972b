import { StyleSheet, View } from 'react-native';

import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { PayButton } from '../PayButton';
import type { Share } from './ShareOptions';

const reasons = {
  match: 'This match can not be joined.',
  freeSeat: 'Match slots already filled',
  choice: 'Tap a free seat to take it.',
};

interface Props {
  share: Share;
  missing?: keyof typeof reasons;
  isPaying: boolean;
  onPress: (() => void) | undefined;
}

// A button that waits says for what.
export const JoinFoot = ({ share, missing, isPaying, onPress }: Props) => (
  <View style={styles.foot}>
    {missing && (
      <Text role="status" tone="second" center>
        {reasons[missing]}
      </Text>
    )}
    <PayButton
      title={share.isDue ? 'Pay' : 'Join'}
      isPaying={share.isDue && isPaying}
      isWaiting={share.isDue ? share.price.isLoading : isPaying}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({ foot: { gap: space.s } });

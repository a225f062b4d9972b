import { Text } from '../../../ui/Text';
import { PriceDue } from '../../payments';
import { PayButton } from '../PayButton';
import { linesOf, type Share } from './ShareOptions';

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
  <>
    {missing && (
      <Text role="status" tone="second" center>
        {reasons[missing]}
      </Text>
    )}
    {share.isDue && <PriceDue price={share.price} lines={court => linesOf(court, share)} />}
    <PayButton
      title={share.isDue ? 'Pay' : 'Join'}
      isPaying={share.isDue && isPaying}
      isWaiting={share.isDue ? share.price.isLoading : isPaying}
      onPress={onPress}
    />
  </>
);

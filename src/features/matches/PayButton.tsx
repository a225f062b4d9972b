import { Button } from '../../ui/Button';

interface Props {
  title: string;
  isPaying: boolean;
  isWaiting: boolean; // for the price, or for a seat that costs nothing
  onPress: (() => void) | undefined; // none while something is missing
}

export const PayButton = ({ title, isPaying, isWaiting, onPress }: Props) => (
  <Button
    title={isPaying ? 'Payment Processing...' : title}
    busy={isWaiting && !isPaying}
    disabled={isPaying || !onPress}
    onPress={onPress}
  />
);

import { endWith } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { useScreenFocus } from '../../ui/layers/navigation';
import { Overlay } from '../../ui/layers/Overlay';
import { Successfull } from '../../ui/Successfull';

interface Props {
  isOpen: boolean;
  onClose: () => void; // hides it
  title: string;
  matchId: string;
}

// Lies over a checkout whose match is paid, and over no other page. Closing it leads home.
export function PaymentSuccessModel({ isOpen, onClose, title, matchId }: Props) {
  const isInFront = useScreenFocus();

  function close() {
    onClose();
    setTimeout(() => endWith('home')); // once the browser whose Back has closed it knows that
  }

  return (
    <Overlay isOpen={isOpen && isInFront} onClose={close} label={title}>
      <Successfull title={title} description="See you on court soon!" line={false} />
      <Button
        title="View Match Details"
        onPress={() => {
          onClose();
          endWith('MatchDetails', { id: matchId });
        }}
      />
    </Overlay>
  );
}

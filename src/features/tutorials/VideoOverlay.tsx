import type { Tutorial } from '../../services/homeContent';
import { Overlay } from '../../ui/layers/Overlay';
import { TutorialPlayer } from './TutorialPlayer';

interface Props {
  selected?: Tutorial; // nothing is shown without one
  tutorials: Tutorial[];
  onClose: () => void;
}

// The player over any other screen.
export default function VideoOverlay({ selected, tutorials, onClose }: Props) {
  return (
    <Overlay label="Video" isOpen={selected !== undefined} onClose={onClose}>
      <TutorialPlayer key={selected?._id} selected={selected} tutorials={tutorials} />
    </Overlay>
  );
}

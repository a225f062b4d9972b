import { pickPortrait, type Portrait } from '../platform/media';
import { Button } from '../ui/Button';
import { Sheet } from '../ui/layers/Sheet';
import { offerPermission } from './offerSettings';
import { errorToast } from './toast';

interface Props {
  title: string;
  isOpen: boolean;
  onClose: () => void;
  onPick: (portrait: Portrait) => void;
}

const picked = (source: 'library' | 'camera') =>
  pickPortrait(source).catch((error: unknown) => {
    console.warn('The picture could not be read', error);
    errorToast('Failed to upload image. Please try again.');
  });

// The two ways to a picture of a person or a group. It stays open until one is chosen.
export function PortraitSheet({ title, isOpen, onClose, onPick }: Props) {
  async function pick(source: 'library' | 'camera') {
    const portrait = await picked(source);
    if (!portrait) return;
    if (typeof portrait === 'string') return offerPermission(portrait);
    onClose();
    onPick(portrait);
  }

  return (
    <Sheet isOpen={isOpen} onClose={onClose} title={title} hasCloseIcon>
      <Button title="Choose from Library" onPress={() => pick('library')} />
      <Button title="Upload from Camera" look="outline" onPress={() => pick('camera')} />
    </Sheet>
  );
}

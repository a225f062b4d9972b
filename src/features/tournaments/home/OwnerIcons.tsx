import { opens } from '../../../shell/opens';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import { Menu } from '../../../ui/layers/Menu';
import type { BannerChange } from './useBanner';

// In the header, for the organiser on record.
export function OwnerIcons({ id, banner }: { id: string; banner: BannerChange }) {
  const notify = opens('notifyusersTournament', { id });
  const edit = opens('editUgt', { id });
  const ofBanner = [
    { title: 'Choose from library', icon: 'image', onPress: banner.choose },
    { title: 'Remove Image', icon: 'trash', onPress: banner.remove },
  ] as const;
  return (
    <>
      {notify && (
        <IconButton icon={rare.megaphone} label="Notify users" look="overPicture" onPress={notify} />
      )}
      <Menu
        label="Tournament options"
        width={220}
        size={38}
        choices={[
          ...(edit ? [{ title: 'Edit', icon: 'pencil-simple', onPress: edit } as const] : []),
          ...(banner.isSaving ? [] : ofBanner),
        ]}
      >
        <IconButton icon="pencil-simple" label="Tournament options" look="overPicture" />
      </Menu>
    </>
  );
}

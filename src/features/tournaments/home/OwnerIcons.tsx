/*
 * Gives the organiser a button for notifying users and a menu for editing the tournament or its
 * banner. Editing and notifying lead to other screens by the tournament's id, while the banner's
 * choices call the functions passed in.
 */
import { navigateToScreen } from '../../../shell/navigate';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import { Menu } from '../../../ui/layers/Menu';
import type { BannerChange } from './useBanner';

/**
 * Names both the menu and the button that opens it.
 */
const options = 'Tournament options';

// In the header, for the organiser on record.
export function OwnerIcons({ id, banner }: { id: string; banner: BannerChange }) {
  const edit = {
    title: 'Edit',
    icon: 'pencil-simple',
    onPress: () => navigateToScreen('editUgt', { id }),
  } as const;
  // Left out of the menu while a banner is being saved, so that no second change starts from here
  // meanwhile.
  const ofBanner = [
    { title: 'Choose from library', icon: 'image', onPress: banner.choose },
    { title: 'Remove Image', icon: 'trash', onPress: banner.remove },
  ] as const;
  return (
    <>
      <IconButton
        icon={rare.megaphone}
        label="Notify users"
        look="overPicture"
        onPress={() => navigateToScreen('notifyusersTournament', { id })}
      />
      <Menu label={options} width={220} size={38} choices={banner.isSaving ? [edit] : [edit, ...ofBanner]}>
        <IconButton icon="pencil-simple" label={options} look="overPicture" />
      </Menu>
    </>
  );
}

/*
 * Picks which profile to show from the user in the store: the club's for one whose roles include
 * "Admin", otherwise the player's. Both get the same top row, and only the player's takes the tab.
 */
import { sendCleverTapEvent } from '../../shell/analytics';
import { navigateToScreen } from '../../shell/navigate';
import { useStore, useUser } from '../../store/store';
import { IconButton } from '../../ui/IconButton';
import { ClubProfile } from './club/FacilityProfile';
import type { TopRow } from './frame/ProfileFrame';
import Profile from './player/Profile';

// The first screen of the Profile tab: the user's own profile, or that of the club for which the user speaks.
export default function Accounts({ tab }: { tab?: number }) {
  const user = useUser();
  const hasMenu = useStore(state => state.Chat.editProfile);
  // Without a user there is no id to load a profile by.
  if (!user) return null;

  // When the store's editProfile is off, the empty object leaves out both buttons.
  const topRow: TopRow = hasMenu ? { header: <PanelButton />, actions: <ReferralButton /> } : {};
  if (user.roles?.includes('Admin')) return <ClubProfile id={user._id} isOwn topRow={topRow} />;
  return <Profile id={user._id} thirdPersonView={false} tab={tab} topRow={topRow} />;
}

const PanelButton = () => (
  <IconButton icon="list" label="Menu" onPress={() => navigateToScreen('AccountPanel')} />
);

function ReferralButton() {
  return (
    <IconButton
      icon="gift"
      label="Refer a friend"
      onPress={() => {
        // The event is sent before the screen changes.
        sendCleverTapEvent('Refer Friend Clicked');
        navigateToScreen('referral');
      }}
    />
  );
}

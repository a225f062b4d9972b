/*
 * Runs a player's page from the route's parameters down to the rows on screen. Profile settles
 * which id, tabs and tab apply and keeps the chosen sport; PlayerProfile holds what belongs to one
 * player, makes the requests and fills ProfileFrame with a head and the chosen tab's body. A press
 * on a tab goes up into the route through setParams and comes back down as the new tab.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { Routes } from '../../../navigation/routes';
import { leadsToTab } from '../../../rules/configuration';
import { getUserProfile } from '../../../services/profiles';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { Elsewhere } from '../../../shell/Elsewhere';
import { useServiceQuery } from '../../../shell/load';
import { navigateToScreen, replaceScreen } from '../../../shell/navigate';
import { useStore, useUser } from '../../../store/store';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { useBookingRows } from '../../bookings';
import { useEventRows } from '../../events';
import { usePostGrid } from '../../feed';
import { useMatchRows } from '../../matches';
import { ProfileFrame, type TopRow } from '../frame/ProfileFrame';
import { inGrid, inOnePiece, inRows } from '../frame/tabBody';
import { useBioEditor } from '../frame/useBioEditor';
import { playerIn } from '../sport';
import { bioText } from '../words';
import { CoachDetails } from './CoachDetails';
import { PlayerDetails, usePlayerDetails } from './PlayerDetails';
import { PlayerHead } from './PlayerHead';
import { numberOf, tabsOf, tabWith, type ProfileTab } from './tabs';
import { useCity } from './useCity';

type Params = Routes['profile1'];

// The player and the tab stand in the route. The sport stays chosen when another player takes the place of this one.
export default function Profile({ id, thirdPersonView, tab, booking, topRow }: Params & { topRow?: TopRow }) {
  const { setParams } = useNavigation<NavigationProp<{ profile1: Params }, 'profile1'>>();
  const [sport, setSport] = useState('');
  const userId = useUser()?._id ?? '';
  // The parameter may be a boolean or text, and String makes both alike: false and "false" give
  // the owner's view, while a missing one becomes "undefined" and does not.
  const isOwn = String(thirdPersonView) === 'false';
  const hasPosts = useStore(state => leadsToTab(state.UserInfo.socialConfig, 'feed'));
  const tabs = tabsOf({ isOwn, hasPosts });

  // The empty list sends the event once per mount, not again for another player or tab.
  useEffect(() => {
    sendCleverTapEvent('Profile Screen Displayed');
  }, []);

  // The owner's view goes by the user in the store and ignores the id in the route.
  const shownId = isOwn ? userId : id;
  // The key makes PlayerProfile start anew for another id, so the chosen details and a half-typed
  // bio don't pass from one player to the next. From the owner's view a fellow player is reached
  // by navigation; in any other, setParams swaps the id in place, and as it merges, the tab stays.
  return (
    <PlayerProfile
      key={shownId}
      id={shownId}
      isOwn={isOwn}
      topRow={topRow}
      sport={sport}
      onSport={setSport}
      tabs={tabs}
      tab={tabWith(tab, tabs)}
      booking={booking}
      onTab={title => setParams({ tab: numberOf(title) })}
      onPlayer={id =>
        isOwn ? navigateToScreen('profile1', { id, thirdPersonView: true }) : setParams({ id })
      }
    />
  );
}

interface Props {
  id: string;
  isOwn: boolean; // as its owner sees it; users can also look at themselves as others do
  topRow?: TopRow;
  sport: string;
  onSport: (sport: string) => void;
  tabs: ProfileTab[];
  tab: ProfileTab;
  onTab: (tab: ProfileTab) => void;
  onPlayer: (id: string) => void;
  booking?: string;
}

function PlayerProfile({ id, isOwn, onPlayer, booking, ...frame }: Props) {
  const { tab, onTab } = frame;
  const sport = frame.sport.toLowerCase();
  const user = useUser();
  const [showsCoach, setShowsCoach] = useState(false);
  const editor = useBioEditor();
  const isInUse = useScreenFocus();

  const profile = useServiceQuery(getUserProfile, [id, user?._id ?? '']);
  // Undefined until the profile is there. It is worked out again on each render, so a new sport
  // needs no new request for the profile.
  const player = profile.data && playerIn(sport, profile.data.metadata);
  const city = useCity(profile.data, isOwn);
  // Hooks can't be called by condition, so those of the five tabs run on each render, and when
  // tells which of them is wanted.
  const details = usePlayerDetails(id, { isOwn, when: tab === 'Details' });
  const posts = usePostGrid(id, { when: tab === 'Posts' });
  const bookings = useBookingRows(sport, { when: tab === 'My Bookings', first: booking });
  const matches = useMatchRows(sport, 20, { when: tab === 'My Matches' });
  const events = useEventRows(sport, { when: tab === 'My Events' });

  // Lists don't tell clubs from players.
  const isClub = !isOwn && profile.data?.metadata?.roles?.includes('Admin');
  // Waits for focus, so that a screen lying under another doesn't replace anything. It must stay
  // below the hooks: a return above one of them would change their number between renders.
  if (isClub && isInUse) return <Elsewhere go={() => replaceScreen('facilityProfile', { id })} />;

  // While the profile loads, the details are drawn without a player, which lets the matches show
  // early. If loading ends without one, this is false and the tab's row stays empty; the head then
  // says what is wrong.
  const detailsOf = (player || profile.isLoading) && (
    <PlayerDetails
      {...details}
      id={id}
      isOwn={isOwn}
      player={player}
      sport={sport}
      onOwnMatches={() => onTab('My Matches')}
      onPlayer={onPlayer}
    />
  );
  // Functions, so that only the chosen tab's rows are built.
  const bodies = {
    // The coach's details have no refresh of their own, since they come from the profile, which
    // the frame refreshes anyway.
    Details: () =>
      showsCoach && player
        ? inOnePiece('coach', <CoachDetails coach={player} />)
        : inOnePiece('player', detailsOf, details.refresh),
    Posts: () => inGrid(posts),
    'My Bookings': () => inRows(bookings),
    'My Matches': () => inRows(matches),
    'My Events': () => inRows(events),
  };

  // The head gets a copy of the account with player as its metadata, so it follows the chosen
  // sport. The owner's bio is known from the store before the profile loads, and the outline can
  // keep room for it; another's is not, hence the empty text.
  return (
    <ProfileFrame
      {...frame}
      profile={profile}
      body={bodies[tab]()}
      knownBio={isOwn ? bioText(user?.bio) : ''}
    >
      {account => (
        <PlayerHead
          id={id}
          profile={{ ...account, metadata: player }}
          city={city}
          editor={isOwn ? editor : undefined}
          showsCoach={showsCoach}
          onSwitch={() => {
            // The details are in one tab only, so the switch also brings that tab forward: pressed
            // on "Posts" with the player's details chosen, it leads straight to the coach's.
            setShowsCoach(!showsCoach);
            onTab('Details');
          }}
        />
      )}
    </ProfileFrame>
  );
}

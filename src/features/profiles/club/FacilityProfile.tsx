/*
 * Shows a club's profile with its details and posts under two tabs. One query by account id feeds
 * the frame, the header and the details, while the posts have a query of their own. The chosen
 * sport is held here: the frame changes it, and the details are narrowed by it.
 */
import { useState } from 'react';

import { told } from '../../../rules/told';
import { getProfileInfo } from '../../../services/profiles';
import { useServiceQuery } from '../../../shell/load';
import { navigateToScreen } from '../../../shell/navigate';
import { share } from '../../../shell/share';
import { useUser } from '../../../store/store';
import { CardStripOutline } from '../../../ui/CardStrip';
import { ViewAllButton } from '../../../ui/ViewAllButton';
import { pictureOf } from '../../clubs';
import { usePostGrid } from '../../feed';
import { Bio } from '../frame/Bio';
import { Counters } from '../frame/Counters';
import { FollowButton } from '../frame/FollowButton';
import { Portrait } from '../frame/Portrait';
import { ProfileFrame, type TopRow } from '../frame/ProfileFrame';
import { inGrid, inOnePiece } from '../frame/tabBody';
import { useBioEditor } from '../frame/useBioEditor';
import { clubIn } from '../sport';
import { bioText, countOf } from '../words';
import { ClubDetails } from './ClubDetails';
import { courtSize } from './CourtCard';

/**
 * The key mounts the profile anew for another id, so that the tab, the sport and a bio being
 * edited don't carry over from one club to the next.
 */
export default function FacilityProfile({ id }: { id: string }) {
  return <ClubProfile key={id} id={id} />;
}

/**
 * Without a user the id is empty, which the profile's query is still given.
 */
export const OwnClub = () => <ClubProfile id={useUser()?._id ?? ''} isOwn />;

interface Props {
  id: string; // of the club's account, which is not the club's own
  /**
   * Adds the editing of the profile and the bio. It is told by the caller, not derived from the
   * id.
   */
  isOwn?: boolean;
  topRow?: TopRow;
}

const tabs = ['Details', 'Posts'] as const;

export function ClubProfile({ id, isOwn, topRow }: Props) {
  const [tab, setTab] = useState<(typeof tabs)[number]>('Details');
  const [sport, setSport] = useState('');
  // Apart from isOwn: users who reach their own club by its id get no button to follow themselves,
  // but no editing either.
  const isUser = useUser()?._id === id;
  const editor = useBioEditor();
  const profile = useServiceQuery(getProfileInfo, [id]);
  // The posts aren't asked for until their tab is opened.
  const posts = usePostGrid(id, { when: tab === 'Posts' });

  // Data wins over loading, so a reload keeps the details on screen. The outline stands in only
  // before there is any data, and after a failure without data nothing is drawn here.
  const details = profile.data ? (
    <ClubDetails club={clubIn(sport.toLowerCase(), profile.data.metadata)} />
  ) : (
    profile.isLoading && <CardStripOutline {...courtSize} />
  );
  // The function inside gets the loaded profile. Its metadata may be missing, hence the empty
  // default; the rest, as account, holds the follower counts and goes to the follow button.
  // "Courts" has no list, so its number opens nothing.
  return (
    <ProfileFrame
      profile={profile}
      topRow={topRow}
      sport={sport}
      onSport={setSport}
      tabs={tabs}
      tab={tab}
      onTab={setTab}
      body={tab === 'Posts' ? inGrid(posts) : inOnePiece('details', details)}
      hasButtons={!isUser}
    >
      {({ metadata: { name, bio, court_count, facility } = {}, ...account }) => (
        <>
          <Portrait
            id={id}
            name={told(name)}
            picture={facility && pictureOf(facility)}
            place={told(facility?.city)}
            onShare={() => share('clubProfile', id)}
          >
            {isOwn && <ViewAllButton title="Edit Profile" onPress={() => navigateToScreen('editProfile')} />}
          </Portrait>
          <Bio text={bioText(bio)} editor={isOwn ? editor : undefined} />
          <Counters
            counters={[
              { label: 'Courts', count: court_count },
              { label: 'Follower', count: countOf(account.followersCount), list: { id, type: 'Followers' } },
              { label: 'Following', count: account.followingCount, list: { id, type: 'Followings' } },
            ]}
          />
          {!isUser && <FollowButton id={id} profile={account} look="outline" />}
        </>
      )}
    </ProfileFrame>
  );
}

import { useState } from 'react';

import { getHistoryMatches } from '../../../services/matches';
import { useServiceQuery } from '../../../shell/load';
import { useStore, useUser } from '../../../store/store';
import { MatchTabs, type MatchTab } from './MatchTabs';

// One player's matches, the user's own unless told.
export default function ViewMyMatches({ id }: { id?: string }) {
  const userId = useUser()?._id ?? '';
  return <MatchesOf key={id} playerId={id ?? userId} />;
}

function MatchesOf({ playerId }: { playerId: string }) {
  const [tab, setTab] = useState<MatchTab>('All Matches');
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const { data: both, ...loading } = useServiceQuery(getHistoryMatches, [playerId, place]);
  const data = both && (both[tab === 'History' ? 'pastBookings' : 'upcomingBookings'] ?? []);
  return <MatchTabs tab={tab} onTab={setTab} matches={{ ...loading, data }} />;
}

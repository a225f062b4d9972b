import { useState } from 'react';

import { getHistoryMatches } from '../../../services/matches';
import { useServiceQuery } from '../../../shell/load';
import { useStore, useUser } from '../../../store/store';
import { MatchTabs, type MatchTab } from './MatchTabs';

// One player's matches, the user's own unless told.
export default function ViewMyMatches({ id }: { id?: string }) {
  const userId = useUser()?._id ?? '';
  const playerId = id ?? userId;
  return <MatchesOf key={id} playerId={playerId} isUser={playerId === userId} />;
}

// Private matches are their players' own business, whatever the service sends.
function MatchesOf({ playerId, isUser }: { playerId: string; isUser: boolean }) {
  const [tab, setTab] = useState<MatchTab>('All Matches');
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const { data: both, ...loading } = useServiceQuery(getHistoryMatches, [playerId, place]);
  const matches = both && (both[tab === 'History' ? 'pastBookings' : 'upcomingBookings'] ?? []);
  const data = matches?.filter(({ match_mode }) => isUser || match_mode === 'public');
  return <MatchTabs tab={tab} onTab={setTab} matches={{ ...loading, data }} />;
}

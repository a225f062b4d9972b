import { useState } from 'react';

import { getMatchesFilter } from '../../../services/matches';
import { usePagedQuery } from '../../../shell/pages';
import { noMatchFilter } from '../../../store/records';
import { useStore } from '../../../store/store';
import { IconButton } from '../../../ui/IconButton';
import { startMatchmaking } from '../MatchStrip';
import { MatchesFilter } from './MatchesFilter';
import { MatchTabs, type MatchTab } from './MatchTabs';

// An answer holds a page of both lists: each tab goes through the pages for its own.
async function getPage(tab: MatchTab, ...asked: Parameters<typeof getMatchesFilter>) {
  const answer = await getMatchesFilter(...asked);
  if (!answer.ok) return answer;
  return { ...answer, data: answer.data[tab === 'History' ? 'past_matches' : 'public_matches'] ?? [] };
}

// Another `id` leads back to the first tab.
export default function Matches({ id }: { id?: number }) {
  return <MatchesNearby key={id} />;
}

function MatchesNearby() {
  const [tab, setTab] = useState<MatchTab>('All Matches');
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const [filter, setFilter] = useState(noMatchFilter);
  const matches = usePagedQuery(getPage, page => [tab, place, { ...filter, page }], {
    idOf: ({ _id }) => _id,
  });

  return (
    <MatchTabs
      tab={tab}
      onTab={setTab}
      matches={matches}
      empty={filter === noMatchFilter ? undefined : 'No match fits your filter.'}
      actions={
        <>
          <IconButton icon="plus" label="Create a match" onPress={startMatchmaking} />
          <MatchesFilter inForce={filter} onApply={setFilter} />
        </>
      }
    />
  );
}

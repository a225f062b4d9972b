import { useEffect, useEffectEvent } from 'react';

import { getChatFilter } from '../../../services/chat';
import { useServiceQuery } from '../../../shell/load';
import { useSearch } from '../../../shell/useSearch';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { useChats } from '../useChats';

// All chats, or those that the search finds: these stay in the screen, and end when it is left.
export function useFoundChats(userId: string) {
  const isInUse = useScreenFocus();
  const search = useSearch(300);
  const forget = useEffectEvent(() => search.type(''));
  useEffect(() => {
    if (!isInUse) forget();
  }, [isInUse]);

  const all = useChats();
  const found = useServiceQuery(getChatFilter, [search.words, userId], { when: search.words !== '' });
  return { chats: search.words ? found : all, search };
}

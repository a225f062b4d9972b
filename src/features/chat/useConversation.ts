import { useEffect, useId, useState } from 'react';

import { getChatList, helpchat, type Conversation } from '../../services/chat';
import { useServiceQuery, type Loading } from '../../shell/load';
import { useUser } from '../../store/store';
import { useScreenFocus } from '../../ui/layers/navigation';
import { toChats } from './ways';
import { useChats } from './useChats';

export interface OfConversation {
  id: string;
  data?: Conversation; // shows until the conversation has loaded
  isSupport?: boolean;
}

const among = (all: Conversation[] | undefined, id: string) =>
  Array.isArray(all) ? all.find(chat => chat?._id === id) : undefined;

// No opening of a screen takes the answer of another.
async function isListed(userId: string, id: string, _opening: string) {
  const list = await getChatList(userId);
  return list.ok ? { ...list, data: among(list.data, id) !== undefined } : list;
}

// A conversation by its id. One that isn't there leads to the chats.
export function useConversation({ id, data, isSupport = false }: OfConversation): Loading<Conversation> {
  const userId = useUser()?._id ?? '';
  const isInUse = useScreenFocus();
  const chats = useChats();
  const support = useServiceQuery(helpchat, [userId], { when: isSupport });
  const found = isSupport ? support.data : among(chats.data, id);

  // One that was just opened may be listed only with its next message.
  const [isKnown, setKnown] = useState(data === undefined);
  if (found && !isKnown) setKnown(true);

  // The list at hand may be older than the conversation: only one that is asked for now can tell.
  const isMissing = isInUse && !isSupport && isKnown && !found && chats.data !== undefined;
  const lookup = useServiceQuery(isListed, [userId, id, useId()], { when: isMissing });
  const isGone = isMissing && lookup.data === false;
  useEffect(() => {
    if (isGone) toChats();
  }, [isGone]);

  const source = isSupport ? support : isMissing && lookup.failure ? lookup : chats;
  return { ...source, data: found ?? data };
}

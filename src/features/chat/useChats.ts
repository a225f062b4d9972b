import { useEffect } from 'react';

import { getChatFilter, getChatList, getUserUnreadedChatCount } from '../../services/chat';
import { enterRoom } from '../../services/live';
import { askAgain, keyOf } from '../../shell/keys';
import { useServiceQuery } from '../../shell/load';
import { answers } from '../../store/answers';
import { store, useStore, useUser } from '../../store/store';
import { filterChats } from './chats';

// What a change to a conversation changes.
export const chatLists = [keyOf(getChatList), keyOf(getChatFilter), keyOf(getUserUnreadedChatCount)];

const aMoment = 2000;

// Who has just opened a chat or come back to it has the lists as they are when the connection stands.
function isNew() {
  const { user } = store.getState().UserInfo;
  const { dataUpdatedAt = 0 } = answers.getQueryState(keyOf(getChatList, user?._id)) ?? {};
  return Math.abs(Date.now() - dataUpdatedAt) < aMoment; // a clock can be put back
}

function hear(event: string) {
  const isNews = event === 'messageRecieved' || event === 'muteNotificationStatus';
  if (isNews || (event === 'connect' && !isNew())) chatLists.forEach(askAgain);
}

// The one loader of the chat lists. Those of the last run stand until it has answered, and it follows the user's pings.
export function useChats() {
  const userId = useUser()?._id ?? '';
  const loading = useServiceQuery(getChatList, [userId]);
  const privateChats = useStore(state => state.UserInfo.privateChats);
  const publicGroups = useStore(state => state.UserInfo.publicGroups);
  const { data } = loading;

  useEffect(() => {
    if (data) store.dispatch({ type: 'USER_CHATS', payload: filterChats(data) });
  }, [data]);

  useEffect(() => enterRoom(userId, hear), [userId]);

  const saved = [...privateChats, ...publicGroups];
  return { ...loading, data: data ?? (saved.length > 0 ? saved : undefined) };
}

import { useState } from 'react';

import { getChatList, helpchat, muteChatNotification, type Conversation } from '../../../services/chat';
import { tellRoom } from '../../../services/live';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { successToast } from '../../../shell/toast';
import { mutedIn } from '../chats';
import { chatLists } from '../useChats';

// The service can only turn the state over. After a lost answer it may be what is wanted already, so it is read first.
async function setMuted(chatId: string, userId: string, muted: boolean) {
  const list = await getChatList(userId);
  if (!list.ok) return list;
  const now = list.data.find(chat => chat?._id === chatId);
  const isSo = now !== undefined && mutedIn(now).includes(userId) === muted;
  const answer = isSo ? { ...list, data: '' } : await muteChatNotification({ userId, chatId });
  return answer.ok ? { ...answer, data: { muted, words: answer.data } } : answer;
}

export function useMute(group: Conversation, userId: string) {
  const [answered, setAnswered] = useState<{ of: Conversation; muted: boolean }>(); // until the group has loaded again
  const { run, isRunning } = useAction((muted: boolean) => setMuted(group._id, userId, muted), {
    changes: [...chatLists, keyOf(helpchat)],
    done({ muted, words }) {
      setAnswered({ of: group, muted });
      tellRoom('muteNotificationStatus', { room: group._id, user: userId, muted });
      if (words) successToast(words);
    },
  });
  return {
    run,
    isRunning,
    isMuted: answered?.of === group ? answered.muted : mutedIn(group).includes(userId),
  };
}

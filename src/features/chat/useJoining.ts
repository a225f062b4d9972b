import type { ApiResult } from '../../services/apiResult';
import { addGroupMembers, groupJoinRequestAPI, type Conversation } from '../../services/chat';
import { useAction } from '../../shell/act';
import { successToast } from '../../shell/toast';
import { standingIn } from './chats';
import { chatLists } from './useChats';

// Answers what to tell the user.
async function join(chat: Conversation, userId: string): Promise<ApiResult<string>> {
  const asked = { chatId: chat._id, userId: [userId] };
  if (standingIn(chat, userId) !== 'left') return groupJoinRequestAPI(asked);
  const answer = await addGroupMembers(asked);
  return answer.ok ? { ...answer, data: 'Group rejoined successfully' } : answer;
}

// Into a public group, for the first time or again; a private one is only asked.
export const useJoining = () =>
  useAction(join, { changes: chatLists, done: words => successToast(String(words)) });

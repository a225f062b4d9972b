/*
 * Creates a group chat without doubling it when an answer gets lost. The returned function first
 * settles any earlier doubt from the chat list, then asks for the creation, and looks in the list
 * again if the outcome is unknown.
 */
import { OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { createGroupChat, getChatList, type Conversation, type NewGroup } from '../../../services/chat';
import { store } from '../../../store/store';

// Makes one group, however often it is asked: after a request without an answer it looks whether the group is there.
export function newGroupMaker() {
  // Chats from before, so that an older group with the same name is not mistaken for the new one.
  const known = store.getState().UserInfo.privateChats.map(({ _id }) => _id);
  const inDoubt: string[] = []; // names

  async function lookFor(userId: string): Promise<ApiResult<Conversation> | undefined> {
    const list = await getChatList(userId);
    if (!list.ok) return list;
    const made = list.data.find(
      ({ _id, group_admin, chatname = '' }) =>
        group_admin === userId && inDoubt.includes(chatname) && !known.includes(_id),
    );
    return made && { ...list, data: made };
  }

  return async (userId: string, group: NewGroup) => {
    // Must come before the creation. If "A" was in doubt and the user now asks for "B", a found
    // "A" is returned and no "B" is made. A list that fails to load is returned as well, so
    // nothing is created while the doubt remains.
    const earlier = inDoubt.length > 0 && (await lookFor(userId));
    if (earlier) return earlier;
    const answer = await createGroupChat(userId, group);
    if (answer.ok || answer.code !== OUTCOME_UNKNOWN) return answer;
    inDoubt.push(group.chatname);
    return (await lookFor(userId)) ?? answer;
  };
}

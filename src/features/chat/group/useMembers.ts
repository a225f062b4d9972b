// Who comes and goes. Each change is followed by a line that tells the group, and leads to the chats.
import { nameOf } from '../../../rules/nameOf';
import type { User } from '../../../services/accounts';
import {
  addGroupMembers,
  postRemoveAddUserSystemMessage,
  removeGroupMembers,
  type Conversation,
} from '../../../services/chat';
import type { Player } from '../../../services/players';
import { useAction } from '../../../shell/act';
import { confirm } from '../../../shell/ask';
import { successToast } from '../../../shell/toast';
import { useIsHere } from '../../../ui/layers/navigation';
import { chatLists } from '../useChats';
import { toChats } from '../ways';

const changes = {
  add: { request: addGroupMembers, line: 'added to the group', toast: 'Group members added' },
  remove: { request: removeGroupMembers, line: 'removed from the group', toast: 'Group members removed' },
  leave: { request: removeGroupMembers, line: 'left the group', toast: 'Group left' },
};

export function useMemberChange(kind: keyof typeof changes, group: Conversation, user: User) {
  const { request, line, toast } = changes[kind];
  const isHere = useIsHere();

  async function change(players: Player[]) {
    const answer = await request({ chatId: group._id, userId: players.map(({ _id }) => _id) });
    const content = `${players.map(nameOf).join(', ')} ${line}`;
    const isTold = answer.ok && !(kind === 'leave' && group.is_public);
    if (isTold) await postRemoveAddUserSystemMessage({ chatId: group._id, userId: user._id, content });
    return answer;
  }

  return useAction(change, {
    changes: chatLists,
    done() {
      if (isHere()) toChats(group);
      successToast(toast);
    },
  });
}

export function useRemoval(group: Conversation, user: User) {
  const { run, isRunning } = useMemberChange('remove', group, user);
  const description = 'You are about to remove the selected players. Are you sure you want to continue?';
  return {
    isRunning,
    ask: async (players: Player[]) =>
      (await confirm({ description, yes: 'Continue', look: 'danger' })) && run(players),
  };
}

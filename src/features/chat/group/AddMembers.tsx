import type { User } from '../../../services/accounts';
import type { Conversation } from '../../../services/chat';
import { getPadelList, type Player } from '../../../services/players';
import { useServiceQuery } from '../../../shell/load';
import { useSearch } from '../../../shell/useSearch';
import { levelOf, PlayerPicker, usePicks } from '../../players';
import { membersOf } from '../chats';
import { useMemberChange } from './useMembers';

interface Props {
  group: Conversation;
  user: User;
  isOpen: boolean;
  onClose: () => void;
}

// Anyone who is not in the group, also someone who has left it.
export function AddMembers({ group, user, isOpen, onClose }: Props) {
  const search = useSearch();
  const picks = usePicks<Player>(Infinity);
  const entries = useServiceQuery(getPadelList, [], { when: isOpen });
  const addition = useMemberChange('add', group, user);
  const members = membersOf(group).map(({ _id }) => _id);
  const others = entries.data
    ?.filter(({ user_id }) => user_id && !members.includes(user_id))
    .map(entry => ({ ...entry, _id: entry.user_id }));

  return (
    <PlayerPicker<Player>
      isOpen={isOpen}
      title="Add Members"
      of={{ ...entries, data: others }}
      search={search}
      searchLabel="Search Member"
      picks={picks}
      noteOf={levelOf}
      button="Add"
      busy={addition.isRunning}
      onDone={addition.run}
      onClose={onClose}
    />
  );
}

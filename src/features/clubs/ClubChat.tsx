import { createFacilityChat } from '../../services/chat';
import type { Facility } from '../../services/clubs';
import { useAction } from '../../shell/act';
import { hasScreen, opensIn } from '../../shell/opens';
import { useUser } from '../../store/store';
import { IconButton } from '../../ui/IconButton';

export function ClubChat({ club }: { club: Facility }) {
  const user = useUser();
  const { run } = useAction(createFacilityChat, {
    done: chat => opensIn('Chat', 'MessageBox', { id: chat._id })?.(),
  });
  if (!user || !hasScreen('MessageBox')) return null;
  return (
    <IconButton icon="chat-circle-dots" label="Chat" look="overPicture" onPress={() => run(user, club)} />
  );
}

import { createFacilityChat } from '../../services/chat';
import type { Facility } from '../../services/clubs';
import { useAction } from '../../shell/act';
import { opener } from '../../shell/opens';
import { useUser } from '../../store/store';
import { IconButton } from '../../ui/IconButton';

const messages = (params?: Record<string, unknown>) => opener({ tab: 'Chat', screen: 'MessageBox', params });

// Opens the user's conversation with the club.
export function ClubChat({ club }: { club: Facility }) {
  const user = useUser();
  const { run } = useAction(createFacilityChat, { done: data => messages({ data })?.() });
  if (!user || !messages()) return null;
  return (
    <IconButton icon="chat-circle-dots" label="Chat" look="overPicture" onPress={() => run(user, club)} />
  );
}

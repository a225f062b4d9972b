import type { ApiResult } from '../../services/apiResult';
import type { Conversation } from '../../services/chat';
import { IconButton } from '../../ui/IconButton';
import { useOpenChat } from './ways';

interface Props {
  open: () => Promise<ApiResult<Conversation>>;
  overPicture?: boolean;
}

// In the header of a club, a booking or a match: opens its conversation in the Chat tab.
export function ChatButton({ open, overPicture }: Props) {
  const { run, isRunning } = useOpenChat(open);
  return (
    <IconButton
      icon="chat-circle-dots"
      label="Chat"
      look={overPicture ? 'overPicture' : 'plain'}
      disabled={isRunning}
      onPress={() => run()}
    />
  );
}

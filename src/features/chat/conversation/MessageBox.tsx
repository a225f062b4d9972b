/*
 * Loads a conversation and hands it to ConversationView once both chat and user are there. Until
 * then it shows a screen with outlines or the failure to load.
 */
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Screen } from '../../../ui/Screen';
import { useConversation, type OfConversation } from '../useConversation';
import { ConversationView } from './ConversationView';
import { BubbleOutlines } from './Messages';

export function MessageBox({ id, data, isSupport = false }: OfConversation) {
  const user = useUser();
  const conversation = useConversation({ id, data, isSupport });
  const chat = conversation.data;
  // The key starts the view afresh for another chat, so no selection or open emoji bar carries
  // over.
  if (chat && user) return <ConversationView key={chat._id} chat={chat} user={user} isSupport={isSupport} />;
  // Data is blanked so that Loaded does not take the conversation for ready when only the user is
  // lacking; its child would draw nothing.
  return (
    <Screen name="Conversation" onBack={goBack}>
      <Loaded of={{ ...conversation, data: undefined }} name="The conversation" outline={<BubbleOutlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}

/**
 * The same box with support switched on.
 */
export const Help = ({ id, data }: OfConversation) => <MessageBox id={id} data={data} isSupport />;

import type { ChatMessage, Conversation } from '../../../services/chat';
import { useAction } from '../../../shell/act';
import { ask } from '../../../shell/ask';
import { errorToast, successToast } from '../../../shell/toast';
import { administers, partnerIn } from '../chats';
import type { Thread } from '../thread/thread';

// Asks for whom messages are to go, and has them deleted.
export function useDeletion(chat: Conversation, userId: string, thread: Thread, onEnd: () => void) {
  const title = partnerIn(chat, userId)?.firstname ?? chat.chatname;
  const deletion = useAction(thread.remove, {
    done: () => successToast('Message deleted', title),
    failed: () => errorToast('Something went wrong', title),
  });

  return async (messages: ChatMessage[]) => {
    const mayForAll = administers(chat, userId) || messages.every(({ user }) => user._id === userId);
    const whom = await ask<'everyone' | 'me' | undefined>({
      description:
        'You are about to delete the selected chat. Once you click continue, this action cannot be undone.',
      choices: [
        ...(mayForAll ? [{ title: 'Delete for Everyone', answer: 'everyone', look: 'danger' } as const] : []),
        { title: 'Delete for me', answer: 'me', look: 'danger' },
        { title: 'Cancel', answer: undefined, look: 'outline' },
      ],
    });
    if (whom)
      await deletion.run(
        messages.map(({ _id }) => _id),
        whom,
      );
    onEnd();
  };
}

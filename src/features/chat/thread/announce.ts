import { sendNewMessage, type ChatMessage, type NewMessage } from '../../../services/chat';
import { tellRoom } from '../../../services/live';
import { store } from '../../../store/store';
import { mutedIn } from '../chats';
import { asAuthor } from './message';

// The service only stores a message: its author shows it to those who have the conversation open.
export function announce(room: string, { _id, createdAt, text, image, video, user }: ChatMessage) {
  tellRoom('chat', [{ _id, createdAt, text, image, video, user, room }]);
}

// They get no push, and their chat lists would not know.
export function pingMuted(chatId: string, sender: string) {
  const { privateChats, publicGroups } = store.getState().UserInfo;
  const chat = [...privateChats, ...publicGroups].find(({ _id }) => _id === chatId);
  if (chat) mutedIn(chat).forEach(room => tellRoom('messageRecieved', { room, sender }));
}

// From outside the conversation, as a share is.
export async function sendInto(message: NewMessage) {
  const { chat, sender, content: text, image, video } = message;
  const answer = await sendNewMessage(message);
  const { user } = store.getState().UserInfo;
  if (answer.ok && user) {
    announce(chat, {
      _id: answer.data,
      createdAt: new Date().toISOString(),
      text,
      image,
      video,
      user: asAuthor(user),
    });
    pingMuted(chat, sender);
  }
  return answer;
}

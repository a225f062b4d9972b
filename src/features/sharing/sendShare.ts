import type { Failed } from '../../services/apiResult';
import { uploadMedia } from '../../services/uploads';
import type { Shared } from '../../shell/share';
import { sendInto } from '../chat';

// Answers the conversations that did not take it, with the first reason.
export async function sendShare(
  item: Shared,
  chats: string[],
  sender: string,
): Promise<{ missed: string[]; failure?: Failed }> {
  const image = await addressOf(await item.picture, chats[0] ?? '');
  if (!image.ok) return { missed: chats, failure: image };

  const content = `${item.message} \n ${item.url}`;
  const answers = await Promise.all(
    chats.map(chat => sendInto({ chat, sender, content, ...(image.data && { image: image.data }) })),
  );
  return {
    missed: chats.filter((_, index) => !answers[index]?.ok),
    failure: answers.find(answer => !answer.ok) as Failed | undefined,
  };
}

// A captured card is stored first, under the first conversation that gets it.
async function addressOf(picture: Awaited<Shared['picture']>, chat: string) {
  if (picture === undefined || typeof picture === 'string') return { ok: true as const, data: picture };
  return uploadMedia(picture, `chats/images/${chat}`);
}

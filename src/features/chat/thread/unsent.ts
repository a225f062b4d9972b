import type { PickedMedium } from '../../../platform/media';
import { fitting, needing } from '../../../rules/fitting';
import type { ChatMessage } from '../../../services/chat';
import { saved } from '../../../store/saved';
import { messagesOf, type History } from './history';
import { timeOf } from './message';

// What the user has written and the service has not been seen to take.
export interface Unsent extends Pick<ChatMessage, '_id' | 'createdAt' | 'text' | 'image' | 'video'> {
  medium?: PickedMedium; // until it is uploaded
  isPreviewed?: boolean; // it stands over the composer, not in the conversation
  hasFailed?: boolean;
  doubt?: Doubt; // a request for it has left
}

// Which stored messages can be the one that left: none that is older than `since`, and none of the `known`.
interface Doubt {
  since: number; // the service's time of the newest message that was listed then
  known: string[];
}

// An uploaded medium has an address of its own, whatever its text has become.
const saysTheSame = (unsent: Unsent, { text, image, video, system }: ChatMessage) =>
  !system && image === unsent.image && video === unsent.video && (!!(image ?? video) || text === unsent.text);

export function doubtAbout(unsent: Unsent, history: History): Doubt {
  const since = timeOf(history.listed[0]);
  const recent = [...history.arrived, ...history.listed.filter(message => timeOf(message) >= since)];
  return { since, known: recent.filter(message => saysTheSame(unsent, message)).map(({ _id }) => _id) };
}

// Whether all that was stored since it left has been read.
export const reachesBack = ({ listed, checked, isBehind }: History, { since }: Doubt) =>
  !isBehind && checked > 0 && timeOf(listed[checked - 1]) < since;

// Those that have arrived after all, each with the stored message that it is. One of these counts once; the last to
// leave chooses first, since it has the fewest to choose from.
export function arrivedOf(all: Unsent[], history: History, userId: string) {
  const pairs = new Map<Unsent, ChatMessage>();
  const doubts = all.flatMap(unsent => (unsent.doubt ? { unsent, ...unsent.doubt } : [])).reverse();
  for (const { unsent, since, known } of doubts.sort((one, other) => other.since - one.since)) {
    const taken = [...known, ...[...pairs.values()].map(({ _id }) => _id)];
    const stored = history.listed.findLast(
      message =>
        message.user._id === userId &&
        saysTheSame(unsent, message) &&
        timeOf(message) >= since &&
        !taken.includes(message._id),
    );
    if (stored) pairs.set(unsent, stored);
  }
  return pairs;
}

// The one list of a conversation, the newest first: what waits stands below all that the service holds.
export function conversationOf(history: History, all: Unsent[], userId: string): (ChatMessage | Unsent)[] {
  const arrived = arrivedOf(all, history, userId);
  const waiting = all.filter(unsent => !unsent.isPreviewed && !arrived.has(unsent));
  return [...waiting.reverse(), ...messagesOf(history)];
}

export const isStored = (message: ChatMessage | Unsent): message is ChatMessage => 'user' in message;

type ByChat = Partial<Record<string, Unsent[]>>;

const message = needing<Unsent>(['_id', 'createdAt'], {
  _id: '',
  createdAt: '',
  text: '',
  image: '',
  video: '',
  hasFailed: true,
  doubt: needing<Doubt>(['since', 'known'], { since: 0, known: [''] }),
});

const savedBy = (userId: string) =>
  saved<ByChat>(`unsent ${userId}`, kept =>
    Object.fromEntries(
      Object.entries(fitting<ByChat>(kept, {}) ?? {}).map(([chatId, all]) => [
        chatId,
        fitting<Unsent[]>(all, [message]),
      ]),
    ),
  );

// A file that was not uploaded is gone after a restart, but not its text.
export function saveUnsent(userId: string, chatId: string, all: Unsent[]) {
  const kept = all
    .filter(({ text, image, video }) => text ?? image ?? video)
    .map(({ medium, isPreviewed, ...unsent }) => unsent);
  savedBy(userId).change(chats => ({ ...chats, [chatId]: kept[0] && kept }));
}

export const savedUnsent = (userId: string, chatId: string) => savedBy(userId).now()[chatId];

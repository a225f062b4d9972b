import type { PickedMedium } from '../../../platform/media';
import { forgetCopies } from '../../../platform/media/forgetCopies';
import type { User } from '../../../services/accounts';
import type { ChatDeletionNotice, ChatMessage, ChatReactionChange } from '../../../services/chat';
import { enterRoom } from '../../../services/live';
import { errorToast } from '../../../shell/toast';
import { shared } from '../../../ui/shared';
import { announce, pingMuted } from './announce';
import { deleted, newChanges, reacted } from './changes';
import { behind, doubted, shortened, withMessage, type History } from './history';
import { markSeen } from './markSeen';
import { asAuthor, longestText, tidied } from './message';
import { newOutbox } from './outbox';
import { newReader } from './reader';
import type { Unsent } from './unsent';

export type Thread = ReturnType<typeof newThread>;

interface Draft {
  text: string;
  medium?: PickedMedium;
}

interface Owner {
  user: () => User;
  isOver: () => boolean; // their session is
  sentUnseen?: () => void; // a message got through after they had left the conversation
}

const margin = 8; // messages beyond the screen that are kept ready

// One user's side of a conversation: what was said, what they are writing, and what they do to it. It outlives its
// screen, so that what is on its way gets there.
export function newThread(chatId: string, { user, isOver, sentUnseen }: Owner) {
  const userId = user()._id;
  const draft = shared<Draft>({ text: '' });
  let screensInFront = 0;
  let pingsMuted = true;
  let wanted = 0; // so many messages are on the screen or near it
  let isDue = false; // a read waits for its turn
  let newest: string | undefined; // of the messages that were seen

  const reader = newReader(chatId, userId, page => {
    outbox.settle();
    if (page > 1) return;
    const [latest] = reader.state.get().history.listed;
    markSeen(chatId, userId, { hasNews: latest?._id !== newest });
    newest = latest?._id;
  });

  const outbox = newOutbox({
    chatId,
    author: () => asAuthor(user()),
    reader,
    isOver,
    failed({ message, status }, { _id, text = '', medium, image, video }) {
      errorToast(message, 'Message not sent');
      const isTooLong = status !== undefined && text.length > longestText;
      if (!isTooLong || medium || image || video || draft.get().text) return;
      outbox.drop(_id);
      draft.set({ ...draft.get(), text }); // it can be shortened there
    },
    sent(stored: ChatMessage, unsent?: Unsent) {
      announce(chatId, stored);
      if (pingsMuted) pingMuted(chatId, userId);
      if (unsent?.isPreviewed) {
        const { text, medium } = draft.get();
        draft.set({ text: typedAfter(text, stored.text) });
        if (medium) forgetCopies(medium);
      }
      if (screensInFront === 0) sentUnseen?.();
      read();
    },
  });

  // Only in front: nothing counts as read that nobody has seen.
  function read() {
    if (isDue) return;
    isDue = true;
    void reader.readUntil(({ isBehind, checked }) => {
      isDue = false;
      return screensInFront === 0 || (!isBehind && checked >= wanted);
    });
  }

  function change(changed: (history: History) => History) {
    reader.change(changed);
    read();
  }

  const refresh = () => change(doubted);

  function hear(event: string, told: unknown) {
    if (event === 'connect') return refresh();
    for (const entry of [told].flat().reverse() as { room?: string }[]) {
      if (entry?.room !== chatId) continue;
      if (event === 'chat') change(history => withMessage(history, tidied(entry as ChatMessage)));
      if (event === 'reactions') change(history => reacted(history, entry as ChatReactionChange));
      if (event === 'deletedMsg') change(history => deleted(history, entry as ChatDeletionNotice, userId));
    }
  }

  const previewed = () => outbox.state.get().find(({ isPreviewed }) => isPreviewed);

  // Without one the preview closes, and what it has not sent yet stays unsent.
  function pick(medium?: PickedMedium) {
    const before = previewed();
    if (before) outbox.drop(before._id);
    draft.set({ ...draft.get(), medium });
  }

  return {
    ...newChanges(chatId, user, change),
    reading: reader.state,
    outbox,
    draft,
    refresh,
    catchUp: () => change(behind),
    pick,

    // It is in front from now on. Answers the way out.
    enter({ isSupport = false } = {}) {
      screensInFront++;
      pingsMuted = !isSupport;
      const leave = enterRoom(chatId, hear);
      refresh();
      return () => {
        leave();
        screensInFront--;
      };
    },

    // Its screen is gone.
    close() {
      wanted = 0;
      reader.change(shortened);
    },

    // The oldest message on the screen, counted from the newest.
    show(oldest: number) {
      const before = wanted;
      wanted = oldest + margin;
      if (wanted > before) read();
    },

    // A text leaves the composer at once; a medium stays over it, with its text, until it is sent.
    sendDraft() {
      const { medium } = draft.get();
      const text = draft.get().text.trim() || undefined;
      const before = previewed();
      if (before) outbox.sendAgain(before._id, { text });
      else if (medium) outbox.send({ text, medium, isPreviewed: true });
      else if (text) {
        outbox.send({ text });
        draft.set({ text: '' });
      }
    },
  };
}

// What was typed while a medium was on its way stays.
function typedAfter(typed: string, sent = '') {
  const all = typed.trimStart();
  return all.startsWith(sent) ? all.slice(sent.length).trimStart() : typed;
}

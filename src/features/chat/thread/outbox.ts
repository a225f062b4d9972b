import { alone, hearOtherWindows } from '../../../platform/host';
import { forgetCopies } from '../../../platform/media/forgetCopies';
import type { Failed } from '../../../services/apiResult';
import { sendNewMessage, type ChatMessage } from '../../../services/chat';
import { uploadMedia } from '../../../services/uploads';
import { shared } from '../../../ui/shared';
import { behind, withMessage } from './history';
import type { Reader } from './reader';
import { arrivedOf, doubtAbout, reachesBack, savedUnsent, saveUnsent, type Unsent } from './unsent';

interface Surroundings {
  chatId: string;
  author: () => ChatMessage['user'];
  reader: Reader;
  isOver: () => boolean; // the session is: nothing more leaves in its name
  sent: (stored: ChatMessage, unsent?: Unsent) => void;
  failed: (failure: Failed, unsent: Unsent) => void;
}

let written = 0;

// What is written leaves one after another and once. What doesn't get through stays, marked, until the user decides.
export function newOutbox({ chatId, author, reader, isOver, sent, failed }: Surroundings) {
  const userId = author()._id;
  const state = shared<Unsent[]>([]);
  const inHand = new Set<string>(); // what this window is sending
  let known: Unsent[] | undefined; // as it last lay on the device
  let turn: Promise<unknown> = Promise.resolve();
  let isPosting = false;

  const find = (id: string) => state.get().find(({ _id }) => _id === id);

  function keep(changed: (all: Unsent[]) => Unsent[]) {
    follow();
    state.set(changed(state.get()));
    if (isOver()) return;
    // On its way is only what a window sends: whoever reads it otherwise may send it again.
    const all = state.get().map(unsent => (inHand.has(unsent._id) ? unsent : { ...unsent, hasFailed: true }));
    saveUnsent(userId, chatId, all);
    known = savedUnsent(userId, chatId);
  }

  const change = (id: string, fields: Partial<Unsent>) =>
    keep(all => all.map(unsent => (unsent._id === id ? { ...unsent, ...fields } : unsent)));

  const drop = (id: string) => keep(all => all.filter(({ _id }) => _id !== id));

  // Another window may have written, sent or dropped some since.
  function follow() {
    const there = savedUnsent(userId, chatId);
    if (there === known) return;
    known = there;
    const own = state
      .get()
      .filter(({ _id, medium, isPreviewed }) => medium ?? isPreviewed ?? inHand.has(_id));
    const others = (there ?? []).filter(({ _id }) => !own.some(unsent => unsent._id === _id));
    state.set([...others, ...own].sort((one, other) => one.createdAt.localeCompare(other.createdAt)));
    others.filter(({ hasFailed }) => !hasFailed).forEach(({ _id }) => void alone(_id, () => giveUp(_id)));
  }

  // Nothing goes on by itself after a restart: what is on its way once no window sends it has failed.
  function giveUp(id: string) {
    follow();
    if (!inHand.has(id) && find(id)?.hasFailed !== true) change(id, { hasFailed: true });
  }

  // No other that is in doubt can be this stored message.
  function confirm(id: string, stored: ChatMessage) {
    const unsent = find(id);
    keep(all =>
      all
        .filter(({ _id }) => _id !== id)
        .map(({ doubt, ...other }) => ({
          ...other,
          doubt: doubt && { ...doubt, known: [...doubt.known, stored._id] },
        })),
    );
    sent(stored, unsent);
  }

  // After each page. While a request is out, its answer may still claim what the page shows.
  function settle() {
    if (isPosting) return;
    const own = state.get().filter(({ _id, hasFailed }) => hasFailed || inHand.has(_id));
    const arrived = arrivedOf(own, reader.state.get().history, userId);
    arrived.forEach((stored, { _id }) => confirm(_id, stored));
  }

  // Reads what has been stored since it left. A first request needs to know what was there before: at the start, and after
  // a clearing, nothing is known.
  async function lookFor({ doubt }: Unsent) {
    const { listed, isWhole } = reader.state.get().history;
    const isKnown = listed.length > 0 || isWhole;
    if (!doubt) return isKnown ? undefined : reader.readUntil(({ isBehind }) => !isBehind);
    reader.change(behind);
    const failure = await reader.readUntil(history => reachesBack(history, doubt));
    settle();
    return failure;
  }

  async function post(id: string) {
    const before = find(id);
    const unread = before && (await lookFor(before));
    const unsent = find(id);
    if (unread || !unsent || isOver()) return unread;

    const { text, image, video } = unsent;
    const doubt = doubtAbout(unsent, reader.state.get().history);
    change(id, { doubt });
    isPosting = true;
    const answer = await sendNewMessage({ chat: chatId, sender: userId, content: text, image, video });
    isPosting = false;
    if (answer.ok) {
      const createdAt = new Date().toISOString();
      const stored = { _id: answer.data, createdAt, text, image, video, user: author(), reaction: [] };
      reader.change(history => withMessage(history, stored));
      confirm(id, stored);
    }
    settle();
    // No answer is no refusal.
    if (!answer.ok && answer.status === undefined) await lookFor({ ...unsent, doubt });
    return answer.ok ? undefined : answer;
  }

  // A long upload holds up no text.
  async function upload({ _id, medium, isPreviewed }: Unsent) {
    if (!medium) return undefined;
    const answer = await uploadMedia(medium.file, `chats/${medium.kind}s/${chatId}`);
    if (!answer.ok) return answer;
    change(_id, { [medium.kind]: answer.data, medium: undefined });
    if (!isPreviewed) forgetCopies(medium);
  }

  function inTurn(id: string) {
    const posting = turn.then(() => post(id));
    turn = posting;
    return posting;
  }

  const deliver = ({ _id }: Unsent) =>
    alone(_id, async () => {
      follow();
      const unsent = find(_id);
      if (!unsent) return; // another window was faster
      inHand.add(_id);
      change(_id, { hasFailed: false });
      const failure = (unsent.medium && (await upload(unsent))) ?? (await inTurn(_id));
      inHand.delete(_id);
      const refused = find(_id);
      if (!failure || !refused) return;
      change(_id, { hasFailed: true });
      if (!isOver()) failed(failure, refused);
    });

  function send(words: Pick<Unsent, 'text' | 'medium' | 'isPreviewed'>) {
    const unsent = {
      _id: `unsent-${Date.now()}-${written++}`,
      createdAt: new Date().toISOString(),
      ...words,
    };
    keep(all => [...all, unsent]);
    void deliver(unsent);
  }

  function sendAgain(id: string, words?: Pick<Unsent, 'text'>) {
    const unsent = find(id);
    if (!unsent?.hasFailed) return;
    change(id, { hasFailed: false, ...words });
    void deliver(unsent);
  }

  follow();
  hearOtherWindows(follow);

  return { state, send, sendAgain, drop, settle };
}

/*
 * Plays random conversations between two real threads and a simulated service. Requests, answers
 * and events wait as steps in one world; at each moment a run either takes a step or lets a phone
 * act, so they overlap in an order that the seed decides. After each moment no message may show
 * twice or be skipped. At the end all that waits is answered without failures, both phones read
 * everything again, and what they show and have typed is compared with what the service holds.
 */
import type { User } from '../../../services/accounts';
import type { ApiResult } from '../../../services/apiResult';
import type { ChatDeletionNotice, ChatMessage, NewMessage } from '../../../services/chat';
import { deletedText } from './message';
import { newThread, type Thread } from './thread';
import { conversationOf, isStored, saveUnsent } from './unsent';

let mockWorld: ReturnType<typeof newWorld>;
// The proxy looks a function up in mockWorld at each access, so every run gets its own world
// though the modules load once. Jest lets a mock factory use an outer variable if its name begins
// with mock.
jest.mock(
  '../../../services/chat',
  () => new Proxy({}, { get: (_, name) => mockWorld?.service[name as never] }),
);
jest.mock(
  '../../../services/live',
  () => new Proxy({}, { get: (_, name) => mockWorld?.channel[name as never] }),
);
jest.mock('../../../platform/storage/device', () => {
  const texts = new Map<string, string>();
  return { device: { getString: (key: string) => texts.get(key), set: texts.set.bind(texts) } };
});
jest.mock('../../../platform/push', () => ({}));
jest.mock('./markSeen', () => ({ markSeen: () => {} }));
jest.mock('../../../shell/toast', () => ({ errorToast: () => {} }));

interface Stored {
  message: ChatMessage;
  typed: string;
  hiddenFrom: string[];
  /**
   * True from when the service stores a sent message until its answer arrives. It stays true if
   * the answer is lost or the phone is restarted first.
   */
  isUnanswered?: boolean;
}

/**
 * After 'answer lost' the work is done, after 'refused' and 'request lost' it is not. The two lost
 * ones come without a status, so the outbox has to read the conversation to learn which it was.
 */
type Fate = 'answered' | 'refused' | 'answer lost' | 'request lost';

// The service and its channel. Each request is carried out, and each answer and event delivered, when a run says so.
function newWorld(random: (below: number) => number, hidesAfterCounting: boolean) {
  const stored: Stored[] = [];
  const listeners = new Map<string, (event: string, told?: unknown) => void>();
  let steps: { of: string; take: (isCalm: boolean) => void }[] = [];
  let clock = 0;
  let made = 0;

  const without = (all: Stored[], userId: string) =>
    all.filter(({ hiddenFrom }) => !hiddenFrom.includes(userId)).map(({ message }) => message);

  const heldFor = (userId: string) => without(stored.toReversed(), userId);

  // What is hidden from a user may keep its place: then their pages are not full.
  const pageFor = (userId: string, from: number, to: number) =>
    hidesAfterCounting
      ? without(stored.toReversed().slice(from, to), userId)
      : heldFor(userId).slice(from, to);

  // Two messages may have the same time.
  function add(userId: string, text: string) {
    const createdAt = new Date(1e12 + (clock += random(3))).toISOString();
    const message = { _id: `m${made++}`, text, createdAt, user: { _id: userId, name: userId }, reaction: [] };
    const one: Stored = { message, typed: text, hiddenFrom: [] };
    stored.push(one);
    return one;
  }

  // One step does the work and a second hands over the answer. Other things can happen in between,
  // so a page may be outdated when it arrives.
  const ask = <Answer>(of: string, work: () => Answer) =>
    new Promise<ApiResult<Answer>>(resolve => {
      const fates: Fate[] = ['refused', 'answer lost', 'answer lost', 'request lost'];
      steps.push({
        of,
        take(isCalm) {
          // Of 14 possible draws one is refused, two lose the answer and one loses the request;
          // the other ten find no entry and are answered.
          const fate = (!isCalm && fates[random(14)]) || 'answered';
          const data = fate === 'answered' || fate === 'answer lost' ? work() : undefined;
          const answer =
            fate === 'answered'
              ? { ok: true, status: 200, data }
              : {
                  ok: false,
                  message: fate,
                  ...(fate === 'refused' ? { status: 500 } : { code: 'OUTCOME_UNKNOWN' }),
                };
          steps.push({ of, take: () => resolve(answer as ApiResult<Answer>) });
        },
      });
    });

  // The message is replaced, not altered, so a page that was already read still has it as it was
  // then. A deleted one takes no more changes.
  const change = (id: string, changed: (message: ChatMessage) => Partial<ChatMessage>) =>
    stored
      .filter(({ message }) => message._id === id && message.text !== deletedText)
      .map(one => (one.message = { ...one.message, ...changed(one.message) }));

  const react = (id: string, { user_id, emoji }: { user_id: string; emoji?: string }) =>
    ask(user_id, () => {
      const given = { _id: `${id} ${user_id}`, emoji: emoji!, user_id: { _id: user_id } as never };
      change(id, ({ reaction = [] }) => ({
        reaction: [...reaction.filter(({ _id }) => _id !== given._id), ...(emoji ? [given] : [])],
      }));
      return [given];
    });

  const service = {
    getChatById: (_: string, userId: string, page: number, size: number) =>
      ask(userId, () => pageFor(userId, (page - 1) * size, page * size)),
    sendNewMessage: ({ sender, content }: NewMessage) => {
      let one: Stored | undefined;
      const asking = ask(
        sender,
        () => (one = Object.assign(add(sender, content!), { isUnanswered: true })).message._id,
      );
      void asking.then(({ ok }) => ok && (one!.isUnanswered = false));
      return asking;
    },
    deleteSingleMsg: ({ messageId, userId, for: whom }: ChatDeletionNotice) =>
      ask(userId, () =>
        messageId.forEach(id =>
          whom === 'me'
            ? stored.find(({ message }) => message._id === id)?.hiddenFrom.push(userId)
            : change(id, () => ({ text: deletedText, reaction: [] })),
        ),
      ),
    addReactionMsg: react,
    updateReaction: react,
    removeReaction: (id: string, { user_id }: { user_id: string }) => react(id, { user_id }),
  };

  const world = {
    stored,
    service,
    heldFor,
    add,
    ask,
    entering: '',
    away: new Set<string>(),
    channel: {
      enterRoom(_: string, hear: (event: string, told?: unknown) => void) {
        const userId = world.entering;
        listeners.set(userId, hear);
        return () => listeners.delete(userId);
      },
      // Each phone hears it never, once or twice, and whenever.
      tellRoom(event: string, told: unknown) {
        for (const userId of listeners.keys()) {
          // For a phone that is not away, one event in five is lost and one in five comes twice.
          // The listener is looked up on delivery, so a phone that has left by then hears nothing.
          for (let times = world.away.has(userId) ? 0 : [0, 1, 1, 1, 2][random(5)]!; times > 0; times--)
            steps.push({ of: 'channel', take: () => listeners.get(userId)?.(event, told) });
        }
      },
    },
    reconnect: (userId: string) => world.away.delete(userId) && listeners.get(userId)?.('connect'),
    // The promises of the dropped steps never settle, as in an app that was ended. What the
    // service has already carried out stays stored.
    forget: (userId: string) => (steps = steps.filter(({ of }) => of !== userId)),
    step(isCalm: boolean) {
      // About half of the time the oldest step goes first, otherwise any of them, so answers and
      // events can overtake one another. With none left the result is false, which ends calmDown.
      const [step] = steps.splice(random(2) ? 0 : random(steps.length), 1);
      step?.take(isCalm);
      return step !== undefined;
    },
  };
  return world;
}

/**
 * Ids are m0, m1 and so on in the order of storing, so a greater number is a newer message.
 */
const numberOf = ({ _id }: ChatMessage) => Number(_id.slice(1));

// Until nothing is left to do.
const settled = () => new Promise(setImmediate);

async function run(seed: number) {
  let dice = seed * 7919;
  // The choices come from the seed, so those of a failing run can be repeated. Seed 1 starts with
  // 7919, which becomes 382258049, and the remainder by 70 gives 19 messages to begin with. The
  // lower bound of 1 turns a draw from an empty list into index 0, which finds nothing.
  const random = (below: number) => (dice = (dice * 48271) % 2147483647) % Math.max(below, 1);
  const anyOf = <One>(all: One[]) => all[random(all.length)];
  const world = (mockWorld = newWorld(random, seed % 2 === 0));
  const burst = (count: number) => {
    for (let more = count; more > 0; more--) {
      const { message } = world.add('third', `news ${world.stored.length}`);
      // A burst of five or more is not told to the room, so phones find it only by reading. The
      // time that is told can't be parsed; the one from the page has to replace it by the end.
      if (count < 5)
        world.channel.tellRoom('chat', [{ ...message, createdAt: 'a wrong clock', room: 'chat' }]);
    }
  };
  burst(random(70));

  const phones = ['asha', 'bala'].map(userId => {
    // The device's map outlives a run, so what the last seed left unsent has to go first.
    saveUnsent(userId, 'chat', []);
    const phone = {
      userId,
      typed: [] as string[],
      thread: undefined as never as Thread,
      leave: undefined as (() => void) | undefined,
    };
    return { ...phone, thread: start(userId) };
  });
  type Phone = (typeof phones)[number];

  function start(userId: string) {
    return newThread('chat', {
      user: () => ({ _id: userId, firstname: userId }) as User,
      isOver: () => false,
    });
  }

  function leaveOrReturn(phone: Phone) {
    world.entering = phone.userId;
    phone.leave = phone.leave ? void phone.leave() : phone.thread.enter();
    if (!phone.leave && random(2)) phone.thread.close();
  }

  const shown = ({ thread, userId }: Phone) =>
    conversationOf(thread.reading.get().history, thread.outbox.state.get(), userId);
  const anyStored = (phone: Phone) => anyOf(shown(phone).filter(isStored));
  const anyMarked = ({ thread }: Phone) =>
    anyOf(thread.outbox.state.get().filter(({ hasFailed }) => hasFailed));

  function write({ thread, typed }: Phone) {
    const text = random(2) ? 'ok' : `text ${typed.length}`;
    typed.push(text);
    thread.draft.set({ text });
    thread.sendDraft();
  }

  const sendAgain = (phone: Phone) => phone.thread.outbox.sendAgain(anyMarked(phone)?._id ?? '');
  const scroll = (phone: Phone) =>
    phone.thread.show(random(2) ? shown(phone).length : random(shown(phone).length));

  const acts: ((phone: Phone) => unknown)[] = [
    ...[write, write, write, sendAgain, sendAgain, scroll, scroll, leaveOrReturn],
    () => burst(1),
    () => random(3) || burst(15 + random(30)),
    ({ userId }) => world.reconnect(userId) || world.away.add(userId),
    phone => {
      const ids = [anyStored(phone), anyStored(phone)].flatMap(message => message?._id ?? []);
      return phone.thread.remove(ids, random(2) ? 'me' : 'everyone');
    },
    // On another device of the same user.
    ({ userId }) => anyOf(world.stored)?.hiddenFrom.push(userId),
    phone => {
      const message = anyStored(phone);
      const own = message?.reaction?.find(({ user_id }) => user_id._id === phone.userId);
      if (message && own && random(2)) return phone.thread.takeBack(message._id, own);
      return message && phone.thread.react(message, anyOf(['👍', '😂'])!);
    },
    async ({ userId, thread }) => {
      if (random(4)) return;
      const whom = random(2) ? 'me' : 'everyone';
      const hidden = whom === 'me' ? [userId] : ['asha', 'bala'];
      const { ok } = await world.ask(userId, () =>
        world.stored.forEach(one => one.hiddenFrom.push(...hidden)),
      );
      if (ok) thread.cleared(whom);
    },
    // The app is ended, whatever was on its way, and started again.
    async phone => {
      if (random(3)) return;
      world.forget(phone.userId);
      // Leaving has to come before the new thread enters: it removes the user's listener, which
      // would then be the new one.
      if (phone.leave) leaveOrReturn(phone);
      phone.thread = start(phone.userId);
      leaveOrReturn(phone);
    },
  ];

  async function calmDown() {
    // An answer may lead to further requests, so this goes on until no step is left.
    do await settled();
    while (world.step(true));
  }

  phones.forEach(leaveOrReturn);
  for (let moment = 0; moment < 150; moment++) {
    // About two moments in three take a step. An act is not awaited, since its answers come only
    // with later steps.
    if (random(3)) world.step(false);
    else void anyOf(acts)!(anyOf(phones)!);
    await settled();
    for (const phone of phones) {
      const ids = shown(phone).map(({ _id }) => _id);
      if (new Set(ids).size < ids.length) throw new Error(`Seed ${seed}: a message shows twice`);
      const listed = phone.thread.reading.get().history.listed.map(numberOf);
      // The stretch between the newest and the oldest listed message has to be complete: with 9, 8
      // and 6 listed, a held 7 was skipped. With nothing listed the comparisons are false, and
      // nothing counts as skipped.
      const between = world
        .heldFor(phone.userId)
        .map(numberOf)
        .filter(one => one < listed[0]! && one > listed.at(-1)!);
      if (between.some(one => !listed.includes(one))) throw new Error(`Seed ${seed}: a message is skipped`);
    }
  }
  await calmDown();

  // Entering again makes a thread doubt what it holds, and Infinity is never reached, so it reads
  // on until the history is whole. This makes up for the events and reads that failed on the way.
  for (const phone of phones) {
    if (phone.leave) leaveOrReturn(phone);
    leaveOrReturn(phone);
    phone.thread.show(Infinity);
  }
  await calmDown();

  const told = ({ _id, text, createdAt, reaction }: ChatMessage) =>
    [_id, text, createdAt, reaction?.map(({ _id, emoji }) => _id + emoji)].join();
  for (const phone of phones) {
    const { userId, typed } = phone;
    const all = shown(phone);
    expect({ seed, shown: all.filter(isStored).map(told) }).toEqual({
      seed,
      shown: world.heldFor(userId).map(told),
    });

    const waiting = all.filter(one => !isStored(one));
    expect({ seed, waiting }).toMatchObject({ seed, waiting: waiting.map(() => ({ hasFailed: true })) });
    for (const text of new Set(typed)) {
      const sent = world.stored.filter(one => one.message.user._id === userId && one.typed === text);
      // Nobody can find what was deleted before its author had heard of it.
      const traceless = sent.filter(
        one => one.isUnanswered && (one.message.text === deletedText || one.hiddenFrom.includes(userId)),
      );
      // Each typed text has to be either stored or waiting. With 'ok' typed three times, two
      // stored and one waiting give 0. One stored and one waiting give -1, so one is lost; three
      // stored and one waiting give 1, which is allowed only if one of them is traceless.
      const extra =
        sent.length +
        waiting.filter(one => one.text === text).length -
        typed.filter(one => one === text).length;
      if (extra < 0 || extra > traceless.length)
        throw new Error(`Seed ${seed}: ${userId}'s "${text}" is ${extra < 0 ? 'lost' : 'doubled'}`);
    }
  }
}

test('two phones show what the service holds, and nothing typed is lost or doubled, whatever happens', async () => {
  for (let seed = 1; seed <= 3500; seed++) await run(seed);
}, 600_000);

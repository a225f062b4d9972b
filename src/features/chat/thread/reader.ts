import type { Failed } from '../../../services/apiResult';
import { getChatById } from '../../../services/chat';
import { shared } from '../../../ui/shared';
import { blank, doubted, nextPage, withPage, type History, type Page } from './history';
import { tidied } from './message';

export interface Reading {
  history: History;
  isKnown: boolean; // a page has come
  failure?: Failed; // of the last request
}

export type Reader = ReturnType<typeof newReader>;

const mostSlips = 3;
const unsteady: Failed = { ok: false, code: 'UNSTEADY', message: 'The conversation keeps changing.' };

// Holds a conversation's history and reads its pages, one at a time.
export function newReader(chatId: string, userId: string, onPage: (page: number) => void) {
  const state = shared<Reading>({ history: blank, isKnown: false });
  let meanwhile: ((history: History) => History)[] | undefined;
  let turn: Promise<unknown> = Promise.resolve();

  // A page that is on its way may be older than the change, which is then made once more on top of it.
  function change(changed: (history: History) => History) {
    meanwhile?.push(changed);
    state.set({ ...state.get(), history: changed(state.get().history) });
  }

  async function read(wanted: Page): Promise<Failed | 'slipped' | undefined> {
    const changes = (meanwhile = [] as NonNullable<typeof meanwhile>);
    if (state.get().failure) state.set({ ...state.get(), failure: undefined });
    const answer = await getChatById(chatId, userId, wanted.page, wanted.size);
    meanwhile = undefined;
    if (!answer.ok) return answer;

    const rows = [answer.data].flat().filter(Boolean).map(tidied);
    const merged = withPage(state.get().history, wanted, rows);
    if (!merged) {
      change(doubted);
      return 'slipped';
    }
    state.set({ history: changes.reduce((history, changed) => changed(history), merged), isKnown: true });
    onPage(wanted.page);
  }

  async function readOn(isEnough: (history: History) => boolean) {
    for (let slips = 0; ;) {
      const { history } = state.get();
      const wanted = isEnough(history) ? undefined : nextPage(history);
      if (!wanted) return undefined;
      const outcome = await read(wanted);
      const failure = outcome === 'slipped' ? (++slips > mostSlips ? unsteady : undefined) : outcome;
      if (!failure) continue;
      state.set({ ...state.get(), failure });
      return failure;
    }
  }

  // Answers why it could not.
  function readUntil(isEnough: (history: History) => boolean) {
    const reading = turn.then(() => readOn(isEnough));
    turn = reading;
    return reading;
  }

  return { state, change, readUntil };
}

import type { ChatMessage } from '../../../services/chat';
import { timeOf } from './message';

// What a phone knows of a conversation. Both lists have the newest message first.
export interface History {
  listed: ChatMessage[]; // as pages told them: in the service's order, and without a gap
  arrived: ChatMessage[]; // sent or heard since, until page 1 says where they belong
  checked: number; // so many of the listed were read since the phone last may have missed something
  isBehind: boolean; // page 1 is due
  isWhole: boolean; // the listed reach back to the first message
  next?: number; // the page that goes on after one that was not full
}

export interface Page {
  page: number;
  size: number;
}

const pageSize = 20;

export const blank: History = { listed: [], arrived: [], checked: 0, isBehind: true, isWhole: false };

export const behind = (history: History): History => ({ ...history, isBehind: true });

// What is held stays in sight, but is read again from the newest on.
export const doubted = (history: History): History => ({
  ...history,
  checked: 0,
  isBehind: true,
  next: undefined,
});

// Enough to show at once when the conversation is opened again.
export const shortened = (history: History): History =>
  doubted(
    history.listed.length > pageSize
      ? { ...history, listed: history.listed.slice(0, pageSize), isWhole: false }
      : history,
  );

// Pages are numbered from the newest message, so they slide whenever one comes or goes. The next page is therefore one
// that still holds the last checked message, of the size that brings most beyond it: that proves that nothing is skipped.
// A page that is not full has lost the messages that are hidden from the user, or is the last one. Where hidden ones keep
// their places, pages only slide towards older ones: one after the other skips nothing, until one is empty.
export function nextPage({ listed, checked, isBehind, isWhole, next }: History): Page | undefined {
  if (isBehind) return { page: 1, size: pageSize };
  if (isWhole && checked === listed.length) return undefined;
  if (next) return { page: next, size: pageSize };
  const last = Math.max(0, checked - 1);
  const beyond = (size: number) => size - (last % size);
  let size = pageSize;
  for (let smaller = pageSize - 1; smaller >= pageSize / 2; smaller--) {
    if (beyond(smaller) > beyond(size)) size = smaller;
  }
  return { page: Math.floor(last / size) + 1, size };
}

// From where it meets the checked messages, a page replaces what was held. Older ones stay if it ends on one of them.
// Nothing when it has slid too far to tell.
export function withPage(history: History, { page, size }: Page, rows: ChatMessage[]): History | undefined {
  const { listed, checked, next } = history;
  const places = new Map(listed.map(({ _id }, place) => [_id, place]));
  const placeOf = (row?: ChatMessage) => places.get(row?._id ?? '') ?? Infinity;

  const goesOn = page === next && timeOf(rows[0]) <= timeOf(listed[checked - 1]);
  const meets = page === 1 ? 0 : rows.findIndex(row => placeOf(row) < checked);
  if (meets < 0 && !goesOn) return undefined;
  const ends = placeOf(rows.at(-1)) + 1;
  const hasGaps = rows.length < size || (next !== undefined && (page > 1 || ends < Infinity));
  if (page > 1 && ends <= checked && !hasGaps) return undefined;

  const start = page === 1 ? 0 : Math.min(checked, placeOf(rows[meets]));
  const read = [...listed.slice(0, start), ...rows.slice(Math.max(0, meets))];
  const all = eachOnce([...read, ...listed.slice(ends)]);
  const nowChecked = Math.min(all.length, read.length + Math.max(0, checked - ends));
  // A service may answer every further number with its last page.
  const isRepeated = page > 1 && ends <= checked && page * size > nowChecked + 3 * pageSize;
  return {
    listed: all,
    arrived: page === 1 ? [] : history.arrived,
    checked: nowChecked,
    isBehind: page > 1 && history.isBehind,
    isWhole: rows.length === 0 || isRepeated || (ends < Infinity && history.isWhole),
    next: hasGaps ? Math.floor(Math.max(page * size, nowChecked) / pageSize) + 1 : undefined,
  };
}

const eachOnce = (messages: ChatMessage[]) => [...new Map(messages.map(one => [one._id, one])).values()];

// One that has arrived late may have come with an older page since.
export const messagesOf = ({ arrived, listed }: History) => [
  ...arrived.filter(message => !holds(listed, message)),
  ...listed,
];

const holds = (messages: ChatMessage[], { _id }: ChatMessage) => messages.some(held => held._id === _id);

export function withMessage(history: History, message: ChatMessage): History {
  if (holds(history.arrived, message) || holds(history.listed, message)) return history;
  return { ...history, arrived: [message, ...history.arrived], isBehind: true };
}

export function withChanged(history: History, ids: string[], change: (held: ChatMessage) => ChatMessage) {
  const changed = (message: ChatMessage) => (ids.includes(message._id) ? change(message) : message);
  return { ...history, listed: history.listed.map(changed), arrived: history.arrived.map(changed) };
}

export function without(history: History, ids: string[]): History {
  const stays = ({ _id }: ChatMessage) => !ids.includes(_id);
  return {
    ...history,
    listed: history.listed.filter(stays),
    arrived: history.arrived.filter(stays),
    checked: history.listed.slice(0, history.checked).filter(stays).length,
  };
}

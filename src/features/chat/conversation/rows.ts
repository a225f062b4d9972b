import dayjs, { type Dayjs } from 'dayjs';

import { firstLetters } from '../../../rules/cut';
import type { ChatMessage, ChatReaction } from '../../../services/chat';
import type { Unsent } from '../thread/unsent';

// Messages keep the phone's own time, as in every messenger.
const momentOf = (time: unknown) => dayjs(typeof time === 'string' ? time : NaN);

export const timeOf = (time: string) => (momentOf(time).isValid() ? momentOf(time).format('hh:mm a') : '');

function dayOf(time: string, today: Dayjs) {
  const day = momentOf(time);
  if (!day.isValid()) return undefined;
  if (day.isSame(today, 'day')) return 'Today';
  return day.isSame(today.subtract(1, 'day'), 'day') ? 'Yesterday' : day.format('ddd, DD MMM YYYY');
}

// Above the first message of each day. While older ones may still come, nobody knows whether the oldest is one.
export function dayAbove(
  { createdAt }: ChatMessage | Unsent,
  older: ChatMessage | Unsent | undefined,
  isWhole: boolean,
  today: string,
) {
  const isFirst = older ? !momentOf(older.createdAt).isSame(momentOf(createdAt), 'day') : isWhole;
  return isFirst ? dayOf(createdAt, dayjs(today)) : undefined;
}

// The emoji of the first three, each once, and how many there are in all.
export function summaryOf(reactions: ChatReaction[]) {
  const emoji = [...new Set(reactions.slice(0, 3).map(({ emoji }) => emoji))];
  return [...emoji, ...(reactions.length > 1 ? [reactions.length] : [])].join(' ');
}

// What tells a message from the others by ear.
export const gistOf = ({ text, video }: ChatMessage | Unsent) =>
  text ? firstLetters(text, 40) : video ? 'Video' : 'Picture';

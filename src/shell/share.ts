import type { shareText } from '../rules/shareText';
import type { FormFile } from '../services/form';
import { shared } from '../ui/shared';

// The sheet doesn't wait for a card to be drawn. One that fails is no picture.
type Card = Promise<FormFile | undefined>;

// One item that goes to friends, groups, the feed or another app.
export interface Shared {
  message: string;
  url: string;
  scoreCard?: string; // the score lines of a match result
  picture?: string | Card; // the item's own picture, or a captured card
}

type Kinds = Parameters<typeof shareText>[0];

export interface ToShare<Kind extends Kinds = Kinds> {
  kind: Kind;
  record: Parameters<typeof shareText<Kind>>[1];
  card?: Card;
}

const asked = shared<ToShare | undefined>(undefined);

export const useShared = asked.useValue;

// Closes the sheet, or only that of one item. Answers whether it was open.
export function endShare(item = asked.get()) {
  const isOpen = asked.get() === item;
  if (isOpen) asked.set(undefined);
  return isOpen;
}

// Opens the share sheet on an item: `share('club', club)`. A captured card takes the place of the item's own picture.
export const share = <Kind extends Kinds>(kind: Kind, record: ToShare<Kind>['record'], card?: Card) =>
  asked.set({ kind, record, card });

// What a player chooses before entering a club event, and what follows from it.
import type { Coupon } from '../../../services/clubs';
import type { EventCategory, InvitedPartner } from '../../../services/events';
import type { Player } from '../../../services/players';

export type Partner = Player | InvitedPartner;

export interface Choices {
  categoryId?: string;
  packageAt: number;
  extraIds: string[]; // the further categories of a package, in the order in which they were added
  isSolo: boolean;
  partner?: Partner; // stays while a category is chosen that is played alone
  coupon?: Coupon;
}

export const noChoices = (byCategory: boolean): Choices => ({
  packageAt: 0,
  extraIds: [],
  isSolo: byCategory,
});

export const withCategory = ({ _id, match_type }: EventCategory): Partial<Choices> => ({
  categoryId: _id,
  packageAt: 0,
  extraIds: [],
  isSolo: ['individual', 'solo', 'singles'].includes(match_type?.[0]?.toLowerCase() ?? ''),
});

export type Entry = ReturnType<typeof entryOf>;

// `left` are the categories that the player can still enter; an event without categories has no such list.
export function entryOf(
  { categoryId, packageAt, extraIds, isSolo, partner, coupon }: Choices,
  left?: EventCategory[],
) {
  const category = left?.find(({ _id }) => _id === categoryId);
  const packages = category?.packages?.[0]?.base_price === '' ? [] : (category?.packages ?? []);
  const fee = packages[packageAt];
  const others = (left ?? []).filter(other => other !== category);
  const extras = extraIds.flatMap(id => others.find(({ _id }) => _id === id) ?? []);
  return {
    byCategory: left !== undefined,
    category,
    packages,
    fee,
    extras,
    addable: others.filter(other => !extras.includes(other)),
    freeCount: (Number(fee?.no_of_free_registration) || 1) - 1 - extras.length,
    isSolo,
    partner: isSolo ? undefined : partner,
    isForTwo: !isSolo && (left !== undefined || partner !== undefined), // a doubles category is priced so at once
    coupon,
  };
}

// Why it can't be sent yet.
export function problemWith({ byCategory, category, freeCount, addable, isSolo, partner }: Entry) {
  if (byCategory && !category) return 'Please select category';
  if (category && !category.match_type?.[0]) return 'Please select match type';
  if (freeCount > 0 && addable.length > 0) return `Please select ${freeCount} more free category`;
  if (!isSolo && !partner)
    return byCategory ? 'Please select a player.' : 'Please select a player or go solo.';
}

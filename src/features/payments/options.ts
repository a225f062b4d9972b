// The ways to pay less, or otherwise.
export type Option = 'coupon' | 'pass' | 'membership' | 'coins' | 'atClub' | 'split';

// What each of them leaves no room for while it is on.
const hides: Record<Option, Option[]> = {
  membership: ['coupon', 'pass', 'coins', 'atClub', 'split'],
  pass: ['coupon', 'coins', 'atClub', 'split'],
  atClub: ['coupon', 'split'],
  coupon: [],
  coins: [],
  split: [],
};

export const isOffered = (option: Option, chosen: Option[]) =>
  !chosen.some(other => hides[other].includes(option));

export const withRoomFor = (option: Option, chosen: Option[]) =>
  chosen.filter(other => !hides[option].includes(other));

// What is not offered can't be turned on either, however late its answer comes.
export function withOption(option: Option, isOn: boolean, chosen: Option[]) {
  const others = chosen.filter(other => other !== option);
  if (!isOn) return others;
  return isOffered(option, others) ? [...withRoomFor(option, others), option] : chosen;
}

import type { Place } from './bracketLayout';
import { isWaiting } from './rounds';

export interface Variant {
  label: (place: Place) => string; // above a slot
  bye: string; // in a slot without a player
  hasLead: (place: Place) => boolean;
  hasEye: (place: Place) => boolean;
  notDrawn: string;
}

const draw: Variant = {
  label: ({ slot }) => (slot.match_number ? `Match ${slot.match_number}` : ''),
  bye: 'BYE',
  hasLead: () => true,
  hasEye: ({ slot }) => !isWaiting(slot),
  notDrawn: 'Knockouts have not been scheduled yet',
};

// It counts teams, and passes over byes: no line leads from one, and no eye tells of it.
const leaderboard: Variant = {
  label: ({ position }) => `Team${position + 1}`,
  bye: '',
  hasLead: ({ slot, round }) => round > 1 || !slot.isBaised,
  hasEye: ({ slot, round }) => !isWaiting(slot) && (round > 1 || slot.isBaised === false),
  notDrawn: 'Knockouts not drawn yet',
};

export const variants = { draw, leaderboard };

export type VariantName = keyof typeof variants;

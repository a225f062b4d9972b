// The sports that are played here, in the order in which they are offered. A new one is a row.
import type { art } from '../ui/art';
import type { IconName } from '../ui/Icon';

interface SportRow {
  value: string; // as records write it, some with capitals
  title: string;
  icon: IconName;
  court: keyof typeof art; // its picture
  hasSingles: boolean; // besides doubles
  ratesSinglesApart: boolean; // a player then has two levels
  counts: 'games' | 'points'; // in a set; games end at 7
}

const pickleball = {
  value: 'pickleball',
  title: 'Pickleball',
  icon: 'sport-pickleball',
  court: 'pickleball-court',
  hasSingles: true,
  ratesSinglesApart: true,
  counts: 'points',
} as const satisfies SportRow;

export const sports = [
  {
    value: 'padel',
    title: 'Padel',
    icon: 'sport-padel',
    court: 'padel-court',
    hasSingles: false,
    ratesSinglesApart: false,
    counts: 'games',
  },
  pickleball,
] as const satisfies SportRow[];

export type Sport = (typeof sports)[number]['value'];

// Records write one sport with and without a capital.
export const isSport = (name: string | undefined, sport: string) =>
  name?.toLowerCase() === sport.toLowerCase();

export const knownSport = (name?: string) => sports.find(({ value }) => isSport(name, value));

// What is not in the table is taken for pickleball.
export const sportOf = (name?: string) => knownSport(name) ?? pickleball;

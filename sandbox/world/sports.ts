import type { Sport } from '../../src/rules/sports.ts';

// As tournaments write them, and as coaches do. The types ask for each sport of the app.
const names: Record<Sport, string> = { padel: 'Padel', pickleball: 'Pickleball' };

export const sports = Object.keys(names) as Sport[];
export const sportNames = Object.values(names);

import type { SetScore } from '../services/matches';

// A match's sets as they are saved. For a side that nobody has entered the services write '-', an empty text, or nothing.
export const setsOf = (saved: (Partial<SetScore> | null)[] = []): SetScore[] =>
  saved.map(set => ({ score1: sideOf(set?.score1), score2: sideOf(set?.score2) }));

const sideOf = (games?: string) => String(games ?? '') || '-';

export const openSet: SetScore = { score1: '-', score2: '-' };

import { useSyncExternalStore } from 'react';

import type { WinnerPointsRound } from '../../../services/tournaments';
import { draft } from '../../../store/drafts';
import { pointsDraft } from '../schedule/keptEntries';

// 'R1', but 'QF' as it stands.
export const roundName = ({ round = '' }: WinnerPointsRound) =>
  /^\d/.test(String(round)) ? `R${round}` : String(round);

// How many rounds a knockout of so many teams has.
export const calculateRounds = (teams: number) => (teams > 0 ? Math.ceil(Math.log2(teams)) : 0);

const proposed = (teams: number): WinnerPointsRound[] =>
  Array.from({ length: calculateRounds(teams) }, (_, at) => ({
    round: at + 1,
    points: 50 * (at + 1),
    _id: at + 1,
  }));

const planned = (categoryId: string) =>
  draft<{ teams: number; table: WinnerPointsRound[] }>(pointsDraft(categoryId), { teams: 0, table: [] });

// What the rounds of a category that isn't drawn yet will be worth. The organiser's own table holds for the number of
// teams that it was made for.
export function usePlannedPoints(categoryId: string, teams: number) {
  const { subscribe, now } = planned(categoryId);
  const own = useSyncExternalStore(subscribe, now);
  return (own.teams === teams && own.table) || proposed(teams);
}

export const planPoints = (categoryId: string, teams: number, table: WinnerPointsRound[]) =>
  planned(categoryId).put({ teams, table });

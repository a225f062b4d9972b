import type { Figure, StandingsRow } from '../../../services/tournamentMatches';
import { addedTo, type TypedCells } from './typedCells';

export const figures: [Figure, title: string][] = [
  ['points', 'Points'],
  ['matchesPlayed', 'Matches Played'],
  ['matchesWon', 'Matches Won'],
  ['matchesLost', 'Matches Lost'],
  ['matchDifference', 'Match Diff'],
  ['setsPlayed', 'Sets\nPlayed'],
  ['setsWon', 'Sets\nWon'],
  ['setsLost', 'Sets\nLost'],
  ['setsDifference', 'Sets\nDiff'],
  ['gamesPlayed', 'Games\nPlayed'],
  ['gamesWon', 'Games\nWon'],
  ['gamesLost', 'Games\nLost'],
  ['gamesDifference', 'Games\nDiff'],
  ['seeding', 'Seeding'],
  ['head_to_head', 'Head To Head'],
];

// An emptied cell is 0, any other the number that it begins with.
const figureIn = (text: string) => (text === '' ? 0 : Number.parseFloat(text));

// A seed is replaced. All else is counted, and may have grown since it was typed.
export const corrected = (rows: StandingsRow[], typed: TypedCells): StandingsRow[] =>
  rows.map(row => {
    const cells = figures.flatMap(([figure]) => {
      const { text, over } = typed[row.id]?.[figure] ?? {};
      if (text === undefined) return [];
      const entered = figureIn(text);
      return [[figure, figure === 'seeding' ? entered : addedTo(row[figure], entered, over)]];
    });
    return { ...row, ...Object.fromEntries(cells) };
  });

// Names the first cell that holds no number: it may be far out of sight.
export function faultIn(rows: StandingsRow[], typed: TypedCells) {
  for (const row of corrected(rows, typed)) {
    const [, title] = figures.find(([figure]) => Number.isNaN(row[figure])) ?? [];
    if (title) return `${title.replace('\n', ' ')} of ${row.team1Name} is not a number.`;
  }
}

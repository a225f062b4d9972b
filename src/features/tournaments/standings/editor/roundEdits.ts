// The organiser's changes to what the rounds are worth.
import type { WinnerPointsRound } from '../../../../services/tournaments';
import { wholeNumberIn, type TypedCells } from '../typedCells';

export interface RoundEdits {
  typed: TypedCells;
  removed: string[];
}

/**
 * One object serves as the start of every editing, so changes have to copy it and never write into
 * it.
 */
export const noRoundEdits: RoundEdits = { typed: {}, removed: [] };

/**
 * A round without an _id goes by its name, as a string, since the ids are compared with those in
 * `removed`.
 */
export const roundId = ({ _id, round }: WinnerPointsRound) => String(_id ?? round);

export const keptRounds = (table: WinnerPointsRound[], removed: string[]) =>
  table.filter(entry => !removed.includes(roundId(entry)));

export const editedRounds = (table: WinnerPointsRound[], { typed, removed }: RoundEdits) =>
  keptRounds(table, removed).map(entry => {
    // Only typed cells change. Points replace the old ones instead of adding to them, and an
    // emptied name becomes '0'.
    const { round, points } = typed[roundId(entry)] ?? {};
    return {
      ...entry,
      ...(round && { round: round.text || '0' }),
      ...(points && { points: wholeNumberIn(points.text) }),
    };
  });

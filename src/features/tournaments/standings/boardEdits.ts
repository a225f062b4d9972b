// The organiser's changes to a leaderboard. Its columns have no ids and may share a name, so the edits number those
// that they began with and find them again in every later answer.
import type { LeaderboardRow, RoundPoints } from '../../../services/tournamentMatches';
import { addedTo, wholeNumberIn, type TypedCells } from './typedCells';

// `points` is what every team starts with in an added one.
export interface RoundColumn extends RoundPoints {
  key: string;
}

export interface BoardEdits {
  began: RoundColumn[];
  added: RoundColumn[];
  removed: string[];
  typed: TypedCells;
}

export const boardEditsOf = ([first]: LeaderboardRow[]): BoardEdits => ({
  began: (first?.round_wised_points ?? []).map(({ round }, at) => ({ key: `${at}`, round, points: 0 })),
  added: [],
  removed: [],
  typed: {},
});

export const isEdited = ({ added, removed, typed }: BoardEdits) =>
  added.length + removed.length + Object.keys(typed).length > 0;

export const withColumn = (edits: BoardEdits, column: RoundPoints): BoardEdits => ({
  ...edits,
  added: [...edits.added, { ...column, key: `added ${edits.added.length}` }],
});

export const withoutColumn = (edits: BoardEdits, key: string): BoardEdits => ({
  ...edits,
  removed: [...edits.removed, key],
});

export const named = <Entry extends Pick<RoundPoints, 'round'>>(list: Entry[], round: Entry['round']) =>
  list.filter(entry => String(entry.round) === String(round));

// A team's entries with the columns added and removed, each under its column's key.
export function entriesOf(stored: RoundPoints[], edits: Omit<BoardEdits, 'typed'>): RoundColumn[] {
  const { began, added, removed } = edits;
  const isKept = ({ key }: RoundColumn) => !removed.includes(key);
  const wanted = [...began, ...added].filter(isKept);
  const renamed = began.filter(column => isKept(column) && named(stored, column.round).length === 0);

  const entries = stored.map(({ round, points }, at) => {
    // More or fewer of a name than before: a save went through, though its answer may not have come.
    const isSaved = named(stored, round).length !== named(began, round).length;
    const column = named(isSaved ? wanted : began, round)[named(stored.slice(0, at), round).length];
    return { key: (column ?? renamed.shift())?.key ?? `other ${at}`, round, points };
  });
  const toAdd = added.filter(({ key }) => !entries.some(entry => entry.key === key));
  return [...entries, ...toAdd].filter(isKept);
}

// Totals and ranks are the service's to work out.
export const editedBoard = (rows: LeaderboardRow[], edits: BoardEdits) =>
  rows.map(row => ({
    ...row,
    round_wised_points: entriesOf(row.round_wised_points ?? [], edits).map(({ key, round, points = 0 }) => {
      const cell = edits.typed[row._id]?.[key];
      return { round, points: cell ? addedTo(points, wholeNumberIn(cell.text), cell.over) : points };
    }),
  }));

/*
 * Checks how edits to a leaderboard are merged into a newer answer of the service. Each case
 * begins the edits on the board as it was seen, applies them in order, merges them into the newest
 * board and compares that with what should be sent. Boards are written as short strings and hold a
 * single team, 'team', whose id the typed cells use.
 */
import type { LeaderboardRow } from '../../../services/tournamentMatches';
import { boardEditsOf, editedBoard, withColumn, withoutColumn, type BoardEdits } from './boardEdits';

// One team's row: '1:50 Bonus:5'.
const board = (entries: string): LeaderboardRow[] => [
  {
    _id: 'team',
    rank: 1,
    points: 0,
    round_wised_points: entries
      .split(' ')
      .map(entry => entry.split(':') as [string, string])
      .map(([round, points]) => ({ round, points: Number(points) })),
  },
];

type Edit = (edits: BoardEdits) => BoardEdits;
/**
 * It replaces all typed cells, so a case can hold one typed figure at a time. Keys are positions
 * in the seen board, '0' for its first column, or 'added 0' for the first added one.
 */
const type =
  (key: string, over: string, text: string): Edit =>
  edits => ({ ...edits, typed: { team: { [key]: { text, over } } } });
const add: Edit = edits => withColumn(edits, { round: 'B', points: 2.5 });
const remove =
  (key: string): Edit =>
  edits =>
    withoutColumn(edits, key);

// In the case of the renamed round, '1' is removed and '1:0 F:0' comes back. F matches no name
// from the beginning, and of the kept columns only the third, key '2', has lost its name; so F
// takes that key and the 7 typed under it.
test.each<[what: string, seen: string, edits: Edit[], newest: string, sent: string]>([
  ['a score locked meanwhile stays', '1:50 2:0', [type('0', '50', '60')], '1:50 2:100', '1:60 2:100'],
  ['a score locked under a typed figure counts on top', '1:0', [type('0', '0', '5')], '1:50', '1:55'],
  ['a typed text is read as a whole number', '1:50', [type('0', '50', '-1.9')], '1:50', '1:-1'],
  ['an emptied cell is 0', '1:50', [type('0', '50', '')], '1:50', '1:0'],
  ['of two with one name, one changes', 'B:1 B:2', [type('1', '2', '7')], 'B:1 B:2', 'B:1 B:7'],
  ['of two with one name, one goes', 'B:1 B:2', [remove('0')], 'B:1 B:2', 'B:2'],
  ['two are added under one name', '1:50', [add, add, type('added 1', '2.5', '9')], '1:50', '1:50 B:2.5 B:9'],
  ['an added one goes again', '1:50', [add, remove('added 0')], '1:50', '1:50'],
  ['after a lost answer nothing is added twice', 'B:1', [add], 'B:1 B:2.5', 'B:1 B:2.5'],
  ['after a lost answer no second one goes', 'B:1 B:2', [remove('0'), type('1', '2', '7')], 'B:2', 'B:7'],
  [
    'a round that was renamed keeps its cell',
    '1:0 2:0 3:0',
    [remove('1'), type('2', '0', '7')],
    '1:0 F:0',
    '1:0 F:7',
  ],
  ["another phone's column stays", '1:50', [add], '1:50 X:4', '1:50 X:4 B:2.5'],
])('%s', (_, seen, edits, newest, sent) => {
  const edited = edits.reduce((before, edit) => edit(before), boardEditsOf(board(seen)));
  // Whole rows are compared, so this also checks that the merge leaves id, rank and total alone.
  expect(editedBoard(board(newest), edited)).toEqual(board(sent));
});

// What was typed into a table, by row and column. Nothing else of the table is kept: the cells lie over its newest
// answer, so that scores which were locked meanwhile stay.
export type TypedCells = Record<string, TypedRow | undefined>;
export type TypedRow = Record<string, TypedCell | undefined>;

export interface TypedCell {
  text: string;
  over: string; // what stood there when it was typed
}

export function withCell(cells: TypedCells, row: string, column: string, text: string, stood: string) {
  const { over = stood } = cells[row]?.[column] ?? {};
  return { ...cells, [row]: { ...cells[row], [column]: { text, over } } };
}

// The newest figure with what was added to the one that stood there. 0.1 and 0.2 make 0.3.
export const addedTo = (newest: unknown, typed: number, over = '0') =>
  Number((figureOf(newest) + typed - Number(over)).toFixed(6));

export const wholeNumberIn = (text: string) => Number.parseInt(text, 10) || 0;

// What is missing or no number counts as 0.
const figureOf = (figure: unknown) => Number(figure) || 0;

export const figureText = (figure: unknown) => String(figureOf(figure));

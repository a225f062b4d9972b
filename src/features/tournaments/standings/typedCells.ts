// What was typed into a table, by row and column. Nothing else of the table is kept: the cells lie over its newest
// answer, so that scores which were locked meanwhile stay.
export type TypedCells = Record<string, TypedRow | undefined>;
export type TypedRow = Record<string, string | undefined>;

export const withCell = (cells: TypedCells, row: string, column: string, text: string): TypedCells => ({
  ...cells,
  [row]: { ...cells[row], [column]: text },
});

export const wholeNumberIn = (text: string) => Number.parseInt(text, 10) || 0;

// What is missing or no number counts as 0.
export const figureText = (figure: unknown) => String(Number(figure) || 0);

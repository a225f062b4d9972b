// The rows of a list that arrives page by page. The services may add or drop rows between two requests.
export interface Pages<Row> {
  rows: Row[];
  isWhole: boolean; // the last page was empty
}

type IdOf<Row> = (row: Row) => string;

const unseen = <Row>(rows: Row[], known: Row[], idOf: IdOf<Row>) => {
  const ids = new Set(known.map(idOf));
  return rows.filter(row => !ids.has(idOf(row)) && ids.add(idOf(row)));
};

export function withPage<Row>({ rows, isWhole }: Pages<Row>, page: Row[], idOf: IdOf<Row>): Pages<Row> {
  const added = unseen(page, rows, idOf);
  return { rows: [...rows, ...added], isWhole: isWhole || added.length === 0 };
}

// A refresh asks for the first page only: what follows its last row in the list stays.
export function firstPageAgain<Row>(
  before: Pages<Row> | undefined,
  page: Row[],
  idOf: IdOf<Row>,
): Pages<Row> {
  const first = unseen(page, [], idOf);
  if (!before || first.length === 0) return { rows: first, isWhole: first.length === 0 };
  const ids = new Set(first.map(idOf));
  const lastKnown = before.rows.findLastIndex(row => ids.has(idOf(row)));
  const rest = unseen(before.rows.slice(lastKnown + 1), first, idOf);
  return { rows: [...first, ...rest], isWhole: before.isWhole };
}

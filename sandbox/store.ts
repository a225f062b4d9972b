/*
 * Keeps JSON records in SQLite and offers them as typed collections, with transactions around
 * groups of changes. Declaring a collection merely registers its table; openStore creates all
 * registered tables, so modules that declare collections must be loaded before it runs. Reads and
 * writes alike pass through sql, which caches prepared statements for the one open database.
 * Whatever should happen only after a successful commit is queued with onceDone.
 */
import { randomBytes } from 'node:crypto';
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';

// One file, or none, for the whole process: whoever needs a collection imports it.
let database: DatabaseSync;
/**
 * Definitions by table name, kept so that each newly opened store can be given the same tables.
 */
const tables = new Map<string, string>();
const statements = new Map<string, StatementSync>();

export function openStore(file: string) {
  if (file !== ':memory:') mkdirSync(dirname(file), { recursive: true });
  statements.clear(); // they belong to the store before
  database = new DatabaseSync(file, { timeout: 5000 });
  database.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL');
  for (const definition of tables.values()) database.exec(definition);
}

export const closeStore = () => database.close();

export function emptyStore() {
  for (const name of tables.keys()) sql(`DELETE FROM ${name}`);
}

// For what is no record: the bytes of pictures and videos.
export function table(name: string, columns: string, more = '') {
  tables.set(name, `CREATE TABLE IF NOT EXISTS ${name} (${columns}); ${more}`);
}

/**
 * Statements are cached by their text, so varying values belong in the parameters. Writes use
 * all() too and simply return no rows.
 */
export function sql(text: string, ...values: SQLInputValue[]) {
  let statement = statements.get(text);
  if (!statement) statements.set(text, (statement = database.prepare(text)));
  return statement.all(...values);
}

let whenDone: (() => void)[] | undefined;

// All of it or nothing. One inside another belongs to the outer one.
export function transaction<Result>(work: () => Result): Result {
  // An inner call neither commits nor rolls back. If the outer work catches its error, the inner
  // changes made so far are committed with the rest.
  if (whenDone) return work();
  let result: Result;
  // IMMEDIATE takes the write lock at once instead of at the first write. The work must be
  // synchronous: a promise would be returned, and the commit made, before its later steps ran.
  database.exec('BEGIN IMMEDIATE');
  const due: (() => void)[] = (whenDone = []);
  try {
    result = work();
    database.exec('COMMIT');
  } catch (error) {
    database.exec('ROLLBACK');
    throw error;
  } finally {
    // Cleared before the queued calls run, so that these can open a transaction of their own.
    // After a failure the queue is dropped, because the error leaves before they are reached.
    whenDone = undefined;
  }
  due.forEach(tell => tell());
  return result;
}

// What leaves the house, like a push, waits until the change behind it stands.
export function onceDone(tell: () => void) {
  if (whenDone) whenDone.push(tell);
  else tell();
}

export const newId = () => randomBytes(12).toString('hex');

export { seededId } from './seededId.ts';

interface Kept {
  _id: string;
}

interface Choice {
  newestFirst?: boolean;
  limit?: number;
  offset?: number;
}

// Records of one kind, kept as JSON in the order in which they came. `indexed` names the fields that are asked for often.
export function collection<Row extends Kept>(name: string, ...indexed: (keyof Row & string)[]) {
  // The index is built on the same json_extract expression that matching() writes, which is what
  // lets SQLite use it for those lookups.
  table(
    name,
    'id TEXT PRIMARY KEY, record TEXT NOT NULL',
    indexed.map(key => `CREATE INDEX IF NOT EXISTS ${name}_${key} ON ${name} (${field(key)})`).join('; '),
  );
  const rows = (found: Record<string, unknown>[]) =>
    found.map(({ record }) => JSON.parse(String(record)) as Row);

  const self = {
    get: (id: string) => rows(sql(`SELECT record FROM ${name} WHERE id = ?`, id))[0],
    find: (where: Partial<Row>) => self.list(where, { limit: 1 })[0],
    // A limit of -1 is SQLite's way of saying no limit, which lets one statement serve both cases.
    list(where: Partial<Row> = {}, { newestFirst, limit = -1, offset = 0 }: Choice = {}) {
      const order = newestFirst ? 'DESC' : 'ASC';
      const { condition, values } = matching(where);
      return rows(
        sql(
          `SELECT record FROM ${name} ${condition} ORDER BY rowid ${order} LIMIT ? OFFSET ?`,
          ...values,
          limit,
          offset,
        ),
      );
    },
    count(where: Partial<Row> = {}) {
      const { condition, values } = matching(where);
      return Number(sql(`SELECT count(*) AS rows FROM ${name} ${condition}`, ...values)[0]?.rows);
    },
    put(record: Row) {
      // Updating on conflict keeps the row's rowid, so a changed record stays at its place in the
      // list; deleting and inserting would move it to the end.
      sql(
        `INSERT INTO ${name} (id, record) VALUES (?, ?) ON CONFLICT (id) DO UPDATE SET record = excluded.record`,
        record._id,
        JSON.stringify(record),
      );
      return record;
    },
    add: (record: Omit<Row, '_id'>) => self.put({ _id: newId(), ...record } as Row),
    // The merge is shallow: a nested object is replaced whole, so callers spread the old one to
    // keep its other parts.
    change(id: string, fields: Partial<Row>) {
      const record = self.get(id);
      if (!record) throw new Error(`No ${id} among the ${name}`);
      return self.put({ ...record, ...fields });
    },
    // An empty condition matches everything, so remove({}) empties the collection.
    remove(where: Partial<Row>) {
      const { condition, values } = matching(where);
      sql(`DELETE FROM ${name} ${condition}`, ...values);
    },
  };
  return self;
}

const field = (key: string) => {
  // The key becomes part of the SQL text and cannot be bound like a value, hence the strict
  // pattern.
  if (!/^\w+$/.test(key)) throw new Error(`"${key}" is no field`);
  return `json_extract(record, '$.${key}')`;
};

/**
 * IS also matches NULL, so asking for undefined or null finds records that lack the field.
 * Booleans become numbers because json_extract yields 1 and 0: { isPlayed: false } compares with
 * 0.
 */
function matching(where: object) {
  const wanted = Object.entries(where);
  return {
    condition: wanted.length ? `WHERE ${wanted.map(([key]) => `${field(key)} IS ?`).join(' AND ')}` : '',
    values: wanted.map(([, value]) =>
      typeof value === 'boolean' ? Number(value) : (value ?? null),
    ) as SQLInputValue[],
  };
}

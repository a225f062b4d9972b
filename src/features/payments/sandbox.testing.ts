import type { User } from '../../services/accounts';
import { startSession } from '../../services/session';

// For tests: the services' stand-in runs in this process. Node loads it by itself, past Jest.
const { createRequire } = process.getBuiltinModule('node:module');
export const sandbox = createRequire(`${process.cwd()}/sandbox/store.ts`);

const { openStore, sql } = sandbox('./store.ts');
const { setClock } = sandbox('./clock.ts');
const { buildWorld } = sandbox('./world/world.ts');
const { startSession: sessionOf } = sandbox('./sessions.ts');
const { userWith } = sandbox('./people.ts');

export const today = '2030-04-20';
const morning = new Date(`${today}T11:00:00+05:30`);

export const rows = <Row>(table: string): Row[] =>
  sql(`SELECT record FROM ${table}`).map(({ record }: { record: string }) => JSON.parse(record));

const names = (query: string): string[] => sql(query).map(({ name }: { name: string }) => name);

// Building the demo world takes too long for thousands of runs: each table has a copy, and tells when it changes.
export function openWorld() {
  openStore(':memory:');
  setClock(morning);
  buildWorld();
  sql('CREATE TEMP TABLE changed (name TEXT)');
  for (const table of names("SELECT name FROM sqlite_schema WHERE type = 'table'")) {
    sql(`CREATE TEMP TABLE "seeded ${table}" AS SELECT * FROM ${table}`);
    for (const change of ['INSERT', 'UPDATE', 'DELETE']) {
      sql(`CREATE TEMP TRIGGER "${change} ${table}" AFTER ${change} ON ${table}
        BEGIN INSERT INTO changed VALUES ('${table}'); END`);
    }
  }
}

export function resetWorld() {
  for (const table of names('SELECT DISTINCT name FROM changed')) {
    sql(`DELETE FROM ${table}`);
    sql(`INSERT INTO ${table} SELECT * FROM "seeded ${table}"`);
  }
  sql('DELETE FROM changed');
  setClock(morning);
}

// The first player, who has 200 coins.
export function signIn(): User {
  const user = userWith('9000000001');
  startSession({ access_token: sessionOf(user._id), user });
  return user;
}

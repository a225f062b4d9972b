import { now } from './clock.ts';
import { collection } from './store.ts';

type Row = Record<string, unknown>;

const written = { requests: [] as Row[], analytics: [] as Row[], shares: [] as Row[], links: [] as Row[] };

export type WrittenLog = keyof typeof written;

export function log(name: WrittenLog, row: Row) {
  written[name].push({ ...row, at: now().toISOString() });
}

export function clearLogs() {
  for (const rows of Object.values(written)) rows.length = 0;
}

// What money and pushes did is read from their own records, which outlive a restart.
const kept = new Map<string, () => Row[]>();

export const keepLog = (name: string, rows: () => Row[]) => void kept.set(name, rows);

// What the demo world brings along is no news.
const oldRows = collection<{ _id: string; count: number }>('oldRows');

export function beginLogs() {
  for (const [_id, rows] of kept) oldRows.put({ _id, count: rows().length });
}

export const readLog = (name: string) =>
  Object.hasOwn(written, name)
    ? written[name as WrittenLog]
    : kept.get(name)?.().slice(oldRows.get(name)?.count);

import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { answers } from '../store/answers';
import { usePagedQuery } from './pages';

let mockIsInUse = true;
jest.mock('../ui/layers/navigation', () => ({ useScreenFocus: () => mockIsInUse }));
const wrapper = (props: PropsWithChildren) => <QueryClientProvider client={answers} {...props} />;
const step = (event: () => unknown) =>
  act(() => Promise.resolve(event()).then(() => jest.advanceTimersByTimeAsync(2)));

beforeAll(() => jest.useFakeTimers());

// Someone scrolls, leaves and comes back, while the service's rows change and its answers come late or not at all.
async function evening(seed: number) {
  let dice = seed;
  const random = (below: number) => (dice = (dice * 48271) % 2147483647) % Math.max(below, 1);

  let made = 0;
  const newRow = () => ({ id: `${made++}`, state: 0 });
  const rows = Array.from({ length: random(150) }, newRow);
  function change() {
    const [row = newRow()] = random(3) ? rows.splice(random(rows.length), 1) : [];
    if (random(4)) rows.splice(random(2) && random(rows.length), 0, { ...row, state: row.state + 1 });
  }

  const firstPage = random(2) as 0 | 1;
  const size = 7 + random(14);
  const waiting: ((isAnswered: boolean) => void)[] = [];
  const answer = (isAnswered = true) => waiting.splice(random(waiting.length), 1)[0]?.(isAnswered);
  const fail = () => answer(false);
  async function load(page: number) {
    const data = rows.slice((page - firstPage) * size, (page - firstPage + 1) * size); // read at once, but long on its way
    const isAnswered = await new Promise<boolean>(resolve => waiting.push(resolve));
    if (isAnswered) return { ok: true as const, status: 200, data };
    return { ok: false as const, message: 'Out of order', code: 'BROKEN' };
  }

  answers.clear();
  const { result, rerender, unmount } = await renderHook(
    () => usePagedQuery(load, page => [page], { firstPage, idOf: ({ id }) => id }),
    { wrapper },
  );
  let top = 0;
  const seen = () => result.current.data?.slice(top, top + 6) ?? [];
  function draw() {
    top = Math.max(0, Math.min(top, (result.current.data?.length ?? 0) - 6));
    result.current.onShown(top, top + 5);
  }
  async function settle(from = top) {
    top = from;
    for (let isQuiet = false; !isQuiet; isQuiet = waiting.length === 0) {
      await step(() => answer());
      await step(draw);
    }
  }
  const scroll = () => void (top += random(9) ? random(24) - 8 : random(300) - 150);
  const refresh = () => void result.current.refresh();
  const leaveOrReturn = () => rerender(void (mockIsInUse = !mockIsInUse));

  const events = [change, change, answer, answer, fail, scroll, draw, draw, refresh, leaveOrReturn];
  for (let event = 0; event < 60; event++) await step(events[random(events.length)] ?? draw);
  if (mockIsInUse) await step(leaveOrReturn);
  for (const event of [change, leaveOrReturn, ...(random(2) ? [change, refresh] : [])]) await step(event);
  await settle();

  rows.unshift(newRow(), newRow(), newRow()); // nobody refreshes: no gap on the way up all the same
  for (let row = top; row >= 0; row -= 4) {
    await settle(row);
    const place = rows.findIndex(({ id }) => id === seen()[0]?.id);
    expect({ seed, seen: seen() }).toEqual({ seed, seen: rows.slice(place, place + seen().length) });
  }

  await step(refresh);
  for (let row = 0; row <= rows.length; row += 5) await settle(row);
  expect({ seed, rows: result.current.data }).toEqual({ seed, rows });
  await unmount();
}

test('after a refresh the rows are those of the service, whatever happened before', async () => {
  for (let seed = 1; seed <= 300; seed++) await evening(seed);
}, 600_000);

test('a search that comes back is asked again, and each search once', async () => {
  const asked: string[] = [];
  async function find(words: string, page: number) {
    asked.push(`${words} ${page}`);
    return { ok: true as const, status: 200, data: [`${words} ${asked.length}`] };
  }
  const { result, rerender } = await renderHook(
    (words: string) => usePagedQuery(find, page => [words, page], { idOf: row => row }),
    { wrapper, initialProps: 'padel' },
  );
  await step(() => {});
  for (const words of ['pickleball', 'padel']) {
    await rerender(words);
    await step(() => {});
  }
  expect(asked).toEqual(['padel 1', 'pickleball 1', 'padel 1']);
  expect(result.current.data).toEqual(['padel 3']);
});

test('a service that never answers an empty page is not asked for ever', async () => {
  const load = jest.fn(async (_page: number) => ({ ok: true as const, status: 200, data: ['one', 'two'] }));
  const { result } = await renderHook(() => usePagedQuery(load, page => [page], { idOf: row => row }), {
    wrapper,
  });
  for (let look = 0; look < 10; look++) await step(() => result.current.onShown(0, 1));
  expect(result.current.data).toEqual(['one', 'two']);
  expect(load).toHaveBeenCalledTimes(3);
});

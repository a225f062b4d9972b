import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { answered, type ApiResult } from '../services/apiResult';
import { answers } from '../store/answers';
import { usePrice, useServiceQuery } from './load';

jest.useFakeTimers();

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={answers}>{children}</QueryClientProvider>
);

const waiting: ((answer: ApiResult<number>) => void)[] = [];
const getPrice = (_court: string) => new Promise<ApiResult<number>>(resolve => waiting.push(resolve));
const settle = (what: () => unknown) =>
  act(async () => {
    void what();
    await jest.advanceTimersByTimeAsync(1);
  });

// The oldest request that is still open gets its price, or fails: without a status no answer came.
const answer = (data?: number, status?: number) =>
  settle(() =>
    waiting.shift()!(data ? { ok: true, status: 200, data } : { ok: false, status, code: '', message: 'No' }),
  );

it('has a price only as the newest answer of this opening', async () => {
  const { result, rerender } = await renderHook((when: boolean) => usePrice(getPrice, ['one'], { when }), {
    wrapper,
    initialProps: true,
  });
  const reopen = async () => {
    await rerender(false);
    expect(result.current.data).toBeUndefined();
    await rerender(true);
  };
  await answer(100);
  expect(result.current.data).toBe(100);

  await reopen();
  expect(result.current.data).toBeUndefined();
  await reopen();
  await answer(200); // of the opening before
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  await answer(300);
  expect(result.current.data).toBe(300);

  await settle(result.current.refresh);
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  await answer();
  expect(result.current).toMatchObject({ data: 300, isLoading: false, failure: { message: 'No' } });

  await settle(result.current.refresh);
  for (const status of [400, undefined]) {
    await answer(undefined, status);
    expect(result.current).toMatchObject({ data: undefined, isLoading: false, failure: { status } });
    await settle(result.current.refresh);
  }
  await answer(400);
  expect(result.current).toMatchObject({ data: 400, isLoading: false, failure: undefined });
});

it('asks again at each opening, also when the clock was put back since', async () => {
  const load = jest.fn(async () => answered(1));
  for (const times of [1, 2]) {
    const { unmount } = await renderHook(() => useServiceQuery(load, []), { wrapper });
    await settle(() => jest.advanceTimersByTime(100));
    expect(load).toHaveBeenCalledTimes(times);
    await unmount();
    jest.setSystemTime(Date.now() - 3_600_000);
  }
});

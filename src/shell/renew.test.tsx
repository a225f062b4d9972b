import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { answered, type ApiResult } from '../services/apiResult';
import { answers } from '../store/answers';
import { useAction } from './act';
import { askAgain, keyOf } from './keys';
import { usePrice, useServiceQuery } from './load';
import { usePagedQuery } from './pages';
import { renew } from './renew';

jest.useFakeTimers();

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={answers}>{children}</QueryClientProvider>
);

let now = 'at 9:00';
let isDown = false;
const asked = jest.fn();
async function answer(): Promise<ApiResult<string>> {
  asked();
  const seen = now;
  await new Promise(resolve => setTimeout(resolve, 1000));
  return isDown ? { ok: false, code: '', message: 'No' } : answered(seen);
}
const load = () => answer();
const price = () => answer();
const page = async (at: number) => {
  const found = await answer();
  return found.ok ? { ...found, data: at === 1 ? [found.data] : [] } : found;
};
const save = () => new Promise<ApiResult<void>>(resolve => setTimeout(() => resolve(answered()), 5000));

const later = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open() {
  answers.clear();
  [now, isDown] = ['at 9:00', false];
  const { result } = await renderHook(
    () => ({
      record: useServiceQuery(load, []),
      price: usePrice(price, []),
      pages: usePagedQuery(page, at => [at], { idOf: row => row }),
      saving: useAction(save, { done: () => new Promise(() => {}) }), // a sheet of the phone may never tell of its end
    }),
    { wrapper },
  );
  await later(3000);
  asked.mockClear();
  return {
    result,
    seen() {
      const { record, price, pages } = result.current;
      return [record, price, pages].flatMap(({ data, failure }) => failure?.message ?? data);
    },
  };
}

const all = (text: string) => [text, text, text];

test('what is in view changes in its place, and not at all when that fails', async () => {
  const { seen } = await open();
  now = 'at 18:10';
  void renew();
  await later(500);
  expect(seen()).toEqual(all('at 9:00'));
  await later(1000);
  expect(seen()).toEqual(all('at 18:10'));

  now = 'nobody knows';
  isDown = true;
  void renew();
  await later(2000);
  expect(seen()).toEqual(all('at 18:10'));
});

test('nothing is renewed while a press runs, and all of it afterwards', async () => {
  const { result, seen } = await open();
  now = 'at 18:10';
  void renew();
  await later(500);
  await act(async () => void result.current.saving.run());
  await later(4000);
  expect(seen()).toEqual(all('at 9:00'));
  const before = asked.mock.calls.length;
  void renew();
  await later(500);
  expect(asked).toHaveBeenCalledTimes(before);
  void renew(); // one more look at the phone's other apps, on the way to the payment
  now = 'after the press';
  await later(3000);
  expect(seen()).toEqual(all('after the press'));
  expect(asked).toHaveBeenCalledTimes(2 * before);
});

test('of two looks that overtake each other, the later one counts', async () => {
  const { seen } = await open();
  void renew();
  await later(500);
  now = 'after a push';
  void renew();
  await later(2000);
  expect(seen()).toEqual(all('after a push'));
});

test('an answer from before a change is dropped', async () => {
  const { seen } = await open();
  void renew();
  await later(500);
  now = 'changed';
  void askAgain(keyOf(load));
  await later(600);
  expect(seen()[0]).toBe('at 9:00');
  await later(500);
  expect(seen()[0]).toBe('changed');
});

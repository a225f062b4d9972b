import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import {
  answered,
  NETWORK_UNAVAILABLE,
  noReason,
  OUTCOME_UNKNOWN,
  type ApiResult,
} from '../services/apiResult';
import { endSession, startSession } from '../services/session';
import { answers } from '../store/answers';
import { store, useUser } from '../store/store';
import { useAction } from './act';
import { keyOf } from './keys';
import { useServiceQuery } from './load';

jest.mock('../platform/crashReports');
jest.useFakeTimers();

const SignedIn = ({ children }: { children: ReactNode }) => useUser() && children;

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <QueryClientProvider client={answers}>
      <SignedIn>{children}</SignedIn>
    </QueryClientProvider>
  </Provider>
);

const list = jest.fn(async () => answered(['Asha']));
const failure = (code: string, status?: number) => ({ ok: false, code, status, message: 'No' }) as const;

// A page that lists players, and a press that removes one.
const usePage = (remove: () => Promise<ApiResult<void>>) => {
  useServiceQuery(list, []);
  return useAction(remove, { changes: [keyOf(list)] });
};

it.each<[string, number, () => ApiResult<void>]>([
  ['a success', 1, answered],
  ['a refusal: somebody else was quicker', 1, () => failure('NOT_IN_BOOKING', 409)],
  ['no answer: it may have been done', 1, () => failure(OUTCOME_UNKNOWN)],
  ['a press without a connection', 0, () => failure(NETWORK_UNAVAILABLE)],
  [
    'the end of the session',
    0,
    () => {
      endSession('Please sign in again.');
      return failure('AUTH_TOKEN_EXPIRED', 401);
    },
  ],
])('after %s the list is asked for %d more times', async (_, times, answer) => {
  startSession({ access_token: 'one', user: { _id: 'asha' } as never });
  const { result } = await renderHook(() => usePage(async () => answer()), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(100));
  list.mockClear();
  await act(async () => {
    await result.current.run();
    await jest.advanceTimersByTimeAsync(100);
  });
  expect(list).toHaveBeenCalledTimes(times);
});

it.each([
  ['is lost', 2, {}],
  ['is waited for in vain', 1, { isLate: true }],
  ['says that the service broke', 2, { status: 500 }],
  ['is a refusal', 1, { status: 404 }],
])('where the first answer after a press %s, the list is asked for %d times', async (_, times, how) => {
  startSession({ access_token: 'one', user: { _id: 'asha' } as never });
  const { result } = await renderHook(() => usePage(async () => answered()), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(100));
  list.mockClear().mockResolvedValueOnce({ ...failure(''), ...how } as never);
  await act(async () => {
    await result.current.run();
    await jest.advanceTimersByTimeAsync(2000);
  });
  expect(list).toHaveBeenCalledTimes(times);
});

it('a press whose action throws says that it failed, and can be repeated', async () => {
  const save = () => {
    throw new TypeError('name.trim is not a function');
  };
  startSession({ access_token: 'one', user: { _id: 'asha' } as never });
  const failed = jest.fn();
  const { result } = await renderHook(() => useAction(save, { failed }), { wrapper });
  await act(() => result.current.run());
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ message: noReason }));
  expect(result.current.isRunning).toBe(false);
});

import { act, renderHook } from '@testing-library/react-native';

import { confirm, tell, useQuestion } from './ask';

test('a question waits for the one that is open, and only the same one takes its place', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(useQuestion);
  const asked = () => result.current?.description;
  const after = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const answers: unknown[] = [];
  await act(async () => {
    void confirm({ description: 'Log out?' }).then(answer => answers.push(answer));
    void tell('Your payment has arrived.');
    void tell('Your payment has arrived.');
    void confirm({ description: 'Log out?' }).then(answer => answers.push(answer));
  });
  await after(1000);
  expect(asked()).toBe('Log out?');
  await act(async () => result.current?.reply(true));
  expect(asked()).toBeUndefined();
  await after(1000);
  expect(answers).toEqual([false, true]);
  expect(asked()).toBe('Your payment has arrived.');
  await act(async () => result.current?.reply());
  await after(1000);
  expect(asked()).toBeUndefined();
});

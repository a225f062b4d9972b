import { act, renderHook } from '@testing-library/react-native';

import { pageInUse } from '../ui/layers/navigation';
import { confirm, tell, useQuestion } from './ask';

jest.mock('../ui/layers/navigation', () => ({ pageInUse: jest.fn(() => ['schedule']) }));
jest.useFakeTimers();

const after = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a question waits for the one that is open, and only the same one takes its place', async () => {
  const { result } = await renderHook(useQuestion);
  const asked = () => result.current?.description;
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

test('who has left the page while a question waited is not asked, only told', async () => {
  const { result } = await renderHook(useQuestion);
  const answer = jest.fn();
  await act(async () => {
    void tell('Table edited');
    void confirm({ description: 'Confirm the groups?' }).then(answer);
    void tell('Your payment has arrived.');
  });
  jest.mocked(pageInUse).mockReturnValue(['bookings']);
  await act(async () => result.current?.reply(true));
  await after(1000);
  expect(answer).toHaveBeenCalledWith(false);
  expect(result.current?.description).toBe('Your payment has arrived.');
});

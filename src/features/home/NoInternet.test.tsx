import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';

import { NoInternet } from './NoInternet';

jest.mock('expo-network', () => ({ getNetworkStateAsync: jest.fn(), addNetworkStateListener: jest.fn() }));
jest.useFakeTimers();

test('an app that Android cuts off while it lies behind others has not lost its connection', async () => {
  let isConnected = true;
  jest.mocked(getNetworkStateAsync).mockImplementation(async () => ({ isConnected }));
  const subscription = { remove: jest.fn() };
  const hearing = jest.mocked(addNetworkStateListener).mockReturnValue(subscription);
  const following = jest.mocked(AppState.addEventListener).mockReturnValue(subscription as never);
  const onReturn = jest.fn();
  await render(<NoInternet onReturn={onReturn} />);

  const turn = (to: boolean) => act(() => hearing.mock.lastCall![0]({ isConnected: (isConnected = to) }));
  const move = (to: 'active' | 'background') => act(() => following.mock.lastCall?.[1](to));
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const notice = () => screen.queryByText('No Internet Connection');

  await move('background');
  await turn(false);
  await move('active');
  expect(notice()).toBeNull();
  await turn(true);
  await wait();
  expect(notice()).toBeNull();
  expect(onReturn).not.toHaveBeenCalled();

  // Lost for good while it was away, and closed by the player.
  await move('background');
  await turn(false);
  await move('active');
  await wait();
  expect(notice()).toBeVisible();
  await fireEvent.press(screen.getByLabelText('Close'));
  await move('background');
  await move('active');
  await wait();
  expect(notice()).toBeNull();

  await turn(true);
  expect(onReturn).toHaveBeenCalledTimes(1);
  await turn(false);
  expect(notice()).toBeVisible();
});

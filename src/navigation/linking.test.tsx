import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Provider } from 'react-redux';

import { answers } from '../store/answers';
import { store } from '../store/store';
import { navigation } from '../ui/layers/navigation';
import { Navigation } from './Navigation';

jest.mock('../platform/storage', () => ({ storage: { read: () => undefined, write: () => {} } }));
jest.mock('../services/chat', () => ({ getUserUnreadedChatCount: () => new Promise(() => {}) }));
jest.mock('./lazyScreen', () => {
  const EmptyScreen = () => null;
  const empty = () => ({ component: EmptyScreen, fetch: async () => {} });
  return { door: () => empty, atStart: empty };
});

const screen = () => {
  const { name, params } = navigation.getCurrentRoute()!;
  return [name, params];
};

test('a link opens its screen over the first one of its tab, from closed and while the app runs', async () => {
  Object.assign(globalThis, { requestIdleCallback: () => 0, cancelIdleCallback: () => {} });
  const user = { _id: 'u1', firstname: 'Rohan' } as never;
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: 'Bearer t', user } });
  store.dispatch({ type: 'SAVECOVERFLOW', payload: false });
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('quillo://FacilityDetails/f1');
  const hear = jest.spyOn(Linking, 'addEventListener');
  const arrive = (url: string) => act(async () => hear.mock.calls.forEach(([, told]) => told({ url })));

  await render(
    <Provider store={store}>
      <QueryClientProvider client={answers}>
        <Navigation />
      </QueryClientProvider>
    </Provider>,
  );
  expect(screen()).toEqual(['FacilityDetails', { id: 'f1' }]);
  expect(store.getState().AuthReducer.currentScreen).toBe('FacilityDetails'); // the back key asks by it
  await act(async () => navigation.goBack());
  expect(screen()).toEqual(['home', undefined]);

  await arrive('Quillo://MyBookings');
  expect(screen()).toEqual(['MyBookings', undefined]);
  await arrive('com.vantor.quillo://Accounts');
  expect(screen()).toEqual(['Accounts', undefined]);
  await arrive('quillo://nonsense');
  expect(screen()).toEqual(['Accounts', undefined]);
  const tabs = navigation.getRootState()?.routes[0]?.state;
  expect(tabs?.routes[tabs.index ?? 0]?.state?.routes).toHaveLength(1); // not one page twice
});

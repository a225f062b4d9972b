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

const openTab = () => {
  const tabs = navigation.getRootState()?.routes[0]?.state;
  return tabs?.routes[tabs.index ?? 0];
};

// The app as a link opens it, and what later links do.
async function openWith(link: string, bottomTabShow?: object) {
  Object.assign(globalThis, { requestIdleCallback: () => 0, cancelIdleCallback: () => {} });
  const user = { _id: 'u1', firstname: 'Rohan' } as never;
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: 'Bearer t', user } });
  store.dispatch({ type: 'SAVECOVERFLOW', payload: false });
  store.dispatch({ type: 'SOCIAL_CONFIG', payload: { bottomTabShow } });
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const hear = jest.spyOn(Linking, 'addEventListener');
  await render(
    <Provider store={store}>
      <QueryClientProvider client={answers}>
        <Navigation />
      </QueryClientProvider>
    </Provider>,
  );
  return (url: string) => act(async () => hear.mock.calls.forEach(([, told]) => told({ url })));
}

test('a link opens its screen over the first one of its tab, from closed and while the app runs', async () => {
  const arrive = await openWith('quillo://FacilityDetails/f1');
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
  expect(openTab()?.state?.routes).toHaveLength(1); // not one page twice
});

test('where the operator hides its tab, a link opens in the first one, and later in the one that shows', async () => {
  const arrive = await openWith('quillo://AllEvent', { feed: true, chat: true });
  expect([openTab()?.name, ...screen()]).toEqual(['Feed', 'AllEvent', undefined]);
  await act(async () => navigation.goBack());
  expect(screen()).toEqual(['feed', undefined]);

  await arrive('quillo://ChatList/1');
  await arrive('quillo://MyBookings');
  expect([openTab()?.name, ...screen()]).toEqual(['Chat', 'MyBookings', undefined]);
});

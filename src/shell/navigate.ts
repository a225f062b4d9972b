import { CommonActions, StackActions } from '@react-navigation/native';

import type { Routes, SignedOutRoutes } from '../navigation/routes';
import { openOutside } from '../platform/links';
import { afterDrawing } from '../ui/afterDrawing';
import { navigation, pageInUse } from '../ui/layers/navigation';
import { leavePage, oneByOne, stepByStep } from '../ui/layers/useBack';
import type { Destination, Tab } from './destinations';
import { renew } from './renew';
import { errorToast } from './toast';

type AllRoutes = Routes & SignedOutRoutes;
type Name = keyof AllRoutes;
type Params<N extends Name> = undefined extends AllRoutes[N]
  ? [params?: AllRoutes[N]]
  : [params: AllRoutes[N]];

const dispatch = (action: Parameters<typeof navigation.dispatch>[0]) => {
  if (navigation.isReady()) leavePage(() => navigation.dispatch(action));
};

// Opens a screen in the tab that shows. One that is open there for the same id comes back, and what lay over it closes.
export const navigateToScreen = <N extends Name>(name: N, ...[params]: Params<N>) =>
  dispatch(CommonActions.navigate(name, params, { pop: true }));

// Opens it on top, whatever is open.
export const pushScreen = <N extends Name>(name: N, ...[params]: Params<N>) =>
  dispatch(StackActions.push(name, params));

// Opens it in the place of the screen that shows.
export const replaceScreen = <N extends Name>(name: N, ...[params]: Params<N>) =>
  dispatch(StackActions.replace(name, params));

// Back to a screen that lies below, as it was left, or in the place of this one when it doesn't.
export const backTo = <N extends Name>(name: N, ...[params]: Params<N>) =>
  dispatch(StackActions.popTo(name, params, { merge: true }));

export const goToStart = () => dispatch(StackActions.popToTop());

// Opens it right above the tab's first screen, unless that is the one: nobody goes back into what is done.
export function endWith<N extends Name>(name: N, ...params: Params<N>) {
  leavePage(() => oneByOne(goToStart, () => navigateToScreen(name, ...params)));
}

// The same in a tab of its own.
export function endIn<N extends keyof Routes>(tab: Tab, screen: N, ...[params]: Params<N>) {
  leavePage(() => oneByOne(goToStart, () => goTo({ tab, screen, params })));
}

export function goBack() {
  if (navigation.isReady() && navigation.canGoBack()) leavePage(() => navigation.goBack());
}

export const tabsNow = () =>
  navigation.isReady()
    ? navigation.getRootState()?.routes.find(({ name }) => name === 'Tabs')?.state
    : undefined;

// Opens it in its tab, or, where the operator hides that one, in the tab that shows.
// A push can open the app: its screen then waits until there is something to open it in.
export function goTo(destination: Destination | undefined): void {
  if (!destination) return;
  if ('address' in destination) {
    openOutside(destination.address).catch(() => errorToast('Cannot open this URL'));
    return;
  }
  if (!navigation.isReady()) {
    const stop = navigation.addListener('ready', () => {
      stop();
      goTo(destination);
    });
    return;
  }
  const { tab, screen, params } = destination;
  const before = pageInUse().join();
  const open = () => {
    const place = tabsNow()?.routes.find(({ name }) => name === tab);
    // Named as the tab's parameter, a screen would take the place of pages unasked. Only a tab that was never open has none.
    if (place && !place.state) {
      return navigation.dispatch(CommonActions.navigate(place.name, { screen, params, initial: false }));
    }
    navigation.dispatch(CommonActions.navigate(screen, params, { pop: true }));
  };
  leavePage(() => {
    const tabs = tabsNow();
    const other = tabs?.routes.find(({ name }, at) => name === tab && at !== tabs.index);
    // A step of its own, or the browser's Back would later lead past the page that is left.
    if (other) stepByStep(() => navigation.dispatch(CommonActions.navigate(other.name)), open);
    else open();
  });
  // A page that shows already is older than the news that leads to it.
  void afterDrawing().then(() => {
    if (pageInUse().join() === before) void renew();
  });
}

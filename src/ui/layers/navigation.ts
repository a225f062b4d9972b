import {
  createNavigationContainerRef,
  NavigationRouteContext,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { startTransition, useContext, useEffect, useState } from 'react';

type State = NavigationState | PartialState<NavigationState>;

// The one handle on the app's navigation.
export const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

const rootState = () => (navigation.isReady() ? navigation.getRootState() : undefined);

// The keys of the page that shows and of all that holds it, from the outside in. An open layer is no page.
export function pageInUse() {
  const keys: string[] = [];
  let state: State | undefined = rootState();
  while (state) {
    const page: State['routes'][number] | undefined = state.routes
      .slice(0, (state.index ?? 0) + 1)
      .findLast(isPage);
    if (page?.key) keys.push(page.key);
    state = page?.state;
  }
  return keys;
}

const isPage = ({ name }: { name: string }) => name !== 'Layer';

// A page that has only just opened is not in the navigation's state yet.
const isKnown = (key: string, state?: State): boolean =>
  state?.routes.some(route => route.key === key || isKnown(key, route.state)) ?? false;

const isUsed = (key?: string) => key === undefined || pageInUse().includes(key) || !isKnown(key, rootState());

// React Navigation takes the focus from a screen while a layer lies over it. That screen is still the one in use: what
// refreshes or resets on focus asks this instead. What stands beside all screens is always in use.
export function useScreenFocus() {
  const key = useContext(NavigationRouteContext)?.key;
  const [isInUse, setInUse] = useState(() => isUsed(key));
  useEffect(() => {
    // The page that was asked for is drawn first: drawing all that listens here anew would hold it up.
    const look = () => startTransition(() => setInUse(isUsed(key)));
    look();
    return navigation.addListener('state', look);
  }, [key]);
  return isInUse;
}

// For what follows a slow answer: is the player still on the page that asked?
export function useIsHere() {
  const key = useContext(NavigationRouteContext)?.key;
  return () => key === undefined || pageInUse().includes(key);
}

import {
  findFocusedRoute,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';

import { screensHaveAddresses } from '../platform/host';
import { hearLinks, launchLink } from '../platform/links';
import { destinationOf, firstOfTab, type Tab } from '../shell/destinations';
import { linkTo, partsOf } from '../shell/destinations/links';
import { goTo } from '../shell/navigate';
import { store } from '../store/store';
import { catalogue, signedOutCatalogue } from './catalogue';
import type { Routes, SignedOutRoutes } from './routes';
import { buttonsOf } from './Tabbar';

type State = PartialState<NavigationState>;
type Params = Record<string, unknown>;

const wayIn: keyof SignedOutRoutes = 'SplashScreen';

// App links on a phone, page addresses in a browser. React Navigation's own table refuses a path that stands in several
// stacks, so both directions are written here.
export const linking: LinkingOptions<object> = {
  prefixes: ['quillo://', 'Quillo://', 'com.vantor.quillo://'],

  // By itself React Navigation waits 150 ms for it, which a slow phone's start can outlast.
  getInitialURL: launchLink,

  // One that arrives while the app runs goes the way of every press.
  subscribe: () => hearLinks(link => goTo(destinationOf({ link }))),

  getStateFromPath(path): State | undefined {
    const destination = destinationOf({ link: path }) ?? (screensHaveAddresses ? byName(path) : undefined);
    if (!destination || 'address' in destination) return undefined;
    const { tab, screen, params } = destination;
    const route = { name: screen, params };
    if (!tab) return { routes: screen === wayIn ? [route] : [{ name: wayIn }, route] };
    const open = shownFor(tab);
    const { over } = catalogue[screen];
    const { id } = (params ?? {}) as Params;
    const below = [{ name: firstOfTab[open] }, ...(over && id ? [{ name: over, params: { id } }] : [])];
    const routes = [...below.filter(({ name }) => name !== screen), route];
    return { routes: [{ name: 'Tabs', state: { routes: [{ name: open, state: { routes } }] } }] };
  },

  getPathFromState(state): string {
    const pages = state.routes.filter(route => route.name !== 'Layer');
    const route = findFocusedRoute({ routes: pages } as State);
    if (!route) return '/';
    const params = (route.params ?? {}) as Params;
    const id = isText(params.id) ? `/${encodeURIComponent(params.id)}` : '';
    const kept = (linkTo(route.name)?.query ?? []).filter(
      key => isText(params[key]) || params[key] === false,
    );
    const query = kept.map(key => `${key}=${encodeURIComponent(String(params[key]))}`).join('&');
    return `/${route.name}${id}${query && `?${query}`}`;
  },
};

// The operator may have hidden the tab.
function shownFor(wanted: Tab) {
  const tabs = buttonsOf(store.getState().UserInfo.socialConfig).map(({ tab }) => tab);
  return tabs.includes(wanted) ? wanted : tabs[0]!;
}

const isText = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number';

// In a browser also the screens that no link leads to have addresses.
function byName(path: string) {
  const {
    name,
    ids: [id],
  } = partsOf(path);
  const params = id ? { id } : undefined;
  if (Object.hasOwn(signedOutCatalogue, name)) return { screen: name as keyof SignedOutRoutes, params };
  const screen = name as keyof Routes;
  return Object.hasOwn(catalogue, name) ? { screen, tab: catalogue[screen].tab, params } : undefined;
}

import type { Tab } from '../shell/destinations';
import { addScreens } from '../shell/opens';
import { lazyScreen, type LazyScreen } from './lazyScreen';
import type { Routes, SignedOutRoutes } from './routes';

type Catalogue<Names> = { [Name in keyof Names]: LazyScreen<Names[Name]> };

// Every screen of the signed-in app. Each tab's stack holds them all, so that every press reaches its screen.
export const catalogue: Catalogue<Routes> = {
  home: lazyScreen(() => import('../features/home/HomeScreen')),
  Accounts: lazyScreen(() => import('../features/accounts/Accounts')),
  Gallery: lazyScreen(() => import('../ui/gallery/Gallery')),
  PaymentFailed: lazyScreen(() => import('../features/payments/PaymentFailed')),
};

addScreens(Object.keys(catalogue));

export const signedOutCatalogue: Catalogue<SignedOutRoutes> = {
  SplashScreen: lazyScreen(() => import('../features/accounts/SplashScreen')),
  LoginScreen: lazyScreen(() => import('../features/accounts/LoginScreen')),
};

// Where each tab starts.
export const firstOfTab: Partial<Record<Tab, keyof Routes>> = {
  Home: 'home',
  Profile: 'Accounts',
};

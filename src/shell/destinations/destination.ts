import type { Routes } from '../../navigation/routes';

export type Tab = 'Home' | 'Events' | 'Feed' | 'Chat' | 'Profile';

export type ScreenName = keyof Routes;

// Where each tab starts.
export const firstOfTab: Record<Tab, ScreenName> = {
  Home: 'home',
  Events: 'AllEvent',
  Feed: 'feed',
  Chat: 'ChatList',
  Profile: 'Accounts',
};

export type ParamsOf<Name extends ScreenName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

export interface ScreenDestination {
  tab?: Tab; // the one that shows now, unless told
  screen: ScreenName;
  params?: object;
}

export type Destination = ScreenDestination | { address: string };

export const to = <Name extends ScreenName>(
  tab: Tab | undefined,
  screen: Name,
  ...[params]: ParamsOf<Name>
): ScreenDestination => ({ ...(tab && { tab }), screen, ...(params && { params }) });

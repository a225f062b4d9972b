import type { Routes } from '../../navigation/routes';
import type { RoutesToCome } from '../../navigation/routesToCome';

export type Tab = 'Home' | 'Events' | 'Feed' | 'Chat' | 'Profile';

export type Screens = Routes & Omit<RoutesToCome, keyof Routes>;
export type ScreenName = keyof Screens;

export type ParamsOf<Name extends ScreenName> = undefined extends Screens[Name]
  ? [params?: Screens[Name]]
  : [params: Screens[Name]];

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

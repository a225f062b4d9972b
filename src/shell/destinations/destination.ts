export type Tab = 'Home' | 'Events' | 'Feed' | 'Chat' | 'Profile';

export interface ScreenDestination {
  tab?: Tab; // the one that shows now, unless told
  screen: string;
  params?: Record<string, unknown>;
}

export type Destination = ScreenDestination | { address: string };

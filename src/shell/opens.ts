import { to, type Destination, type ParamsOf, type ScreenName, type Tab } from './destinations/destination';
import { goTo } from './navigate';

const screens = new Set<string>();

export const addScreens = (names: string[]) => names.forEach(name => screens.add(name));

export const hasScreen = (name: ScreenName) => screens.has(name);

// A press appears together with the screen that it opens: without the screen there is nothing to press.
export function opener(destination: Destination | undefined) {
  const isThere = destination && ('address' in destination || hasScreen(destination.screen));
  return isThere ? () => goTo(destination) : undefined;
}

export const opens = <Name extends ScreenName>(screen: Name, ...params: ParamsOf<Name>) =>
  opener(to(undefined, screen, ...params));

export const opensIn = <Name extends ScreenName>(tab: Tab, screen: Name, ...params: ParamsOf<Name>) =>
  opener(to(tab, screen, ...params));

// As others see it. A face without an id opens nothing.
export const opensProfile = (id: string | undefined, isClub = false) =>
  id ? opens(isClub ? 'facilityProfile' : 'profile1', { id, thirdPersonView: true }) : undefined;

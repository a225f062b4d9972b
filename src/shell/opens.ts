// Presses that only lead somewhere.
import { to, type Destination, type ParamsOf, type ScreenName, type Tab } from './destinations/destination';
import { goTo } from './navigate';

// What the services name may be unknown: then there is nothing to press.
export const opener = (destination: Destination | undefined) => destination && (() => goTo(destination));

export const opens =
  <Name extends ScreenName>(screen: Name, ...params: ParamsOf<Name>) =>
  () =>
    goTo(to(undefined, screen, ...params));

export const opensIn =
  <Name extends ScreenName>(tab: Tab, screen: Name, ...params: ParamsOf<Name>) =>
  () =>
    goTo(to(tab, screen, ...params));

// As others see it. A face without an id opens nothing.
export const opensProfile = (id: string | undefined, isClub = false) =>
  id ? opens(isClub ? 'facilityProfile' : 'profile1', { id, thirdPersonView: true }) : undefined;

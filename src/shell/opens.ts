import type { Routes } from '../navigation/routes';
import type { Destination } from './destinations';
import { goTo } from './navigate';

const screens = new Set<string>();

export const addScreens = (names: string[]) => names.forEach(name => screens.add(name));

type Params<Name extends string> = Name extends keyof Routes
  ? undefined extends Routes[Name]
    ? [params?: Routes[Name]]
    : [params: Routes[Name]]
  : [params?: Record<string, unknown>];

// A press appears together with the screen that it opens: without the screen there is nothing to press.
export function opener(destination: Destination | undefined) {
  const isThere = destination && ('address' in destination || screens.has(destination.screen));
  return isThere ? () => goTo(destination) : undefined;
}

export const opens = <Name extends string>(screen: Name, ...[params]: Params<Name>) =>
  opener({ screen, ...(params && { params }) });

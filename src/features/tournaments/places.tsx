import { useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react';

import { shared } from '../../ui/shared';

// A place outside of a body that the body can fill. Not a frame's own state: the body would be drawn again with each
// thing that it places.
export const newPlace = () => shared<ReactNode>(null);

type Place = ReturnType<typeof newPlace>;

export const Placed = ({ at: { subscribe, get } }: { at: Place }) => useSyncExternalStore(subscribe, get);

export function Put({ at, children }: { at: Place; children: ReactNode }) {
  useLayoutEffect(() => {
    at.set(children);
    return () => at.set(null);
  }, [at, children]);
  return null;
}

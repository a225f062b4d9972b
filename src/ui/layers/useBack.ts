import { useEffect, useEffectEvent } from 'react';

import { navigation, pageInUse } from './navigation';

// A layer never stays over another page than the one it was opened on. The window itself hears the back key.
export function useBack(isOpen: boolean, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.());

  useEffect(() => {
    if (!isOpen) return;
    const page = pageInUse().at(-1);
    return navigation.addListener('state', () => {
      if (page && !pageInUse().includes(page)) close();
    });
  }, [isOpen]);
}

export const leavePage = (go: () => void) => go();

// A page has refused to go.
export const onceStayed = async () => {};

// Changes of pages of which the second builds on the first.
export function oneByOne(first: () => void, second: () => void) {
  first();
  second();
}

export const stepByStep = oneByOne;

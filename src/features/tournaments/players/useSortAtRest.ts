import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

const pause = 200; // between one field's losing the focus and the next one's getting it

// Sorts once the typing is over. The press that ends it still finds its row where it was.
export function useSortAtRest(sort: () => void) {
  const [isDue, setDue] = useState(false);
  const [isPressing, setPressing] = useState(false);
  const sortNow = useEffectEvent(() => {
    setDue(false);
    sort();
  });

  useEffect(() => {
    if (!isDue || isPressing) return;
    const waiting = setTimeout(sortNow, pause);
    return () => clearTimeout(waiting);
  }, [isDue, isPressing]);

  // Android's Back puts the keyboard away and leaves the focus where it is.
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => setDue(true));
    return () => listener.remove();
  }, []);

  return { setDue, setPressing };
}

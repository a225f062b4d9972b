import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

// Only iOS tells beforehand.
const moment = Platform.OS === 'ios' ? 'Will' : 'Did';

export function useKeyboardShows() {
  const [shows, setShows] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(`keyboard${moment}Show`, () => setShows(true)),
      Keyboard.addListener(`keyboard${moment}Hide`, () => setShows(false)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, []);
  return shows;
}

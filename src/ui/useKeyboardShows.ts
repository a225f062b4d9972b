import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

// Only iOS tells beforehand.
const moment = Platform.OS === 'ios' ? 'Will' : 'Did';

export function useKeyboardShows() {
  const [shows, setShows] = useState(false);
  useEffect(() => {
    const listeners = [
      // iOS may tell of one without a height: none is there.
      Keyboard.addListener(`keyboard${moment}Show`, ({ endCoordinates }) =>
        setShows(endCoordinates.height > 0),
      ),
      Keyboard.addListener(`keyboard${moment}Hide`, () => setShows(false)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, []);
  return shows;
}

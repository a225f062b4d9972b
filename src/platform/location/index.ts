import {
  Accuracy,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';

import type { Position } from '../../store/records';

export const requestLocationPermission = async () => (await requestForegroundPermissionsAsync()).granted;

const positionOf = ({ coords }: { coords: Position }): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
});

// Nothing when the user keeps the position private, or the device can't tell.
export async function currentPosition(): Promise<Position | undefined> {
  try {
    if (!(await requestLocationPermission())) return undefined;
    return positionOf(await getCurrentPositionAsync({ accuracy: Accuracy.Balanced }));
  } catch {
    return undefined;
  }
}

// Tells each new position until the returned function is called.
export function watchPosition(moved: (position: Position) => void) {
  const watching = requestLocationPermission().then(isAllowed =>
    isAllowed ? watchPositionAsync({ distanceInterval: 100 }, place => moved(positionOf(place))) : undefined,
  );
  watching.catch(() => {});
  return () =>
    void watching.then(
      subscription => subscription?.remove(),
      () => {},
    );
}

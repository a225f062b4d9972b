import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  PermissionStatus,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';

import type { Position } from '../../store/records';

let before: Promise<unknown> = Promise.resolve();

// Asked once, and after a refusal only on a press. Each call waits for the answer to the one before.
export function requestLocationPermission({ isAskedFor = false } = {}) {
  const answer = before.then(async () => {
    const known = await getForegroundPermissionsAsync();
    const mayAsk = isAskedFor || known.status === PermissionStatus.UNDETERMINED;
    return (known.granted || !mayAsk ? known : await requestForegroundPermissionsAsync()).granted;
  });
  before = answer.catch(() => {});
  return answer;
}

const positionOf = ({ coords }: { coords: Position }): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
});

// Nothing when the user keeps the position private, or the device can't tell. Only a user who has asked for it is
// asked in turn to switch the phone's location on.
export async function currentPosition({ isAskedFor = false } = {}): Promise<Position | undefined> {
  try {
    if (!(await requestLocationPermission({ isAskedFor }))) return undefined;
    return positionOf(
      await getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: isAskedFor }),
    );
  } catch {
    return undefined;
  }
}

// Tells each new position until the returned function is called.
export function watchPosition(moved: (position: Position) => void) {
  const watching = requestLocationPermission().then(isAllowed =>
    isAllowed
      ? watchPositionAsync({ distanceInterval: 100, mayShowUserSettingsDialog: false }, place =>
          moved(positionOf(place)),
        )
      : undefined,
  );
  watching.catch(() => {});
  return () =>
    void watching.then(
      subscription => subscription?.remove(),
      () => {},
    );
}

/*
 * Runs the location module's permission queue against a mocked phone and counts how often the user
 * is asked. The mock starts undecided and turns to refused at the first question.
 */
import * as Phone from 'expo-location';

import { currentPosition, requestLocationPermission, watchPosition } from '.';

jest.mock('expo-location', () => ({
  Accuracy: {},
  PermissionStatus: { UNDETERMINED: 'undetermined' },
  getForegroundPermissionsAsync: jest.fn(async () => ({ status: 'undetermined', granted: false })),
  requestForegroundPermissionsAsync: jest.fn(),
}));

test('who refuses the position is asked once, and again only on a press', async () => {
  const question = jest.mocked(Phone.requestForegroundPermissionsAsync);
  question.mockImplementation(async () => {
    const refused = { status: 'denied', granted: false } as Phone.LocationPermissionResponse;
    jest.mocked(Phone.getForegroundPermissionsAsync).mockResolvedValue(refused);
    return refused;
  });

  // Neither this call nor the watch is awaited before the next starts: only the queue lets the
  // later ones see the refusal.
  const atStart = requestLocationPermission();
  watchPosition(() => {});
  expect(await currentPosition()).toBeUndefined();
  expect(await atStart).toBe(false);
  expect(question).toHaveBeenCalledTimes(1);

  await currentPosition({ isAskedFor: true });
  expect(question).toHaveBeenCalledTimes(2);
});

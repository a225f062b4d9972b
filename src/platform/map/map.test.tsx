/*
 * Renders the phone's MapView with a mocked native map and reads the region that this map is
 * given, before and after moves by the user and by the map itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { MapView, type MapRegion } from '.';

// The key is looked up once, when the module loads. Without it no map would be rendered and the
// label would not be found.
jest.mock('expo-constants', () => ({ expoConfig: { extra: { hasMapsKey: true } } }));
jest.mock('react-native-maps', () => ({ __esModule: true, default: 'NativeMap', Marker: 'Marker' }));

const around = (latitude: number): MapRegion => ({
  latitude,
  longitude: 77.6,
  latitudeDelta: 0.1,
  longitudeDelta: 0.1,
});
const mapAround = (latitude: number) => <MapView label="Clubs" region={around(latitude)} markers={[]} />;
const shown = () => screen.getByLabelText('Clubs').props.region;
const startMove = (isGesture: boolean) =>
  fireEvent(screen.getByLabelText('Clubs'), 'regionChangeStart', {}, { isGesture });

test('the map goes along with the player until they move it', async () => {
  const { rerender } = await render(mapAround(12.1));
  await rerender(mapAround(12.2));
  expect(shown()).toEqual(around(12.2));
  await startMove(false); // by itself, to the new place
  await rerender(mapAround(12.3));
  expect(shown()).toEqual(around(12.3));

  // The gesture keeps the region shown at that moment, so 12.4 no longer reaches the map.
  await startMove(true);
  await rerender(mapAround(12.4));
  expect(shown()).toEqual(around(12.3));
});

test('Android finds nowhere to go back to once the player has moved the map', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await render(mapAround(12.1));
  expect(shown()).toEqual(around(12.1));
  await startMove(true);
  expect(shown()).toBeUndefined();
});

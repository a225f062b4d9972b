import { Asset, requestPermissionsAsync } from 'expo-media-library';

// The camera leaves what it has taken in the app's cache. This asks only to add to the photos, never to read them.
export async function keepInPhotos(uri: string) {
  const { granted } = await requestPermissionsAsync(true, []);
  if (granted) await Asset.create(uri);
}

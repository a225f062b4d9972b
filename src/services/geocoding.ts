/*
 * Turns a point into a place by asking a geocoding service and combining its first two results.
 * Both a failed request and a result that lacks a needed part end in the same catch, so the caller
 * gets a complete place or null.
 */
import type { Place } from '../store/records';
import { address } from './address';
import { askOutside } from './outside';
import { geocoding } from './settings';

interface Found {
  address_components: { long_name: string; short_name: string; types: string[] }[];
  geometry: { location: { lat: number; lng: number } };
}

// The city at a point, or null when it can't be told.
export async function LocationDetailsUsingLatLong(
  latitude: number,
  longitude: number,
): Promise<Place | null> {
  const query = { latlng: `${latitude},${longitude}`, location_type: 'APPROXIMATE', key: geocoding.key };
  try {
    const { results } = await askOutside<{ results: Found[] }>(address(geocoding.address, '', query));
    // Runs inside the try on purpose: a missing list, or a part that isn't found, throws here and
    // becomes null.
    return placeOf(results);
  } catch (error) {
    console.log('error---LocationDetailsUsingLatLong', error);
    return null;
  }
}

function placeOf([first, second]: Found[]): Place {
  const part = (type: string) => {
    const component = first?.address_components.find(({ types }) => types.includes(type));
    if (!component) throw new Error(`no ${type}`);
    return component;
  };
  // Taken by position, not by type, and from the second result, so a single result gives no place.
  const city = second?.address_components[1];
  if (!first || !city) throw new Error('no city');
  return {
    countryCode: part('country').short_name,
    stateCode: part('administrative_area_level_1').short_name,
    name: part('locality').long_name ?? '',
    latitude: first.geometry.location.lat,
    longitude: first.geometry.location.lng,
    city: city.short_name,
  };
}

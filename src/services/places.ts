// The maps service: where a place is, and what is at a point.
import type { Position } from '../store/records';
import { address, type Query } from './address';
import { answered, type ApiResult } from './apiResult';
import { askOutside } from './outside';
import { geocoding } from './settings';

export interface FoundPlace {
  place_id: string;
  description: string;
}

export interface Spot {
  description: string;
  position: Position;
}

// It refuses inside an answer that looks like a success.
async function askMaps<Body, Answer>(
  url: string,
  query: Query,
  read: (body: Body) => Answer,
): Promise<ApiResult<Answer>> {
  try {
    const body = await askOutside<Body & { status: string }>(
      address(url, '', { ...query, key: geocoding.key }),
    );
    if (['OK', 'ZERO_RESULTS'].includes(body.status)) return answered(read(body));
  } catch (error) {
    console.warn('The maps service gave no answer', error);
  }
  return { ok: false, code: 'NO_PLACE', message: 'The search for places does not answer. Please try again.' };
}

export const findPlaces = (input: string) =>
  askMaps(
    `${geocoding.places}/autocomplete/json`,
    { input },
    (body: { predictions?: FoundPlace[] }) => body.predictions ?? [],
  );

export const locatePlace = ({ place_id, description }: FoundPlace) =>
  askMaps(
    `${geocoding.places}/details/json`,
    { place_id, fields: 'geometry' },
    ({ result }: { result: { geometry: { location: { lat: number; lng: number } } } }): Spot => {
      const { lat: latitude, lng: longitude } = result.geometry.location;
      return { description, position: { latitude, longitude } };
    },
  );

export const addressAt = (position: Position) =>
  askMaps(
    geocoding.address,
    { latlng: `${position.latitude},${position.longitude}` },
    ({ results: [nearest] }: { results: [{ formatted_address: string }] }): Spot => ({
      description: nearest.formatted_address,
      position,
    }),
  );

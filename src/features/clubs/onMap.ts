import type { MapMarker, MapRegion } from '../../platform/map';
import type { Facility } from '../../services/clubs';
import type { Position } from '../../store/records';
import { positionOf } from './club';

export const markersOf = (clubs: readonly Facility[]): MapMarker[] =>
  clubs.flatMap(club => {
    const position = positionOf(club);
    return position ? { id: club._id, title: club.name, position } : [];
  });

const nearby = { latitude: 0.015, longitude: 0.0121 }; // degrees

// The streets around a place, or as much more as it takes to see the nearest club.
export function regionAround({ latitude, longitude }: Position, markers: readonly MapMarker[]): MapRegion {
  const ways = markers.map(({ position }) =>
    Math.max(
      Math.abs(position.latitude - latitude) / nearby.latitude,
      Math.abs(position.longitude - longitude) / nearby.longitude,
    ),
  );
  const share = Math.max(1, markers.length ? Math.min(...ways) * 2.5 : 0);
  return {
    latitude,
    longitude,
    latitudeDelta: nearby.latitude * share,
    longitudeDelta: nearby.longitude * share,
  };
}

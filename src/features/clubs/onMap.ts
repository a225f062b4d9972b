import type { MapMarker, MapRegion } from '../../platform/map';
import { positionOf } from '../../rules/position';
import type { Facility } from '../../services/clubs';
import type { Position } from '../../store/records';

export const markersOf = (clubs: readonly Facility[]): MapMarker[] =>
  clubs.flatMap(club => {
    const position = positionOf(club);
    return position ? { id: club._id, title: club.name, position } : [];
  });

const nearby = { latitude: 0.015, longitude: 0.0121 }; // degrees

const city = 30; // times as far
const room = 3.5; // 2 would put a pin on the map's edge, where the buttons lie

// The streets around a place, or as much more as it takes to see the three nearest clubs of its city, or else the nearest.
export function regionAround({ latitude, longitude }: Position, markers: readonly MapMarker[]): MapRegion {
  const ways = markers
    .map(({ position }) =>
      Math.max(
        Math.abs(position.latitude - latitude) / nearby.latitude,
        Math.abs(position.longitude - longitude) / nearby.longitude,
      ),
    )
    .sort((one, other) => one - other);
  const shown = ways.slice(0, 3).filter((way, at) => at === 0 || way < city);
  const share = Math.max(1, ...shown.map(way => way * room));
  return {
    latitude,
    longitude,
    latitudeDelta: nearby.latitude * share,
    longitudeDelta: nearby.longitude * share,
  };
}

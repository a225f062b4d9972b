import type { GeoPoint } from '../services/clubs';
import type { Position } from '../store/records';

// Half a position is none. Neither is 0: that is how an empty field reads.
export function positionOf({ location }: { location?: Partial<GeoPoint> }): Position | undefined {
  const [latitude, longitude] = [Number(location?.lat), Number(location?.lon)];
  return latitude && longitude ? { latitude, longitude } : undefined;
}

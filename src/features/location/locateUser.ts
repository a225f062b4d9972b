import { currentPosition } from '../../platform/location';
import { answered, type ApiResult } from '../../services/apiResult';
import { LocationDetailsUsingLatLong } from '../../services/geocoding';
import type { Place } from '../../store/records';

export const NO_POSITION = 'NO_POSITION';

// The city that the phone is in.
export async function locateUser({ isAskedFor = false } = {}): Promise<ApiResult<Place>> {
  const position = await currentPosition({ isAskedFor });
  if (!position) {
    const message = 'Location permission is blocked. Please enable it in settings.';
    return { ok: false, code: NO_POSITION, message };
  }
  const place = await LocationDetailsUsingLatLong(position.latitude, position.longitude);
  return place
    ? answered(place)
    : { ok: false, code: 'NO_CITY', message: 'Your city could not be found. Please search for it.' };
}

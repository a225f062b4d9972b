import { answered } from '../../services/apiResult';
import { locateUser } from './locateUser';

// The town's name. A post does without it when the device or the map can't tell.
export async function placeHere() {
  const place = await locateUser();
  return answered(place.ok ? place.data.name : '');
}

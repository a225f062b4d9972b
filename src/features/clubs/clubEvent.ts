import type { Facility } from '../../services/clubs';
import { sendCleverTapEvent } from '../../shell/analytics';

export const clubEvent = (name: string, club: Facility | undefined, properties?: object) =>
  sendCleverTapEvent(name, { ClubID: club?._id ?? '', ClubName: club?.name ?? '', ...properties });

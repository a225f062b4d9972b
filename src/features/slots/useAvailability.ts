import { generateDateArray } from '../../rules/clubTime';
import { validateSlotsTiming } from '../../rules/slots';
import { getFacilityInfo, type Facility, type SlotRow } from '../../services/clubs';
import { useServiceQuery, type Loading } from '../../shell/load';

export interface Availability extends Loading<SlotRow[]> {
  days: { date: string }[];
}

// Each day has its own answer, so one day's times never stand under another. Times that can't be asked for again
// may have been taken since: nothing is booked from them.
export function useAvailability({ _id, booking_days }: Facility, day: string): Availability {
  const rows = useServiceQuery(getTimes, [_id, day]);
  return {
    ...rows,
    data: rows.failure ? undefined : rows.data,
    days: generateDateArray(Number(booking_days) || 14),
  };
}

async function getTimes(clubId: string, day: string) {
  const answer = await getFacilityInfo(clubId, day);
  return answer.ok ? { ...answer, data: validateSlotsTiming(answer.data, day) } : answer;
}

import type { QueryKey } from '@tanstack/react-query';

import { generateDateArray } from '../../rules/clubTime';
import { validateSlotsTiming } from '../../rules/slots';
import type { ApiResult } from '../../services/apiResult';
import { getFacilityInfo, type Facility, type SlotRow } from '../../services/clubs';
import { useServiceQuery, type Loading } from '../../shell/load';

// Who tells which courts are free, and for how many days from today.
export interface SlotSource {
  key: QueryKey;
  days: number;
  load: (day: string) => Promise<ApiResult<SlotRow[]>>;
}

export interface Availability extends Loading<SlotRow[]> {
  days: { date: string }[];
}

// Each day has its own answer, so one day's times never stand under another.
export function useAvailability({ key, days, load }: SlotSource, day: string): Availability {
  const rows = useServiceQuery(['availability', ...key, day], () => load(day));
  return { ...rows, days: generateDateArray(days) };
}

export const courtsOf = ({ _id, booking_days }: Facility): SlotSource => ({
  key: [_id],
  days: Number(booking_days) || 14,
  async load(day) {
    const answer = await getFacilityInfo(_id, day);
    return answer.ok ? { ...answer, data: validateSlotsTiming(answer.data, day) } : answer;
  },
});

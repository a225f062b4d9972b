import { clubToday, generateDateArray } from '../../rules/clubTime';
import { validateSlotsTiming } from '../../rules/slots';
import { getFacilityInfo, type Facility, type SlotRow } from '../../services/clubs';
import { useServiceQuery, type Loading } from '../../shell/load';
import { useNow } from '../../ui/useNow';

export interface Availability<Row = SlotRow> extends Loading<Row[]> {
  days: { date: string }[];
}

interface Narrowing {
  sport?: string; // all unless told
  days?: number; // for a club that doesn't say how far ahead it takes bookings
}

// Each day has its own answer, so one day's times never stand under another. Times that can't be asked for again
// may have been taken since: nothing is booked from them.
export function useAvailability(
  club: Facility | undefined,
  day: string,
  { sport, days = 14 }: Narrowing = {},
): Availability {
  const now = new Date(useNow());
  const rows = useServiceQuery(getFacilityInfo, [club?._id ?? '', day, sport], { when: club !== undefined });
  return {
    ...rows,
    data: rows.failure ? undefined : rows.data && validateSlotsTiming(rows.data, day, now),
    days: generateDateArray(Number(club?.booking_days) || days, clubToday(now)),
  };
}

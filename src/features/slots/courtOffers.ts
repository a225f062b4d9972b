import { calculateTotal } from '../../rules/money';
import { freeCourts } from '../../rules/slots';
import type { BookedSlot } from '../../services/bookings';
import type { CourtSlot, SlotRow } from '../../services/clubs';

// A court that is free at all of the picked times, and what it costs then.
export interface CourtOffer {
  court: CourtSlot;
  cells: BookedSlot[];
  price: number; // rupees
}

// What is shown of one. A tournament's courts have only their names.
export interface CourtChoice extends Partial<Omit<CourtOffer, 'court'>> {
  court: Partial<CourtSlot> & Pick<CourtSlot, 'court_id' | 'name'>;
}

export const byName = (one: { name: string }, other: { name: string }) =>
  one.name.localeCompare(other.name, undefined, { numeric: true });

type Grid = readonly SlotRow[] | undefined; // none while it loads

const rowsAt = (grid: Grid = [], times: string[]) => grid.filter(row => times.includes(row.display_time));

// A court's cells as a booking takes them.
export const cellsAt = (grid: Grid, times: string[], courtId: string): BookedSlot[] =>
  rowsAt(grid, times).flatMap(({ display_time: startTime, display_end_time: endTime, slots }) =>
    slots.filter(cell => cell.court_id === courtId).map(cell => ({ ...cell, startTime, endTime })),
  );

export function courtOffers(grid: Grid, times: string[], onlyCourt?: string): CourtOffer[] {
  const rows = rowsAt(grid, times);
  if (rows.length < times.length) return [];
  return freeCourts(rows, onlyCourt)
    .sort(byName)
    .map(court => {
      const cells = cellsAt(rows, times, court.court_id);
      return { court, cells, price: calculateTotal(cells, 'price') };
    });
}

// The only court needs no press. One that is no longer free is no longer chosen.
export const chosenOffer = <Offer extends CourtChoice>(offers: Offer[], courtId?: string) =>
  offers.length === 1 ? offers[0] : offers.find(({ court }) => court.court_id === courtId);

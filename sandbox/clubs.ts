import type { ClubRules, Facility, FacilityCourt } from '../src/services/clubs.ts';
import { refuse } from './operation.ts';
import { collection } from './store.ts';

export const clubs = collection<Facility>('clubs');

export const clubWith = (id: string) => clubs.get(id) ?? refuse(404, 'There is no such club.');

export interface Court extends FacilityCourt {
  _id: string;
  facility_id: string;
  prices: [from: string, rupees: number][]; // for one slot, from that time of the day on
  breaks: [from: string, to: string][];
  rules?: ClubRules; // none allow everything
}

export const courts = collection<Court>('courts', 'facility_id');

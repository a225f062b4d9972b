import type { ClubRules, Facility, FacilityCourt } from '../src/services/clubs.ts';
import { collection } from './store.ts';

export const clubs = collection<Facility>('clubs');

export interface Court extends FacilityCourt {
  _id: string;
  facility_id: string;
  prices: [from: string, rupees: number][]; // for one slot, from that time of the day on
  breaks: [from: string, to: string][];
  rules?: ClubRules; // none allow everything
}

export const courts = collection<Court>('courts', 'facility_id');

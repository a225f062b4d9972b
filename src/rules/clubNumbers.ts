import type { Facility } from '../services/clubs';

// A club's phone numbers, the one to call first. An empty one, 0 or null is none.
export const numbersOf = ({ mobileno = [] }: Pick<Facility, 'mobileno'>) =>
  mobileno.filter(number => Number(number) !== 0).map(String);

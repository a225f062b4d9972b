import { positionOf } from '../../../rules/position';
import { knownSport } from '../../../rules/sports';
import type { Near } from '../../../services/address';
import type { CoachingProgram, CoachSearch } from '../../../services/coaching';

export interface Filter {
  city?: string; // empty for all
  facility?: string;
  languages: string[];
  coach?: string;
  sport: string; // as the sheet writes it: 'all', 'padel', 'pickleball'
}

export const noFilter: Filter = { languages: [], sport: '' };

// What narrows nothing is left out, so that all such searches share one answer.
export const searchOf = ({ city, facility, languages, coach, sport }: Filter): CoachSearch => ({
  city: city || undefined,
  facility,
  language: languages.join(',') || undefined,
  coach,
  sport: knownSport(sport)?.title,
});

const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180;

// The angle between two places, seen from the middle of the earth.
function arcBetween(one: Near, other: Near) {
  const [from, to] = [radians(one.latitude), radians(other.latitude)];
  const across = radians(other.longitude) - radians(one.longitude);
  const chord = Math.sin((to - from) / 2) ** 2 + Math.cos(from) * Math.cos(to) * Math.sin(across / 2) ** 2;
  return 2 * Math.asin(Math.sqrt(chord));
}

const nowhere = { latitude: 0, longitude: 0 }; // far from all of India

// Programmes of one club keep their order.
export function nearestFirst(programs: readonly CoachingProgram[], here: Near) {
  const distanceOf = ({ facility }: CoachingProgram) =>
    arcBetween(here, positionOf(facility ?? {}) ?? nowhere);
  return [...programs].sort((one, other) => distanceOf(one) - distanceOf(other));
}

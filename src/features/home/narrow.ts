// How each section is narrowed to a sport, where the service does not do it. No sport means all.
import { isSport } from '../../rules/sports';
import type { Facility } from '../../services/clubs';
import type { CoachProfile } from '../../services/coaching';
import type { Match } from '../../services/matches';

export const matchesOf = (matches: Match[] | undefined, sport: string) =>
  (matches ?? []).filter(({ court }) => !sport || isSport(court?.game, sport));

// A club for both sports then shows, and is shared with, the chosen one.
export const clubsOf = (clubs: Facility[], sport: string) =>
  clubs
    .filter(({ sport_type }) => !sport || isSport(sport_type, sport) || isSport(sport_type, 'all'))
    .map(club => (sport ? { ...club, sport_type: sport.toLowerCase() } : club));

export const coachesOf = (coaches: CoachProfile[], sport: string) =>
  sport ? coaches.map(coach => ({ ...coach, sport_type: [sport] })) : coaches;

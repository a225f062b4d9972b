// What is left of a profile once a sport is chosen. The sport is in small letters; none means all.
import { isSport } from '../../rules/sports';
import type { Match } from '../../services/matches';
import type { FacilitySocialProfile, SocialProfile } from '../../services/profiles';
import { sportsOf } from '../clubs';

export type PlayerFacts = NonNullable<SocialProfile['metadata']>;
export type ClubFacts = NonNullable<FacilitySocialProfile['metadata']>;

// Wins and the last ten days stay those of both sports.
export function playerIn(sport: string, player: PlayerFacts = {}): PlayerFacts {
  if (!sport) return player;
  const isOfSport = ({ sport_type }: { sport_type?: string }) => isSport(sport_type, sport);
  return {
    ...player,
    rating: player.rating?.filter(isOfSport),
    fav_clubs: player.fav_clubs?.filter(club => sportsOf(club).some(own => own === sport)),
    people_play_with: player.people_play_with
      ?.map(person => ({ ...person, skill_level_new: person.skill_level_new?.filter(isOfSport) }))
      .filter(({ skill_level_new }) => skill_level_new?.length),
    gamematches: { [sport]: player.gamematches?.[sport] ?? 0 },
  };
}

export function clubIn(sport: string, club: ClubFacts = {}): ClubFacts {
  if (!sport) return club;
  return {
    ...club,
    courts: club.courts?.filter(({ game }) => isSport(game, sport)),
    coach: club.coach?.filter(({ sport_type }) => sport_type?.some(name => isSport(name, sport))),
    coaching_programs: club.coaching_programs?.filter(({ sport_type }) => isSport(sport_type, sport)),
  };
}

// Private matches are their players' own business, whatever the service sends.
export const matchesIn = (sport: string, matches: Match[], { isUser }: { isUser: boolean }) =>
  matches.filter(
    ({ match_mode, court }) => (isUser || match_mode === 'public') && (!sport || isSport(court?.game, sport)),
  );

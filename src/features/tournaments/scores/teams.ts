import type { CroatiaMatchCard, MatchTeam, TournamentMatch } from '../../../services/tournamentMatches';
import type { Team } from '../../matches';

// These records name their players without an id.
export interface TournamentSeat {
  name?: string; // the first name
  picture?: string;
}

export type Teams = Record<Team, TournamentSeat[]>;

export const firstName = (name?: string) => name?.trim().split(/\s+/)[0];

// The first seat is always there, also while nobody has reached it. The second is a partner's, in doubles.
function seatsOf(category: string, { name1, image1, name2, image2 }: Partial<MatchTeam> = {}) {
  const first = { name: firstName(name1), picture: image1 };
  return /doubles/i.test(category) && name2 ? [first, { name: firstName(name2), picture: image2 }] : [first];
}

type Named = Pick<TournamentMatch, 'category_name'> & Partial<Record<'team1' | 'team2', Partial<MatchTeam>>>;

export const teamsOf = ({ category_name, team1, team2 }: Named): Teams => ({
  'Team 1': seatsOf(category_name, team1),
  'Team 2': seatsOf(category_name, team2),
});

const asTeam = ([first, second]: CroatiaMatchCard['team1_players_details'] = []) => ({
  name1: first?.firstname,
  image1: first?.profile_uri,
  name2: second?.firstname,
  image2: second?.profile_uri,
});

export const croatiaTeamsOf = ({ category_name, ...match }: CroatiaMatchCard) =>
  teamsOf({
    category_name,
    team1: asTeam(match.team1_players_details),
    team2: asTeam(match.team2_players_details),
  });

// 'Aarav & Kabir'
export const namesOf = (seats: TournamentSeat[]) => seats.flatMap(({ name }) => name || []).join(' & ');

import type { CroatiaMatchCard, MatchTeam } from '../../../services/tournamentMatches';
import type { Team } from '../../matches';

// These records name their players without an id.
export interface TournamentSeat {
  name?: string; // the first name
  picture?: string;
}

export type Teams = Record<Team, TournamentSeat[]>;

export const firstName = (name?: string) => name?.trim().split(/\s+/)[0];

// Whoever of a team has a name, by its first word: not every category of pairs is called "Doubles".
export const playersOf = (team?: Partial<MatchTeam>): TournamentSeat[] =>
  [
    { name: firstName(team?.name1), picture: team?.image1 },
    { name: firstName(team?.name2), picture: team?.image2 },
  ].filter(({ name }) => name);

// One seat is always there, also while nobody has reached it.
function seatsOf(team?: Partial<MatchTeam>) {
  const players = playersOf(team);
  return players.length > 0 ? players : [{}];
}

export const teamsOf = ({ team1, team2 }: Partial<Record<'team1' | 'team2', Partial<MatchTeam>>>): Teams => ({
  'Team 1': seatsOf(team1),
  'Team 2': seatsOf(team2),
});

const asTeam = ([first, second]: CroatiaMatchCard['team1_players_details'] = []) => ({
  name1: first?.firstname,
  image1: first?.profile_uri,
  name2: second?.firstname,
  image2: second?.profile_uri,
});

export const croatiaTeamsOf = (match: CroatiaMatchCard) =>
  teamsOf({
    team1: asTeam(match.team1_players_details),
    team2: asTeam(match.team2_players_details),
  });

const namesOf = (seats: TournamentSeat[]) => seats.flatMap(({ name }) => name || []).join(' & ');

// 'Aarav & Kabir against Diya & Meera'
export const whoPlays = (teams: Teams) => Object.values(teams).map(namesOf).filter(Boolean).join(' against ');

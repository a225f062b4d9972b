import type { Tournament } from '../../services/events';
import type { TournamentDetail } from '../../services/tournaments';
import { keyOf } from '../../shell/keys';
import { useServiceQuery, type Loading } from '../../shell/load';
import { useUser } from '../../store/store';
import { loadTournament } from '../events';

// What the body of every tab is given.
export interface OfTournament {
  tournament: Tournament;
  isOrganiser: boolean; // in the services' eyes
}

export interface LoadedTournament extends OfTournament {
  others: Tournament[];
}

// Every screen of a tournament loads it by its id, and all of them share the answer.
export function useTournament(id: string): Loading<LoadedTournament> {
  const { data, ...loading } = useServiceQuery(loadTournament, [id]);
  return { ...loading, data: data && loaded(data) };
}

const loaded = ({ tournament, isOrgainser, remaining_tournaments }: TournamentDetail) => ({
  tournament,
  isOrganiser: isOrgainser,
  others: remaining_tournaments,
});

// Is the user the organiser on record? The services may not count them as one.
export function useIsOwner(tournament?: Tournament) {
  const userId = useUser()?._id;
  return tournament !== undefined && tournament.organizer_details?._id === userId;
}

// For the `changes` of a press.
export const tournamentKey = (id: string) => keyOf(loadTournament, id);

import { PageTitle } from '../../../../ui/PageTitle';
import type { OfTournament } from '../../useTournament';

export const Information = ({ tournament }: OfTournament) => (
  <PageTitle>{tournament.tournament_name}</PageTitle>
);

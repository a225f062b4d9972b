import { getDraw, type Draw } from '../../../services/tournamentMatches';
import { askAgain } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import type { TournamentCategory } from '../useCategory';
import { tournamentKey, type OfTournament } from '../useTournament';

type Question = [categoryId: string, tournamentId: string, groupId: string | undefined, hasNames: boolean];

export interface OfCategory extends OfTournament {
  category: TournamentCategory;
}

export const maySeeDraw = ({ category, isOrganiser }: OfCategory) =>
  isOrganiser || category.is_published === true;

// Players get an unpublished draw without its names. That answer is kept apart, so that it never stands for the
// published one.
export function useDraw(of: OfCategory, groupId?: string) {
  const { category, tournament } = of;
  const draw = useServiceQuery<Question, Draw>(getDraw, [
    category.category_id,
    tournament._id,
    groupId,
    maySeeDraw(of),
  ]);
  // Only the tournament tells that it has been published.
  return { ...draw, refresh: () => Promise.all([draw.refresh(), askAgain(tournamentKey(tournament._id))]) };
}

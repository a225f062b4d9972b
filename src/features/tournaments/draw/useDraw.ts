import { getDraw } from '../../../services/tournamentMatches';
import { askAgain, type Load } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import type { TournamentCategory } from '../useCategory';
import { tournamentKey, type OfTournament } from '../useTournament';

type Question = [categoryId: string, tournamentId: string, groupId: string | undefined, hasNames: boolean];

export interface OfCategory extends OfTournament {
  category: TournamentCategory;
}

export const maySeeDraw = ({ category, isOrganiser }: OfCategory) =>
  isOrganiser || category.is_published === true;

// Players get an unpublished draw and its tables without names. That answer is kept apart, so that it never stands for
// the published one.
export function useAsPublished<Answer>(load: Load<Question, Answer>, of: OfCategory, groupId?: string) {
  const { category, tournament } = of;
  const answer = useServiceQuery(load, [category.category_id, tournament._id, groupId, maySeeDraw(of)]);
  // Only the tournament tells that it has been published.
  return {
    ...answer,
    refresh: () => Promise.all([answer.refresh(), askAgain(tournamentKey(tournament._id))]),
  };
}

export const useDraw = (of: OfCategory, groupId?: string) => useAsPublished(getDraw, of, groupId);

import type { TournamentMatch } from '../../../../services/tournamentMatches';
import { isLocked } from '../scoreSheet';

export interface MatchSection {
  title: string;
  data: TournamentMatch[];
}

// A section for each name of a category with its ages, all in the order of the answer, or only for one category: a
// knockout's matches come for all.
export function groupMatches(matches: TournamentMatch[], categoryId?: string): MatchSection[] {
  const sections = new Map<string, MatchSection>();
  for (const match of matches) {
    if (categoryId && match.category_id !== categoryId) continue;
    const { category_name = '', category_above = '', category_under } = match;
    const title = `${category_name} ${category_above} ${category_under ? `& ${category_under}` : ''}`;
    const section = sections.get(title) ?? { title, data: [] };
    section.data.push(match);
    sections.set(title, section);
  }
  return [...sections.values()];
}

// Late in the day a referee's next match stands behind dozens that are over.
export const firstToScore = (matches: TournamentMatch[]) =>
  Math.max(
    0,
    matches.findIndex(match => !isLocked(match)),
  );

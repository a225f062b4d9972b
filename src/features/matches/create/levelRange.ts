// The levels that a new match asks for: two below its creator's own and two above, as far as the sport has them.
import { isSport } from '../../../rules/sports';
import type { SkillLevelRating, UserSkillLevel } from '../../../services/accounts';
import type { Range } from '../../../ui/RangeSlider';

export const firstRange: Range = [1, 3];

interface Ladder {
  levels: number[]; // of one sport, ascending
  own: number | undefined;
}

export const ladderOf = (
  sport: string,
  table: readonly SkillLevelRating[],
  skills: readonly UserSkillLevel[] | undefined,
): Ladder => ({
  levels: table
    .filter(({ sport_type }) => isSport(sport_type, sport))
    .map(({ rating }) => Number(rating))
    .sort((one, other) => one - other),
  own: skills?.findLast(({ sport_type }) => isSport(sport_type, sport))?.rating,
});

export function rangeForSport(before: Range, ladder: Ladder): Range {
  const at = ladder.levels.indexOf(ladder.own ?? NaN);
  return at < 0 ? before : rangeAfter(before, [ladder.levels[Math.max(at - 2, 0)]!, before[1]], ladder);
}

// The upper end follows a new lower one. The highest level is only for those who are on it.
export function rangeAfter(before: Range, [from, to]: Range, { levels, own = NaN }: Ladder): Range {
  if (from === before[0]) return [from, to];
  if (own === levels.at(-1)) return [from, Math.max(to, own)];
  const above = levels.slice(0, -1).filter(level => level > from);
  const at = above.indexOf(own);
  return [from, at < 0 ? Math.max(from, to) : above[Math.min(at + 2, above.length - 1)]!];
}

// From played matches to the figures of a table, and from these to its order.
import type { Figure } from '../../src/services/tournamentMatches.ts';

export type Figures = Record<Figure, number>;

// A match that counts, as one of its two teams saw it.
export interface Outing {
  against: string;
  /**
   * A draw is neither won nor lost, so it adds to matchesPlayed alone among the match counts.
   */
  outcome: 'won' | 'drawn' | 'lost';
  /**
   * The team's own games come first, whichever side of the fixture it was on.
   */
  sets: [own: number, theirs: number][];
  points: number;
}

export interface Entrant {
  id: string;
  seeding?: number | null;
  outings: Outing[];
  corrections?: Partial<Figures>; // the organiser's, as differences
}

export const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);

// 0.1 and 0.2 make 0.3.
export const tidy = (figure: number) => Number(figure.toFixed(6));

/**
 * Computes the figures before any correction. Only head_to_head depends on other teams: it counts
 * wins against those level on points, so it means something only within such a group.
 */
function counted({ outings, seeding }: Entrant, tiedWith: string[]): Figures {
  const won = outings.filter(({ outcome }) => outcome === 'won');
  const lost = outings.filter(({ outcome }) => outcome === 'lost');
  const sets = outings.flatMap(({ sets }) => sets).filter(([own, theirs]) => own + theirs > 0); // 0 to 0 wasn't played
  const setsWon = sets.filter(([own, theirs]) => own > theirs).length;
  const setsLost = sets.filter(([own, theirs]) => own < theirs).length;
  const gamesWon = sum(sets.map(([own]) => own));
  const gamesLost = sum(sets.map(([, theirs]) => theirs));
  return {
    points: sum(outings.map(({ points }) => points)),
    matchesPlayed: outings.length,
    matchesWon: won.length,
    matchesLost: lost.length,
    matchDifference: won.length - lost.length,
    setsPlayed: sets.length,
    setsWon,
    setsLost,
    setsDifference: setsWon - setsLost,
    gamesPlayed: gamesWon + gamesLost,
    gamesWon,
    gamesLost,
    gamesDifference: gamesWon - gamesLost,
    seeding: seeding ?? 0,
    head_to_head: won.filter(({ against }) => tiedWith.includes(against)).length,
  };
}

/**
 * Names and their order are taken from `like`, and each result is rounded, so that adding
 * differences leaves no stray decimals.
 */
export const eachFigure = (like: Figures, figure: (name: Figure) => number) =>
  Object.fromEntries(Object.keys(like).map(name => [name, tidy(figure(name as Figure))])) as Figures;

/**
 * Corrected points serve as the key for grouping, so they must be rounded: 0.1 + 0.2 and 0.3 would
 * otherwise be different keys and the teams would not count as tied.
 */
const pointsOf = ({ outings, corrections }: Entrant) =>
  tidy(sum(outings.map(({ points }) => points)) + (corrections?.points ?? 0));

/**
 * The first figure that differs decides. With 3 points each and head_to_head 1 against 0, sets and
 * games are not consulted. The seeding is shown but decides nothing.
 */
const deciding: Figure[] = ['points', 'head_to_head', 'setsDifference', 'gamesDifference'];

// Best first. Teams that nothing tells apart stay in the order in which they came.
export function ranked<Team extends Entrant>(entrants: Team[]) {
  // Groups are formed from corrected points before anything else is counted, so correcting a
  // team's points also changes whose matches count as head-to-head.
  const level = Map.groupBy(entrants, pointsOf);
  return entrants
    .map(entrant => {
      const tiedWith = level.get(pointsOf(entrant))!.map(({ id }) => id);
      const computed = counted(entrant, tiedWith);
      // Both versions are returned: `figures` with corrections for showing and sorting, `computed`
      // without them, so that a later correction can be measured against it.
      const figures = eachFigure(computed, name => computed[name] + (entrant.corrections?.[name] ?? 0));
      return { ...entrant, computed, figures };
    })
    .sort((a, b) => deciding.map(name => b.figures[name] - a.figures[name]).find(Boolean) ?? 0);
}

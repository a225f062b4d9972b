import type { BracketMatch, Draw } from '../../../services/tournamentMatches';

const WAITING = 'waiting';

// Nobody has reached this place yet.
export const isWaiting = (slot: BracketMatch) => slot.name1 === WAITING;

// Its match is not decided.
export const isUndecided = (slot: BracketMatch) => slot.status === 'WAITING';

export const isWinner = (slot?: BracketMatch) => slot?.status === 'Winner';

// The round that follows: a place for the winner of each pair.
const generateNextLevel = (round: BracketMatch[]): BracketMatch[] =>
  Array.from({ length: Math.floor(round.length / 2) }, (_, place) => ({
    id: place + 1,
    name1: WAITING,
    name2: WAITING,
  }));

// The rounds of a knockout that are drawn, then the missing ones up to the champion's place.
export function roundsOf(draw: Draw): BracketMatch[][] {
  const rounds = draw.map((level, round) => {
    const slots: unknown = Reflect.get(level, `Level${round + 1}`);
    return Array.isArray(slots) ? (slots as BracketMatch[]) : [];
  });
  for (let last = rounds.at(-1); last && last.length > 1; last = rounds.at(-1))
    rounds.push(generateNextLevel(last));
  return rounds;
}

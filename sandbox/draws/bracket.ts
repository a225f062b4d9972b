// A knockout as levels of seats: one for each round, and the champion's behind the final.
import type { BracketLevel, BracketMatch } from '../../src/services/tournamentMatches.ts';
import { treeOf } from './knockout.ts';
import { fixtures, hasBothTeams, sides, type Draw, type Fixture, type Side } from './records.ts';
import { shownIn } from './shown.ts';

const waiting = 'waiting';

const resultFor = (side: Side, { isPlayed, winner }: Fixture) =>
  !isPlayed ? 'WAITING' : winner === side ? 'Winner' : '';

export function bracketOf({ _id: category_id, tournament_id, knockout }: Draw, hasNames: boolean) {
  if (!knockout) return [];
  const { rounds, byes, champion } = knockout;
  const matchAt = treeOf(fixtures.list({ category_id, stage: 'knockout' }));
  const { team } = shownIn(tournament_id);

  // An empty seat is "to be decided" once the match that leads to it can be played.
  function holder(id: string | undefined, before: Fixture | undefined) {
    if (!id && !(before && hasBothTeams(before))) return { name1: waiting };
    return hasNames ? team(id) : { name1: '' };
  }

  function seatAt(round: number, at: number): BracketMatch {
    const [place, side] = [Math.floor(at / 2), sides[at % 2]!];
    const [match, before] = [matchAt(round, place), matchAt(round - 1, at)];
    const isBaised = round === 2 && !before;
    if (round > rounds) {
      const status = champion ? 'Winner' : 'WAITING';
      return { id: '', ...holder(champion, before), status, visible_trophy: Boolean(champion), isBaised };
    }
    if (!match) {
      const bye = byes.find(one => one.place === place && side === 'team1');
      return { id: '', match_number: 0, ...(bye ? holder(bye.team, before) : { name1: '' }), status: '' };
    }
    // Nothing is in progress for a seat whose team is known, and only waits for the end of the round.
    const isOnItsWay = before?.isPlayed && !match[side];
    return {
      id: match._id,
      match_number: match.match_number,
      ...holder(match[side], before),
      status: isOnItsWay ? '' : resultFor(side, match),
      visible_trophy: round === rounds && match.winner === side,
      match_score: hasNames ? match.match_score : [],
      isBaised,
    };
  }

  const levels = Array.from({ length: rounds + 1 }, (_, at) =>
    Array.from({ length: 2 ** (rounds - at) }, (_, seat) => seatAt(at + 1, seat)),
  );
  // Levels in which all are waiting are left to the app.
  const last = levels.findLastIndex(seats => seats.some(({ name1 }) => name1 !== waiting));
  return levels.slice(0, last + 1).map((seats, at): BracketLevel => ({ [`Level${at + 1}`]: seats }));
}

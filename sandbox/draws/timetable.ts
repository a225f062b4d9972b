// When and where: the rounds one after the other, each as early as it can end.
import { teams } from '../tournaments.ts';
import { byPreference, inStepWith, overlap, slotsIn, spanOf, type Span } from './hours.ts';
import { contendersIn } from './knockout.ts';
import type { Pairing } from './pairings.ts';
import { draws, fixtures, hasBothTeams, type Draw, type Fixture, type Hours } from './records.ts';

interface Cell extends Span {
  court_id: string;
}

type Taken = Map<string, Span[]>; // by court and by player

export const playersOf = (teamIds: string[]) => teamIds.flatMap(id => teams.get(id)?.players_ids ?? []);

// A match whose teams aren't known yet holds everybody who may come to play it.
function takenIn(tournament_id: string, besides: Fixture[] = []) {
  const taken: Taken = new Map();
  for (const draw of draws.list({ tournament_id })) {
    const matches = fixtures.list({ category_id: draw._id });
    const contenders = contendersIn(matches, draw.teams);
    for (const match of matches) {
      if (besides.some(({ _id }) => _id === match._id)) continue;
      for (const id of [match.court_id, ...playersOf(contenders(match))]) {
        if (!taken.has(id)) taken.set(id, []);
        taken.get(id)?.push(spanOf(match));
      }
    }
  }
  return taken;
}

const isFree = (busy: Span[], span: Span) => !busy.some(other => overlap(other, span));

function* freeCells(hours: Hours, earliest: number, courts: string[], taken: Taken): Generator<Cell> {
  for (const slot of slotsIn(hours, earliest)) {
    for (const court_id of courts) if (isFree(taken.get(court_id) ?? [], slot)) yield { ...slot, court_id };
  }
}

// A cell for each match, given when its players are busy. A cell that suits no waiting match goes to one that has a
// cell already, if that one's can be passed on in turn: so no order of the matches would end sooner.
function cellsFor(busy: Span[][], cells: Iterable<Cell>) {
  const given: (Cell | undefined)[] = busy.map(() => undefined);
  function offer(cell: Cell, asked: Set<number>): boolean {
    const waiting = busy.findIndex((spans, at) => !given[at] && isFree(spans, cell));
    const taker =
      waiting >= 0
        ? waiting
        : busy.findIndex(
            (spans, at) => !asked.has(at) && isFree(spans, cell) && offer(given[at]!, asked.add(at)),
          );
    if (taker >= 0) given[taker] = cell;
    return taker >= 0;
  }
  for (const cell of cells) {
    offer(cell, new Set());
    if (given.every(one => one !== undefined)) return given;
  }
}

// The matches with their times and courts, and the hours in which they can move. Nothing if they don't fit.
export function timetable(draw: Draw, pairings: Pairing[], courts: string[]) {
  const taken = takenIn(draw.tournament_id);
  const busyTeams = new Map(draw.teams.map(id => [id, playersOf([id]).flatMap(one => taken.get(one) ?? [])]));
  const contenders = contendersIn(pairings, draw.teams);
  const rounds = [...Map.groupBy(pairings, ({ stage, round }) => `${stage} ${round}`).values()];

  function plannedIn(hours: Hours) {
    const planned: (Pairing & Cell)[] = [];
    let earliest = -Infinity;
    for (const matches of rounds) {
      const busy = matches.map(match => contenders(match).flatMap(team => busyTeams.get(team) ?? []));
      const cells = cellsFor(busy, freeCells(hours, earliest, courts, taken));
      if (!cells) return undefined;
      planned.push(...matches.map((match, at) => ({ ...match, ...cells[at]! })));
      earliest = Math.max(...cells.map(({ end }) => end));
    }
    return planned;
  }

  for (const hours of byPreference(draw.hours)) {
    const planned = plannedIn(hours);
    if (planned) return { planned, hours: inStepWith(hours, draw.hours) };
  }
}

// When matches end later than the knockout that waits for them begins, its rounds move behind them. Answers those matches
// with their new times, or nothing if there is no room.
export function takenAlong({ _id: category_id, tournament_id, teams: all }: Draw, hours: Hours) {
  const matches = fixtures.list({ category_id });
  const isWaiting = (match: Fixture) => !hasBothTeams(match);
  const taken = takenIn(tournament_id, matches.filter(isWaiting));
  const contenders = contendersIn(matches, all);
  const courts = [...new Set(matches.map(({ court_id }) => court_id))];
  const moved: Fixture[] = [];
  let earliest = -Infinity;
  for (const round of Map.groupBy(matches, one => (one.stage === 'knockout' ? one.round : 0)).values()) {
    const waiting = round.filter(isWaiting);
    if (waiting.some(match => spanOf(match).start < earliest)) {
      const busy = waiting.map(match => playersOf(contenders(match)).flatMap(id => taken.get(id) ?? []));
      const cells = byPreference(hours)
        .values()
        .map(preferred => cellsFor(busy, freeCells(preferred, earliest, courts, taken)))
        .find(found => found !== undefined);
      if (!cells) return undefined;
      waiting.forEach((match, at) => {
        const { start, end, court_id } = cells[at]!;
        const [start_time, end_time] = [start, end].map(time => new Date(time).toISOString());
        moved.push(Object.assign(match, { start_time, end_time, court_id }));
      });
    }
    earliest = Math.max(...round.map(match => spanOf(match).end));
  }
  return moved;
}

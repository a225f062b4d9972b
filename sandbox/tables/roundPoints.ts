// An NRT category's leaderboard: each round won earns what it is worth now, and the organiser adds to that.
import type { LeaderboardRow, RoundPoints } from '../../src/services/tournamentMatches.ts';
import { draws, fixtures, winnerOf, type Fixture } from '../draws/records.ts';
import { collection } from '../store.ts';
import type { KeptCategory } from '../tournaments.ts';
import { ranked, sum, tidy } from './ranks.ts';
import { namesOf, outingsOf } from './standings.ts';

// Under its team's id.
interface Changes {
  _id: string;
  differences: Record<string, number | undefined>; // by round, so that later scores count on top
  dropped: string[]; // rounds whose column was removed
  own: RoundPoints[]; // the organiser's columns
}

const changes = collection<Changes>('roundPointChanges');

// A round keeps its number in `_id`, whatever it is called. A bye is no win.
const earned = ({ winners_points_data = [] }: KeptCategory, team: string, matches: Fixture[]) =>
  winners_points_data.map(({ _id, round, points }, at) => {
    const number = Number(_id) || at + 1;
    const isWon = matches.some(match => match.round === number && winnerOf(match) === team);
    return { id: String(number), round: String(round), points: isWon ? points : 0 };
  });

export function leaderboardOf(category: KeptCategory): LeaderboardRow[] {
  const matches = fixtures.list({ category_id: category._id });
  const entrants = (draws.get(category._id)?.teams ?? []).map(id => {
    const { differences = {}, dropped = [], own = [] }: Partial<Changes> = changes.get(id) ?? {};
    const rounds = earned(category, id, matches)
      .filter(round => !dropped.includes(round.id))
      .map(({ id, round, points }) => ({ round, points: tidy(points + (differences[id] ?? 0)) }));
    const columns = [...rounds, ...own];
    const outings = outingsOf(id, matches).map(outing => ({ ...outing, points: 0 }));
    return { id, columns, outings, corrections: { points: sum(columns.map(({ points }) => points)) } };
  });
  return ranked(entrants).map(({ id, columns, figures }, at) => ({
    _id: id,
    rank: at + 1,
    ...namesOf(id),
    round_wised_points: columns,
    points: figures.points,
    in_progress_rank: matches.some(({ isPlayed }) => !isPlayed),
  }));
}

// The first column of a round's name is that round's; all others are the organiser's own.
export function changeRoundPoints(category: KeptCategory, team: string, sent: RoundPoints[]) {
  const before = changes.get(team)?.dropped ?? [];
  const kept: Changes = { _id: team, differences: {}, dropped: [], own: [...sent] };
  for (const { id, round, points } of earned(category, team, fixtures.list({ category_id: category._id }))) {
    const at = before.includes(id) ? -1 : kept.own.findIndex(column => String(column.round) === round);
    if (at < 0) kept.dropped.push(id);
    else kept.differences[id] = tidy(kept.own.splice(at, 1)[0]!.points - points);
  }
  changes.put(kept);
}

// The table of a league or a group: what was played, with the organiser's corrections on top.
import type { StandingsRow } from '../../src/services/tournamentMatches.ts';
import { draws, fixtures, sides, type Draw, type Fixture, type KeptGroup } from '../draws/records.ts';
import { collection } from '../store.ts';
import { named, teams, teamsIn } from '../tournaments.ts';
import { eachFigure, ranked, type Figures, type Outing } from './ranks.ts';

// Under its team's id, as differences: later scores count on top.
const corrections = collection<{ _id: string; differences: Figures }>('tableCorrections');

// A row comes back whole, so it carries what it was computed as: a score that is locked while it is away is then not
// taken for a correction.
export type CarryingRow = StandingsRow & { computed: Figures };

const shares = { won: 1, drawn: 0.5, lost: 0 };

export function outingsOf(team: string, matches: Fixture[], draw?: Draw): Outing[] {
  return matches.flatMap(match => {
    const side = sides.find(one => match[one] === team);
    if (!side || !match.isPlayed) return [];
    const isFirst = side === 'team1';
    const outcome = match.winner === undefined ? 'drawn' : match.winner === side ? 'won' : 'lost';
    return {
      against: (isFirst ? match.team2 : match.team1)!,
      outcome,
      sets: match.match_score.map(({ score1, score2 }): [number, number] => {
        const [first, second] = [Number(score1) || 0, Number(score2) || 0];
        return isFirst ? [first, second] : [second, first];
      }),
      points: draw?.isCroatia
        ? (match.croatia?.points?.[side] ?? 0)
        : shares[outcome] * (draw?.pointsPerMatch ?? 0),
    };
  });
}

// Until the draw all who have entered stand in it, with nothing played.
export function tableOf(category_id: string, group?: KeptGroup) {
  const draw = draws.get(category_id);
  const matches = fixtures.list(group ? { group_id: group._id } : { category_id, stage: 'league' });
  const ids = group?.teams ?? draw?.teams ?? teamsIn(category_id).map(({ _id }) => _id);
  const entrants = ids.map(id => ({
    id,
    seeding: teams.get(id)?.seeding,
    outings: outingsOf(id, matches, draw),
    corrections: corrections.get(id)?.differences,
  }));
  return { order: ranked(entrants), isFinal: matches.length > 0 && matches.every(match => match.isPlayed) };
}

export function playersOf(team: string) {
  return (teams.get(team)?.players_ids ?? []).map(named);
}

export function namesOf(team: string) {
  const [first, second] = playersOf(team);
  return {
    team1Name: first?.fullName ?? '',
    team2Name: second?.fullName ?? '',
    imageTeam1: first?.profile_url ?? undefined,
    imageTeam2: second?.profile_url ?? undefined,
  };
}

export function standingsOf(categoryId: string, group?: KeptGroup): CarryingRow[] {
  const { order, isFinal } = tableOf(categoryId, group);
  return order.map(({ id, figures, computed }, at) => ({
    id,
    rank: at + 1,
    ...namesOf(id),
    ...figures,
    in_progress_rank: !isFinal,
    computed,
  }));
}

export function correct({ id, computed, ...sent }: Partial<Figures> & Pick<CarryingRow, 'id' | 'computed'>) {
  corrections.put({ _id: id, differences: eachFigure(computed, name => (sent[name] ?? 0) - computed[name]) });
}

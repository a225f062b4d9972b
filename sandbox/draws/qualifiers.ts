// From the groups to their knockout, by the ranks of their tables.
import { refuse } from '../operation.ts';
import { tableOf } from '../tables/standings.ts';
import { firstRound, seat } from './knockout.ts';
import { draws, fixtures, groups, type Draw } from './records.ts';

export const awaitsKnockout = ({ _id: category_id, qualifiers, knockout }: Draw) =>
  qualifiers !== undefined && !knockout && !fixtures.find({ category_id, stage: 'group', isPlayed: false });

// All winners of groups come before all who were second. Two of one group don't meet at once if it can be helped.
export function drawKnockout(draw: Draw) {
  if (draw.knockout) refuse(409, 'The knockout has been scheduled already.');
  if (!awaitsKnockout(draw)) refuse(409, 'Not all group matches have been played yet.');
  const best = groups
    .list({ category_id: draw._id })
    .map(one => tableOf(draw._id, one).order.map(({ id }) => id));
  const teams = Array.from({ length: draw.qualifiers ?? 0 }, (_, rank) => best.map(all => all[rank]!)).flat();
  const haveMet = (one: string, other = '') => best.some(all => all.includes(one) && all.includes(other));

  const opening = firstRound(teams);
  for (const pair of opening) {
    if (!haveMet(pair.team1, pair.team2)) continue;
    const other = opening.find(
      ({ team1, team2 }) => team2 && !haveMet(pair.team1, team2) && !haveMet(team1, pair.team2),
    );
    if (other) [pair.team2, other.team2] = [other.team2, pair.team2];
  }
  const matches = fixtures.list({ category_id: draw._id, stage: 'knockout' });
  draws.change(draw._id, { knockout: seat(matches, teams, opening) });
  matches.forEach(fixtures.put);
}

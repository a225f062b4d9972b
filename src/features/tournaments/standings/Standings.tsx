/*
 * Chooses what a tournament's standings consist of, by category and then by format. A format
 * without groups gets one league table; otherwise ByGroup offers the groups, and the entry with
 * the id of `knockouts` leads to the knockout draw in place of a table.
 */
import { formatOf } from '../../../rules/formats';
import { knockouts } from '../../../services/tournamentMatches';
import { ByCategory } from '../ByCategory';
import { ByGroup } from '../ByGroup';
import { Knockouts } from '../draw/Knockouts';
import type { OfTournament } from '../useTournament';
import { LeagueTable } from './LeagueTable';

// The tab "Standings": a category's table, or that of each of its groups and then its knockout.
export function Standings({ tournament, isOrganiser }: OfTournament) {
  return (
    <ByCategory tournament={tournament}>
      {category => {
        const of = { tournament, category, isOrganiser };
        // This has to come before ByGroup, which a category without groups has no use for; its
        // table goes without a groupId.
        if (!formatOf(tournament.tournament_formate).hasGroups) return <LeagueTable {...of} />;
        return (
          <ByGroup tournamentId={tournament._id} categoryId={category.category_id}>
            {({ _id }) =>
              _id === knockouts._id ? <Knockouts {...of} /> : <LeagueTable {...of} groupId={_id} />
            }
          </ByGroup>
        );
      }}
    </ByCategory>
  );
}

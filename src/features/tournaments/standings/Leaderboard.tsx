import { formatOf } from '../../../rules/formats';
import { getLeaderBoard, knockouts } from '../../../services/tournamentMatches';
import { useServiceQuery } from '../../../shell/load';
import { navigateToScreen } from '../../../shell/navigate';
import { Beside, ByCategory } from '../ByCategory';
import { ByGroup } from '../ByGroup';
import { Knockouts } from '../draw/Knockouts';
import type { OfCategory } from '../draw/useDraw';
import { SquareButton } from '../SquareButton';
import { categoriesOf } from '../useCategory';
import type { OfTournament } from '../useTournament';
import { boardEditsOf } from './boardEdits';
import { GroupLeaders } from './GroupLeaders';
import { LoadedTable } from './LoadedTable';
import { RoundsBoard } from './RoundsBoard';

// The tab "LeaderBoard": an NRT category's points round by round, or those of each group and then the knockout.
export function Leaderboard({ tournament, isOrganiser }: OfTournament) {
  const { hasGroups } = formatOf(tournament.tournament_formate);
  return (
    <ByCategory
      tournament={tournament}
      opensOn={hasGroups ? categoriesOf(tournament)[0]?.category_id : undefined}
    >
      {category => {
        const of = { tournament, category, isOrganiser };
        if (!hasGroups) return <RoundLeaders {...of} />;
        return (
          <ByGroup tournamentId={tournament._id} categoryId={category.category_id}>
            {({ _id }) =>
              _id === knockouts._id ? (
                <Knockouts {...of} variant="leaderboard" />
              ) : (
                <GroupLeaders {...of} groupId={_id} />
              )
            }
          </ByGroup>
        );
      }}
    </ByCategory>
  );
}

function RoundLeaders({ tournament, category: { category_id }, isOrganiser }: OfCategory) {
  const board = useServiceQuery(getLeaderBoard, [category_id, tournament._id]);
  const edit = () =>
    navigateToScreen('editpoint', { id: tournament._id, cat_id: category_id, type: 'leaderboard' });
  return (
    <>
      {isOrganiser && (
        <Beside>
          <SquareButton icon="pencil-simple" label="Edit points" onPress={edit} />
        </Beside>
      )}
      <LoadedTable of={board} name="The leaderboard">
        {rows => <RoundsBoard rows={rows} layout={boardEditsOf(rows)} />}
      </LoadedTable>
    </>
  );
}

import { StyleSheet, View } from 'react-native';

import type { Numeric } from '../../../services/clubs';
import type { Team } from '../../../services/tournaments';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { EmptyList } from '../../../ui/EmptyList';
import { Icon } from '../../../ui/Icon';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { isPlayedAlone } from '../../events';
import { TournamentPlayerSheet } from '../../players';
import { Beside, ByCategory } from '../ByCategory';
import { useTeams } from '../teams';
import { TournamentPage } from '../TournamentPage';
import { categoriesOf, type TournamentCategory } from '../useCategory';
import type { OfTournament } from '../useTournament';
import { PairLine, SinglesLine } from './registrationLines';
import { useTeamChanges } from './useTeamChanges';

const title = 'List of Registrations';

export default function RegisteredUsers({ id }: { id?: string }) {
  return <TournamentPage id={id} title={title} Page={Page} />;
}

const Page = (of: OfTournament) => (
  <Screen title={title} scroll={false} onBack={goBack}>
    <ByCategory tournament={of.tournament} opensOn={categoriesOf(of.tournament)[0]?.category_id}>
      {category => <Registrations {...of} category={category} />}
    </ByCategory>
  </Screen>
);

const inTwos = (teams: Team[]) =>
  Array.from({ length: Math.ceil(teams.length / 2) }, (_, line) => teams.slice(2 * line, 2 * line + 2));

function Registrations({
  tournament,
  isOrganiser,
  category,
}: OfTournament & { category: TournamentCategory }) {
  const teams = useTeams(tournament._id, category.category_id);
  const { picker, ...changes } = useTeamChanges(tournament._id);
  const organiser = isOrganiser ? changes : undefined;
  const list = { name: 'The registrations', empty: <EmptyList message="No one registered yet !" /> };
  const isDoubles = !isPlayedAlone(category); // not each is called so
  return (
    <>
      <Beside side="left">
        {teams.data && <Count teams={teams.data.length} most={category.max_registration ?? 0} />}
      </Beside>
      {isDoubles ? (
        <LoadedList
          {...list}
          of={teams}
          idOf={team => team.registration_id}
          draw={team => <PairLine team={team} organiser={organiser} />}
        />
      ) : (
        <LoadedList
          {...list}
          of={{ ...teams, data: teams.data && inTwos(teams.data) }}
          idOf={line => line[0]?.registration_id ?? ''}
          draw={line => <SinglesLine teams={line} organiser={organiser} />}
        />
      )}
      <TournamentPlayerSheet title="Add Player" {...picker} />
    </>
  );
}

const Count = ({ teams, most }: { teams: number; most: Numeric }) => (
  <View style={styles.count}>
    <Icon name="user" size={18} color={Colors.active} />
    <Text look="strong" tone={Colors.active}>{`${teams}/${most}`}</Text>
  </View>
);

const styles = StyleSheet.create({ count: { flexDirection: 'row', alignItems: 'center', gap: space.xs } });

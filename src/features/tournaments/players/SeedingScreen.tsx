import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { categoryLabel } from '../../../rules/categoryLabel';
import { addSeeding, getRegistrationPlayer } from '../../../services/tournaments';
import { keyOf } from '../../../shell/keys';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { EmptyList } from '../../../ui/EmptyList';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import { edge, space } from '../../../ui/theme';
import { EditButton } from '../SquareButton';
import { useTeams } from '../teams';
import { TournamentPage } from '../TournamentPage';
import { useCategory, type TournamentCategory } from '../useCategory';
import { useEditSession } from '../useEditSession';
import type { OfTournament } from '../useTournament';
import { SeedHeads, SeedRow } from './SeedRow';
import { inOrder, orderBySeed, seedOf, seedsToSend, type TypedSeeds } from './seeds';
import { useSortAtRest } from './useSortAtRest';

const title = 'Seeding Table';

export default function SeedingScreen({ id }: { id?: string }) {
  return <TournamentPage id={id} title={title} Page={Page} />;
}

function Page(of: OfTournament) {
  const { category } = useCategory(of.tournament);
  if (category) return <Seeds key={category.category_id} {...of} category={category} />;
  return (
    <Screen title={title} onBack={goBack}>
      <EmptyList message="No Data Found" />
    </Screen>
  );
}

function Seeds({ tournament, isOrganiser, category }: OfTournament & { category: TournamentCategory }) {
  const teams = useTeams(tournament._id, category.category_id);
  const [order, setOrder] = useState<string[]>([]);
  const rows = inOrder(teams.data ?? [], order);

  const session = useEditSession({
    send: (typed: TypedSeeds) =>
      saveWhole(getRegistrationPlayer, [category.category_id, tournament._id], {
        edit: newest => newest.map(team => ({ ...team, seeding: seedOf(team, typed) })),
        write: seeded => addSeeding(seedsToSend(inOrder(seeded, order), typed)),
      }),
    changes: [keyOf(getRegistrationPlayer, category.category_id)],
    done: () => successToast('Seeding Successful'),
  });
  const { edits, isEditing } = session;
  const sorting = useSortAtRest(() => setOrder(orderBySeed(rows, edits ?? {})));

  const type = (id: string, text: string) =>
    isEditing
      ? session.change(typed => ({ ...typed, [id]: text }))
      : errorToast('Editing not enabled please click on pencil icon to enable.');

  return (
    <Screen
      title={title}
      scroll={false}
      onBack={goBack}
      actions={
        isOrganiser &&
        teams.data && (
          <EditButton of="seeds" session={session} onEdit={() => session.begin({})} onSave={session.save} />
        )
      }
      top={
        <View style={styles.top}>
          <Text tone="second" lines={1}>
            {categoryLabel(category).title}
          </Text>
          <SeedHeads />
        </View>
      }
    >
      <FieldsWait value={session.isSaving}>
        <LoadedList
          of={teams}
          name="The teams"
          rows={rows}
          gap={0}
          contentContainerStyle={styles.rows}
          idOf={team => team.registration_id}
          empty={<EmptyList message="No one registered yet !" />}
          draw={team => (
            <SeedRow
              team={team}
              typed={edits?.[team.registration_id]}
              isEditing={isEditing}
              qualifiedSeed={rows.length + 3}
              onType={type}
              {...sorting}
            />
          )}
        />
      </FieldsWait>
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { gap: space.xs, paddingHorizontal: edge },
  rows: { paddingTop: 0 },
});
